// The spider that walks along its threads.
import { skeleton } from '#workshop';
import { alive, crawlers, spider, wave } from '#puppets';

const climber = spider();
const spinning = {
  frames: 40,
  pose: t => ({ body: { turn: 14 * wave(t, 2) }, tail: { turn: 18 * wave(t, 2, 0.2) }, show: { lids: 'happy' } }),
};

export default [
  skeleton(
    'older/web_spider.json',
    alive(
      { ...climber, parts: climber.parts.filter(({ slot }) => slot !== 'shadow') },
      {
        scale: 0.45,
        size: [120, 100],
        origin: [60, 50],
        feet: [60, 78],
        motions: { idle: crawlers.idle({ frames: 120 }), walks: crawlers.scuttle({ speed: 5 }), action: spinning },
      },
    ),
  ),
];
