// The snake's film: she dances out of her basket, into a knot, and finds somebody under the lid.
import { icon, oval, place, scene } from '#workshop';
import { bent, between, ease, hold, reel, snake, snake_colors, thing, wave } from '#puppets';
import { basket, lid } from './dancing.js';

const at = [290, 470];
const lid_falls = [730, 500];
const [opens, knots, tight, loose, found] = [70, 330, 400, 452, 520];

const dancing = {
  frames: 9999,
  every: 2,
  pose: (_, { links }, frame) => {
    const up = ease(between(frame, opens + 6, opens + 56));
    const knot = hold(frame, knots, tight, loose, loose + 14);
    const sway = 26 * wave(frame / 96) * (1 - 0.9 * knot);
    const springs = 14 * wave(frame / 16) * hold(frame, loose + 8, loose + 14, loose + 20, loose + 60);
    const pose = bent(
      links,
      share => (sway + springs) * Math.sin(share * Math.PI * 0.9) + 360 * knot * ease(between(share, 0.12, 0.88)),
    );
    const puzzled = frame > tight - 20 && frame < loose;
    const looks = frame > loose + 40 && frame < found + 50;
    return {
      ...pose,
      whole: { scale: [Math.min(1, 0.3 + up), Math.max(0.01, up)] },
      look: { move: puzzled ? [0, 5] : looks ? [5, 3] : [0, 0] },
      show: puzzled || looks ? { mouth: 'open' } : { mouth: 'laugh', ...(frame % 96 > 70 ? { lids: 'happy' } : {}) },
    };
  },
};
const little = {
  frames: 9999,
  every: 2,
  pose: (_, { links }, frame) => {
    const up = ease(between(frame, found, found + 30));
    return {
      ...bent(links, share => 5 * wave(frame / 96) * between(frame, found + 40, found + 80) * share),
      whole: { scale: [Math.max(0.01, up), Math.max(0.01, up)] },
      show: { mouth: 'laugh' },
    };
  },
};

const cover = {
  name: 'lid',
  figure: thing(lid),
  at: [at[0], at[1] - 92],
  goes: {
    action: [
      [0, 0, 0],
      ...[30, 38, 46, 54, 62].map((frame, n) => [frame, 0, n % 2 ? -16 : 0, 'smooth']),
      [opens, 0, 0, 'out'],
      [opens + 16, 220, -200, 'in'],
      [opens + 34, lid_falls[0] - at[0], lid_falls[1] - at[1] + 80],
      [found, lid_falls[0] - at[0], lid_falls[1] - at[1] + 80, 'smooth'],
      [found + 30, lid_falls[0] - at[0], lid_falls[1] - at[1] - 112],
    ],
  },
};
const notes = [0, 1, 2].map(n => ({
  name: `note_${n}`,
  figure: thing(icon('musical-note', { size: 60 })),
  at: [480 + n * 46, 330],
  goes: {
    action: [0, 1, 2, 3].flatMap(time => {
      const from = opens + 50 + n * 44 + time * 150;
      return [
        [from, 0, 0],
        [from + 120, 40 - n * 30, -230],
      ];
    }),
  },
  shows: {
    action: [
      [0, 0],
      ...[0, 1, 2, 3].flatMap(time => {
        const from = opens + 50 + n * 44 + time * 150;
        return [
          [from, 0],
          [from + 20, 1],
          [from + 90, 1],
          [from + 120, 0],
        ];
      }),
    ],
  },
}));

export const knot_film = reel(new URL('./film.json', import.meta.url), {
  scene: scene('jungle palms rocks'),
  cast: [
    ...notes,
    { name: 'inside', svg: oval(at[0], at[1] - 84, 104, 22, '#6b4526') },
    {
      name: 'star',
      figure: snake(snake_colors.green, 'rising', { coils: false, count: 15 }),
      at: [at[0], at[1] - 30],
      scale: 1.15,
      does: { action: dancing },
    },
    { name: 'basket', svg: place(basket, { at: [at[0], at[1] + 26], scale: 1.08 }) },
    {
      name: 'little',
      figure: snake(snake_colors.pink, 'rising'),
      at: [lid_falls[0], lid_falls[1] + 4],
      does: { action: little },
      shows: {
        action: [
          [0, 0],
          [found - 1, 0],
          [found, 1],
        ],
      },
    },
    cover,
  ],
});
