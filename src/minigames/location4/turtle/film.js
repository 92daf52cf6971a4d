// The turtle's film: two eggs hatch, the third one walks away, and its baby rides home on her back.
import { scene } from '#workshop';
import { crawlers, reel, thing, turtle } from '#puppets';
import { egg } from './hatching.js';

const ground = 470;
const [arrives, walks, bursts, climbs] = [190, 600, 850, 930];
const looks = (x, y, face = {}) => ({
  frames: 60,
  pose: () => ({ look: { move: [x, y] }, head: { turn: -x }, show: face }),
});

const mother = {
  name: 'mother',
  figure: turtle(),
  at: [800, ground],
  scale: 1.5,
  does: {
    action: [
      [arrives, crawlers.plod({ frames: 56 })],
      [walks - arrives, crawlers.idle({ face: { mouth: 'laugh' } })],
      [bursts - walks, looks(-4, 2, { mouth: 'open' })],
      [climbs - bursts, crawlers.joy({ height: 8 })],
      [400, crawlers.idle({ face: { mouth: 'laugh', lids: 'happy' } })],
    ],
  },
  goes: {
    action: [
      [0, 430, 0],
      [arrives, 0, 0],
    ],
  },
};

const wobble = hatches =>
  [90, 60, 30].flatMap(before => [
    [hatches - before, 0, 'smooth'],
    [hatches - before + 7, 9, 'smooth'],
    [hatches - before + 15, -9, 'smooth'],
    [hatches - before + 23, 0],
  ]);
const figure = turtle();
const nests = [
  { x: 105, hatches: 320 },
  { x: 262, hatches: 440 },
  { x: 500, hatches: walks },
];
/// The third baby has legs and face out before its shell comes off.
const strolls = [
  [walks, 0, 0],
  [bursts - 20, -70, 0],
  [climbs, -70, 0, 'out'],
  [climbs + 30, 140, -260, 'in'],
  [climbs + 50, 320, -146],
];
const babies = nests.map(({ x, hatches }, n) => ({
  name: `baby_${n}`,
  figure,
  at: [x, ground],
  scale: 0.75,
  does: {
    action: [
      [hatches + 10, looks(0, 0)],
      ...(n < 2 ? [] : [[bursts - 20 - hatches - 10, crawlers.plod({ frames: 30 })]]),
      [1300, crawlers.joy({ frames: 60 + n * 8, height: 10 })],
    ],
  },
  goes: n < 2 ? {} : { action: strolls },
  shows: {
    action: [
      [0, 0],
      [hatches - 2, 0, 'out'],
      [hatches + 12, 1],
    ],
  },
}));
const eggs = nests.map(({ x, hatches }, n) => ({
  name: `egg_${n}`,
  figure: thing(egg),
  at: [x, ground],
  turns: { action: wobble(n < 2 ? hatches : bursts) },
  goes:
    n < 2
      ? {}
      : {
          action: [
            [walks - 1, 0, 0],
            ...strolls.slice(0, 2).map(([frame, x]) => [frame + (frame === walks ? 12 : 0), x + 14, -16]),
          ],
        },
  shows: {
    action: [
      [0, 1],
      [(n < 2 ? hatches : bursts) - 2, 1.08],
      [(n < 2 ? hatches : bursts) + 4, 0],
    ],
  },
}));

export const egg_film = reel(new URL('./film.json', import.meta.url), {
  scene: scene('beach sun clouds palms'),
  cast: [mother, ...babies, ...eggs],
});
