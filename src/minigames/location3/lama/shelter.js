// The lama's shelter, built of twelve parts, and the same parts in the strip. In the end its gate opens.
import { backdrop, box, gradient, line, oval, picture, place, props, scene, shape, skeleton, things } from '#workshop';
import { as_built, built, in_hand, portrait, step } from '#puppets';

const { plank, boards } = props,
  dark = '#b97f45',
  light = '#e9b36b';
/// The middle of the house in its picture, which leaves the left edge of the room to the strip.
const middle = 318;

/// Seen slightly from above, which makes it large enough to grab.
const floor = (width, boards_in_it) =>
  shape(`M${24 - width / 2} -40 H${width / 2 - 24} L${width / 2} 12 H${-width / 2}Z`, '#e3ae70', {
    stroke: dark,
    'stroke-width': 3,
  }) +
  Array.from({ length: boards_in_it - 1 }, (_, n) => (n + 1) / boards_in_it - 0.5)
    .map(share => line(`M${share * (width - 48)} -38 L${share * width} 11`, dark, 3))
    .join('') +
  plank(-width / 2, 12, width, 26, '#d39a5c');
const post = high => plank(-13, -high / 2, 26, high, dark) + plank(-20, high / 2 - 16, 40, 16, dark);
const beam = width =>
  plank(-width / 2, -13, width, 26, '#c98f50') +
  [-1, 1].map(side => line(`M${side * width * 0.4} -4 v8`, '#7a5233', 7)).join('');
const straw = width =>
  shape(`M${-width / 2} 20 Q${-width / 4} -14 0 -12 T${width / 2} 20Z`, '#e8c25e') +
  place(props.straws(width * 0.92, 'lama bed', Math.round(width / 9)), { at: [0, 4] });
const lantern =
  line('M0 -40 V-14', '#6b7886', 5) +
  box(-17, -16, 34, 42, gradient(['#fff6b8', '#ffd34d']), { round: 8, stroke: '#8a6a34', 'stroke-width': 4 }) +
  line('M-12 -18 H12 M-12 28 H12', '#8a6a34', 7);
const sign = high =>
  plank(-10, -high / 2, 20, high, dark) +
  plank(-48, -high / 2 + 8, 96, 96, '#ffe3b0', 14) +
  place(portrait('lama', 88), { at: [-44, -high / 2 + 12] });
const fence =
  plank(-58, -32, 116, 14) + plank(-58, 14, 116, 14) + [-46, 0, 46].map(x => plank(x - 9, -50, 18, 96, light)).join('');
const gate =
  plank(-54, -42, 108, 14) +
  plank(-54, 24, 108, 14) +
  [-48, -16, 16, 48].map(x => plank(x - 8, -54, 16, 104, '#f4c983')).join('') +
  line('M-44 30 L44 -34', dark, 9);

/// Each part as it will stand, with its place and its size.
const parts = [
  [floor(440, 7), [middle, 352], [446, 84]],
  [post(224), [middle - 186, 244], [44, 228]],
  [post(224), [middle + 186, 244], [44, 228]],
  [boards(350, 196, '#f0d3a0'), [middle, 240], [354, 200]],
  [beam(430), [middle, 138], [434, 30]],
  [straw(330), [middle, 332], [330, 60]],
  [sign(290), [716, 190], [100, 294]],
  [lantern, [middle + 112, 186], [44, 80]],
  [fence, [middle - 122, 306], [120, 106]],
  [fence, [middle + 122, 306], [120, 106]],
  [gate, [middle, 306], [112, 110]],
  [props.roof(500, 104, '#5fa8d8'), [middle, 86], [506, 110]],
].map(one => step(...one));

const whole = { size: [600, 400], first: 1, order: [7, 4, 1, 6, 8, 2, 3, 5, 9, 10, 11, 12] };
const shelter = built({
  ...whole,
  canvas: [-170, -240, 1010, 660],
  steps: parts,
  base: oval(middle, 378, 236, 15, '#22420f', { opacity: 0.2 }),
  more: all => ({
    action: {
      has: all,
      frames: 190, // until the lama is in
      moves: {
        step_11: {
          scale: [
            [0, 1, 1, 'smooth'],
            [36, 0.14, 1.04, 'smooth'],
            [60, 0.18, 1.03],
          ],
          move: [
            [0, 0, 0, 'smooth'],
            [36, -56, 0],
            [60, -54, 0],
          ],
        },
      },
    },
  }),
});

/// The back wall is shown at half its size.
const in_strip = (one, n) => picture(`games/lama/mini1/sprites/item_${n + 1}.png`, in_hand(one, n === 3 ? 0.5 : 1));
const bushes = [
  picture('games/lama/mini1/sprites/bush_0.png', { size: [190, 130], art: place(things.bush(180), { at: [95, 122] }) }),
  picture('games/lama/mini1/sprites/bush_1.png', {
    size: [190, 130],
    art: place(things.bush(170, '#5fae3c', '#ff7d6e'), { at: [95, 122] }),
  }),
];

/// The house that she wishes for, without the sign that stands beside it.
const wish = props.thought(200) + as_built(parts, { ...whole, order: whole.order.slice(1) }, 176);

export const shelter_game = [
  backdrop('games/lama/rm_lama_game1.png', scene('mountains spring clouds firs rocks')),
  skeleton('games/lama/mini1/sprites/lama_building_tilt.json', shelter),
  parts.map(in_strip),
  picture('games/lama/mini1/sprites/wish.png', {
    size: [246, 200],
    origin: [112, 94],
    art: place(wish, { at: [112, 94] }),
  }),
  bushes,
];
