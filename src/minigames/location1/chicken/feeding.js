// The yard: a bag of grain, the hand that scatters it, and the grain on the ground.
import { darker, icon, lighter, oval, picture, place, props, random } from '#workshop';
import { giving_hand } from '#puppets';

const yellow = '#f2bf3f';
const kernel = (size, color) =>
  oval(0, 0, size, size * 0.62, color, { stroke: darker(color, 0.3), 'stroke-width': 2 }) +
  oval(-size * 0.3, -size * 0.2, size * 0.3, size * 0.14, lighter(color, 0.6));
const colors = [yellow, '#e8a735', '#f7d267'];

/// A few kernels that fall together.
const handful = seed => {
  const next = random(`seed${seed}`);
  return Array.from({ length: 5 }, (_, n) =>
    place(kernel(8, colors[n % 3]), {
      at: [22 + 11 * Math.cos(n * 1.26 + seed), 22 + 11 * Math.sin(n * 1.26 + seed)],
      turn: next() * 180,
    }),
  );
};
/// They lie scattered, those in front over those behind.
const scattered = seed => {
  const next = random(`grain${seed}`);
  const spots = Array.from({ length: 13 }, (_, n) => [n * 2.4, 0.2 + 0.8 * Math.sqrt(n / 13)])
    .map(([turn, far]) => [45 + 35 * far * Math.cos(turn), 24 + 14 * far * Math.sin(turn)])
    .sort((a, b) => a[1] - b[1]);
  return (
    oval(45, 27, 42, 18, '#3b5a14', { opacity: 0.16 }) +
    spots.map((at, n) => place(kernel(7.5, colors[n % 3]), { at, turn: (next() - 0.5) * 120 })).join('')
  );
};

const [load, palm] = giving_hand(props.grain_in(96, yellow, 44, 'handful'), '').parts.map(part => part.svg);
const hand = (svg, turn = 0) => place(svg, { at: [60, 50], scale: 0.78, turn });
const bag = props.open_bag(122, '#d9b382', icon('ear-of-corn', { size: 56 }), props.grain_in(92, yellow, 24, 'bag'));

export const feeding = [
  picture('sprites/obj_seedsBag.png', { size: [140, 160], shadow: true, art: place(bag, { at: [70, 150] }) }),
  picture('sprites/spr_feed_hand1.png', { size: [120, 150], origin: [60, 50], art: hand(load + palm) }),
  picture('sprites/spr_feed_hand2.png', {
    size: [160, 150],
    origin: [60, 70],
    art: place(hand(palm, -58), { at: [0, 20] }),
  }),
  [0, 1, 2, 3, 4, 5].map(n => picture(`sprites/spr_chicken_mini1_seed_${n}.png`, { size: [44, 44], art: handful(n) })),
  [0, 1, 2].map(n => picture(`sprites/spr_chicken_mini1_grain_${n}.png`, { size: [90, 50], art: scattered(n) })),
];
