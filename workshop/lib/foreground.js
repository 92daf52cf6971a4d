// What is so close to the viewer that it only fits into a corner. It frames the picture, in another way in each place.
import { circle, darker, inked, lighter, line, mix, oval, place, rows, shape, soft, sunlit } from './shapes.js';
import * as things from './scenery.js';

const fan = (count, spread, draw) =>
  Array.from({ length: count }, (_, n) => draw(((n + 0.5) / count - 0.5) * spread, n)).join('');
const flowers = (bloom, places, color) =>
  places
    .map(([turn, high, size]) =>
      place(line(`M0 0V${-high}`, darker(color, 0.1), 4) + place(bloom(size), { at: [0, -high + size * 0.8] }), {
        turn,
      }),
    )
    .join('');

/// Five broad petals around a golden middle.
const open_flower = (size, color) =>
  place(
    fan(5, 360, turn => place(oval(0, -15, 12.5, 14, darker(color, 0.16)) + oval(0, -15, 11, 12.5, color), { turn })) +
      circle(0, 0, 8, '#f0a93a') +
      circle(-1, -1, 6, '#ffcf57'),
    { scale: size / 54 },
  );

const kinds = {
  /// A fan of leaves, as wide as this land's are, with flowers between them.
  leaves(next, { leaf: { color, wide, count }, bloom }) {
    const leaf = (long, green) => {
      const half = long * wide;
      const side = to => `C${to * half} ${-long * 0.3} ${to * half} ${-long * 0.7} `;
      return (
        shape(`M0 6 ${side(-1)} 0 ${-long} C${half} ${-long * 0.7} ${half} ${-long * 0.3} 0 6Z`, green) +
        shape(`M0 6 ${side(-1)} 0 ${-long}Z`, lighter(green, 0.1)) +
        line(`M0 0 V${-long * 0.82}`, lighter(green, 0.24), 2.5)
      );
    };
    const leaves = Array.from({ length: count }, (_, n) => ({
      turn: ((n + 0.5) / count - 0.5) * 160 + 10 * (next() - 0.5),
      long: 130 * (0.7 + 0.3 * next()),
      green: n % 2 ? color : darker(color, 0.14),
    })).sort((a, b) => b.long - a.long);
    return (
      flowers(bloom, rows([-30, 104, 44], [4, 130, 44], [32, 98, 44]), color) +
      leaves.map(({ turn, long, green }) => place(leaf(long, green), { turn })).join('')
    );
  },
  /// Tall grass with ears, bent by the wind.
  grasses: (next, { leaf: { color } }) =>
    fan(17, 110, (turn, n) => {
      const high = 120 + 80 * next();
      const green = mix(color, '#a8c84a', 0.5 * next());
      const blade = shape(`M-5 6Q-4 ${-high * 0.6} ${high * 0.2} ${-high}Q6 ${-high * 0.55} 5 6Z`, green);
      const ear = oval(high * 0.2, -high, 5, 16, '#e6c66a', { transform: `rotate(20 ${high * 0.2} ${-high})` });
      const stalk = line(`M0 0Q2 ${-high * 0.58} ${high * 0.2} ${-high}`, mix(green, '#e6c66a', 0.5), 3);
      return place(blade + (n % 3 ? '' : stalk + ear), { turn });
    }),
  /// Fronds that roll up at their tips.
  ferns: (next, { leaf: { color } }) =>
    fan(7, 170, (turn, n) => {
      const high = 120 + 50 * next();
      const green = n % 2 ? color : darker(color, 0.12);
      const leaflets = Array.from({ length: 9 }, (_, k) => {
        const [y, long] = [-high * (0.14 + k * 0.095), 27 * Math.sin(0.5 + k * 0.29)];
        return [-1, 1]
          .map(side =>
            place(oval(long * 0.55, 0, long * 0.62, 5.5, green), { at: [0, y], turn: -24, mirror: side < 0 }),
          )
          .join('');
      });
      return place(leaflets.join('') + line(`M0 0V${-high}q2 -9 8 -5`, lighter(green, 0.2), 3.5), { turn });
    }),
  /// Mossy stones and small flowers.
  stones: (next, { leaf: { color }, bloom }) =>
    flowers(bloom, rows([-38, 124, 50], [-14, 138, 56], [14, 120, 50], [36, 126, 46]), color) +
    fan(9, 130, (turn, n) =>
      place(shape('M-8 6Q-7 -60 3 -112Q11 -60 8 6Z', n % 2 ? color : lighter(color, 0.14)), { turn }),
    ) +
    inked(
      soft('M-124 10L-110 -66L-48 -98L12 -62L20 10Z', '#bdb8ac', 12) +
        soft('M-108 -64L-48 -98L6 -64Q-46 -40 -108 -64Z', mix(color, '#b5d86a', 0.5), 8) +
        soft('M0 10L14 -40L66 -62L116 -26L126 10Z', '#a9a498', 12) +
        soft('M18 -40L66 -62L106 -30Q60 -16 18 -40Z', mix(color, '#b5d86a', 0.4), 7),
    ) +
    place(things.tuft(50, color), { at: [10, 6] }),
  /// The stump of a tree, where mushrooms grow.
  stump: (next, { leaf: { color } }) =>
    inked(
      shape('M-92 12Q-62 -8 -62 -66H52Q54 -8 88 12Z', '#a9744a') +
        oval(-5, -68, 58, 17, '#e8c08c') +
        line('M-36 -68a31 8 0 0 0 62 0a31 8 0 0 0 -62 0M-18 -68a13 3.5 0 0 0 26 0a13 3.5 0 0 0 -26 0', '#c8965f', 3) +
        line('M-44 -42Q-42 -16 -54 0M-6 -44V-6M34 -42Q34 -18 44 0', '#8a5a38', 4),
    ) +
    inked(
      rows([-34, -2, 1], [40, 2, 1.25], [70, 8, 0.8])
        .map(([x, y, scale]) =>
          place(
            soft('M-6 0L-4 -26H4L6 0Z', '#fff4dc', 4) +
              shape('M-22 -22Q-18 -48 0 -48Q18 -48 22 -22Q0 -16 -22 -22Z', '#e5574c') +
              circle(-7, -34, 3.5, '#ffffff') +
              circle(8, -30, 3, '#ffffff'),
            { at: [x, y], scale },
          ),
        )
        .join(''),
    ) +
    place(things.tuft(50, color), { at: [-78, 12] }) +
    place(things.tuft(42, color), { at: [12, 14] }),
  /// A shrub with open flowers among its leaves.
  blossoms(next, { leaf: { color }, petals = ['#f79ab8', '#fbc0d2'] }) {
    const mounds = rows([-78, -26, 44], [-30, -66, 52], [34, -58, 50], [82, -22, 42], [4, -18, 56]);
    const leaf = (x, y, turn) =>
      place(
        shape(
          'M0 0Q10 -16 30 0Q10 16 0 0Z',
          [color, lighter(color, 0.16), darker(color, 0.12)][Math.floor(3 * next())],
        ),
        { at: [x, y], turn },
      );
    const leaves = mounds.flatMap(([x, y, r]) =>
      Array.from({ length: 12 }, (_, n) =>
        leaf(x + r * 0.8 * Math.cos(n * 0.52), y + r * 0.8 * Math.sin(n * 0.52), n * 30),
      ),
    );
    const places = rows(
      [-88, -40, 40],
      [-44, -92, 46],
      [6, -62, 52],
      [46, -96, 42],
      [92, -38, 44],
      [-36, -28, 44],
      [48, -14, 46],
    );
    return (
      mounds.map(([x, y, r]) => circle(x, y, r, darker(color, 0.06))).join('') +
      leaves.join('') +
      places
        .map(([x, y, size], n) => place(open_flower(size, petals[n % 2]), { at: [x, y], turn: 72 * next() }))
        .join('')
    );
  },
  /// Large sunflowers that look into the picture.
  sunflowers: (next, { leaf: { color } }) =>
    rows([-34, 170, 1], [14, 128, 0.84], [52, 92, 0.7])
      .map(([x, high, scale]) => {
        const petals = fan(16, 360, (turn, n) =>
          place(shape('M-8 -24Q0 -62 8 -24Z', n % 2 ? '#ffb92e' : '#ffd24d'), { turn }),
        );
        const leaf = side =>
          place(shape('M0 0Q26 -26 62 -10Q34 14 0 0Z', color), { at: [x, -high * 0.42], mirror: side < 0 });
        return (
          line(`M${x} 12V${-high}`, darker(color, 0.1), 9) +
          leaf(1) +
          leaf(-1) +
          place(petals + circle(0, 0, 27, '#7d4f30') + circle(-3, -3, 19, '#94613b'), { at: [x, -high], scale })
        );
      })
      .join(''),
  reeds: (next, { leaf: { color } }) =>
    fan(9, 70, (turn, n) => {
      const high = 130 + 60 * next();
      return place(
        n % 3 === 1
          ? line(`M0 6V${-high}`, '#6d9a48', 6) +
              line(`M0 ${-high + 6}v-38`, '#8a5a3c', 17) +
              line(`M0 ${-high - 40}v-16`, '#8a5a3c', 3)
          : shape(
              `M-7 6Q-6 ${-high * 0.5} 4 ${-high * 0.9}Q10 ${-high * 0.5} 8 6Z`,
              n % 2 ? color : lighter(color, 0.14),
            ),
        { turn },
      );
    }),
  /// Large leaves with gaps in them.
  monstera: (next, { leaf: { color }, bloom }) =>
    flowers(bloom, rows([-20, 168, 46], [30, 150, 40]), color) +
    fan(5, 150, (turn, n) => {
      const green = [color, darker(color, 0.16), lighter(color, 0.08)][n % 3];
      const gaps = rows([-1, 0.3], [-1, 0.52], [1, 0.3], [1, 0.52]).map(
        ([side, up]) => `M${side * 52} ${-120 * up - 30}Q${side * 24} ${-120 * up - 30} ${side * 14} ${-120 * up - 20}`,
      );
      return place(
        line('M0 6V-60', darker(green, 0.1), 6) +
          shape(
            'M0 -40C-30 -18 -66 -46 -58 -88C-52 -128 -22 -144 0 -166C22 -144 52 -128 58 -88C66 -46 30 -18 0 -40Z',
            green,
          ) +
          line('M0 -42V-150', lighter(green, 0.22), 3) +
          line(gaps.join(''), darker(color, 0.3), 7),
        { turn, scale: 0.85 + 0.2 * next() },
      );
    }),
};

/// One of them. `look` is the land with its leaves and flowers.
export const foreground = (kind, next, look) => sunlit(kinds[kind](next, look), 7);
