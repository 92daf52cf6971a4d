// The fish's film: bubbles rise from an old jar. Somebody lives in there!
import { circle, icon, place, rows } from '#workshop';
import { crawlers, fish, short_film } from '#puppets';
import { flakes } from './feeding.js';

const swimmer = { figure: fish(), scale: 1.7, gait: speed => crawlers.swim({ force: Math.min(2, 1 + speed / 8) }) };
const drifting = crawlers.swim();
const amazed = crawlers.swim({ face: { mouth: 'open' } });
const laughing = crawlers.swim({ face: { mouth: 'laugh' } });
const jar = [800, 440];
const bubble = size =>
  circle(0, 0, size, '#e8fbff', { opacity: 0.6, stroke: '#ffffff', 'stroke-width': 3 }) +
  circle(-size * 0.35, -size * 0.35, size * 0.22, '#ffffff');
const rising = (n, starts) => ({
  name: `bubble_${n}`,
  svg: bubble(10 + 3 * n),
  goes: rows([0, 800, 320], [starts, 800, 320], [starts + 30, 790 + 8 * n, 210], [starts + 70, 805, 40]),
  shows: rows([0, 0], [starts, 0], [starts + 12, 1], [starts + 62, 1], [starts + 70, 0]),
});

/// Comes up out of the jar, eats with the others and goes home.
const child = (n, leaves, place) => ({
  ...swimmer,
  name: `child_${n}`,
  size: 0.36,
  ground: 420,
  from: 800,
  does: [
    [leaves, drifting],
    [leaves + 40, [799, 245]],
    [leaves + 80, laughing],
    [leaves + 150, place],
    [850, laughing],
    [1000, crawlers.snap()],
    [1090, crawlers.leap({ frames: 90, high: 24 })],
    [1140, [800, 245]],
    [1168, [801, 420]],
    [1300, drifting],
  ],
});

export const who_lives_there = scene =>
  short_film(new URL('./film.json', import.meta.url), {
    scene,
    cast: [
      child(1, 470, [620, 235]),
      child(2, 560, [620, 350]),
      {
        name: 'octopus',
        svg: icon('octopus', { size: 110 }),
        goes: rows(
          [0, 800, 420],
          [700, 800, 420, 'smooth'],
          [750, 800, 262, 'smooth'],
          [1080, 800, 262, 'in'],
          [1105, 800, 420],
        ),
        turns: rows([0, 0], [750, 0], [770, -14], [790, 10], [810, 0], [1010, 0], [1040, 12], [1070, -12], [1100, 0]),
      },
      { name: 'jar', svg: icon('amphora', { size: 270 }), goes: [[0, ...jar]] },
      rising(1, 120),
      rising(2, 150),
      rising(3, 185),
      rising(4, 1172),
      {
        name: 'flakes',
        svg: place(flakes, { scale: 0.9 }),
        goes: rows([0, 800, 420], [765, 800, 300, 'out'], [800, 680, 70], [835, 530, 90, 'smooth'], [880, 525, 290]),
        shows: rows([0, 0], [765, 0], [780, 1], [880, 1], [990, 0.2], [1000, 0]),
      },
      {
        ...swimmer,
        name: 'star',
        ground: 270,
        from: -260,
        looks: -1,
        does: [
          [110, [330, 270]],
          [230, drifting],
          [300, [570, 300]],
          [375, drifting],
          [410, [300, 320]],
          [480, amazed, -1],
          [700, laughing],
          [790, amazed],
          [850, [375, 290]],
          [1000, crawlers.snap()],
          [1110, crawlers.leap({ frames: 110 })],
          [1180, [200, 290]],
          [1300, laughing, -1],
        ],
      },
      {
        name: 'big_bubble',
        svg: bubble(34),
        goes: rows([0, 800, 320], [320, 800, 320], [345, 770, 250], [375, 700, 290]),
        shows: rows([0, 0], [320, 0], [340, 1], [375, 1.2], [379, 0]),
      },
    ],
  });
