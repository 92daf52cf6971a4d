// The cat that opens the pigeons' cage: it comes from the left, lifts the latch at frame 78 and strolls on.
import { skeleton } from '#workshop';
import { also, animals, ease, between, four_legged, idle, stage, walk } from '#puppets';

const opening = also(idle({ frames: 44 }), (t, { step }, frame) => {
  const reach = ease(between(frame, 4, 18)) * (1 - ease(between(frame, 28, 40)));
  return {
    body: { turn: 14 * reach },
    feet: { front_near: { at: [-step * 0.9 * reach, -step * 1.7 * reach], turn: -50 * reach } },
    head: { turn: -8 * reach },
    show: reach > 0.5 ? { mouth: 'laugh' } : {},
  };
});
const burglar = stage({
  size: [300, 280],
  origin: [0, 0],
  acts: { type_2_action_0: 180 },
  cast: [
    {
      name: 'cat',
      at: [180, 168],
      scale: 1.25,
      mirror: true,
      figure: four_legged(animals.cat),
      does: {
        type_2_action_0: [
          [60, walk({ speed: 9 })],
          [44, opening],
          [76, walk({ speed: 9 })],
        ],
      },
      goes: {
        type_2_action_0: [
          [0, -860, 0],
          [60, 0, 0],
          [104, 0, 0],
          [180, 640, 0],
        ],
      },
    },
  ],
});

export default [
  skeleton('games/pigeon/mini4/sprites/kisa.json', {
    ...burglar,
    corner: [38, -27.5],
    parts: burglar.parts.map(part => ({ ...part, skin: 'animal' })),
  }),
];
