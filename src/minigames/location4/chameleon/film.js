// The chameleon's film: it turns into its sofa, and a butterfly sits down on it.
import { icon, place, scene } from '#workshop';
import { chameleon, chameleon_colors, crawlers, reel, thing, wave } from '#puppets';
import { sofa } from './hiding.js';

const seat = [300, 426];
const floor = 476;
const [looks_up, jumps, sits, hides, lands, laughs, friends] = [92, 128, 150, 206, 330, 392, 440];

const looks = (x, y, face = {}) => ({
  frames: 60,
  pose: (_, __, frame) => {
    const late = Math.min(1, Math.max(0, frame - 6) / 12);
    return { look: { move: [x, y] }, head: { move: [x * late, y * late], turn: x * late }, show: face };
  },
});
/// Something tickles its head, and a sofa must not laugh.
const tickled = {
  frames: 30,
  every: 1,
  pose: t => ({ body: { turn: 2 * wave(t, 4) }, look: { move: [0, -5] }, show: { mouth: 'open' } }),
};

const walker = {
  name: 'walker',
  figure: chameleon(),
  at: [seat[0], floor],
  scale: 1.5,
  does: {
    action: [
      [looks_up, crawlers.plod({ frames: 32 })],
      [jumps - looks_up, looks(-4, -2, { mouth: 'open' })],
      [60, crawlers.joy({ height: 0 })],
    ],
  },
  goes: {
    action: [
      [0, 820, 0],
      [looks_up, 320, 0],
      [jumps, 320, 0, 'out'],
      [jumps + 12, 150, -150, 'in'],
      [sits, 20, -60],
    ],
  },
  shows: {
    action: [
      [0, 1],
      [sits - 1, 1],
      [sits, 0],
    ],
  },
};

const sitting = [
  [sits + 24, crawlers.joy({ frames: 48, height: 6 })],
  [hides - sits - 24, looks(5, -3, { mouth: 'open' })],
  [lands - hides, { frames: 60, pose: t => ({ show: { lids: t < 0.75 ? 'shut' : null } }) }],
  [laughs - lands, tickled],
  [400, crawlers.joy({ frames: 54, height: 12 })],
];
/// One after the other, it wears these colours from these frames on.
const sofa_blue = { skin: '#86ade9', light: '#a5c4f2', spots: '#6b95d8' };
const half_way = { skin: '#68b5ba', light: '#b4d9bd', spots: '#b8a793' };
const wears = [
  [chameleon_colors, sits, hides],
  [half_way, hides, hides + 10],
  [sofa_blue, hides + 10, laughs],
  [half_way, laughs, laughs + 8],
  [chameleon_colors, laughs + 8, 9999],
];
const only_from = (from, to) => [
  [0, 0],
  [from - 1, 0],
  [from, 1],
  ...(to < 9999
    ? [
        [to - 1, 1],
        [to, 0],
      ]
    : []),
];
const sitter = wears.map(([colors, from, to], n) => ({
  name: `sitter_${n}`,
  figure: chameleon('upright', colors),
  at: seat,
  scale: 1.35,
  // All do the same all the time, so that nobody sees them change places.
  does: { action: sitting.map(([frames, motion], step) => [step ? frames : sits + 24, motion]) },
  shows: { action: only_from(from, to) },
}));

/// They were there all the time.
const hidden = [-1, 1].map(side => ({
  name: `friend_${side < 0 ? 'left' : 'right'}`,
  figure: chameleon(
    'upright',
    side < 0
      ? { skin: '#f08fb0', light: '#ffe3d6', spots: '#b964f2' }
      : { skin: '#f5a348', light: '#fff0c2', spots: '#e2604a' },
  ),
  at: [seat[0], floor],
  scale: 1,
  does: {
    action: [
      [friends + 16, looks(0, 0)],
      [300, crawlers.joy({ frames: 48 })],
    ],
  },
  shows: { action: only_from(friends - 10, 9999) },
  goes: {
    action: [
      [0, side * 118, -10],
      [friends + side * 8, side * 118, -10, 'out'],
      [friends + 18 + side * 8, side * 118, -128, 'smooth'],
      [friends + 30 + side * 8, side * 118, -112],
    ],
  },
}));

const butterfly = {
  name: 'butterfly',
  figure: thing(icon('butterfly', { size: 78 })),
  at: seat,
  does: {
    action: [
      [lands, crawlers.flutter()],
      [laughs - lands, crawlers.flutter({ frames: 50, wide: 0.25 })],
      [400, crawlers.flutter()],
    ],
  },
  goes: {
    action: [
      [0, 900, -300],
      [sits, 900, -300, 'smooth'],
      [hides, 420, -250, 'smooth'],
      [hides + 34, 250, -190, 'smooth'],
      [hides + 66, 310, -60, 'smooth'],
      [hides + 96, 160, -270, 'smooth'],
      [lands, 8, -262],
      [laughs, 8, -262, 'smooth'],
      [laughs + 30, 60, -300, 'smooth'],
      [laughs + 62, -90, -310, 'smooth'],
      [laughs + 94, 90, -330, 'smooth'],
      [laughs + 126, -90, -310, 'smooth'],
      [laughs + 158, 60, -320, 'smooth'],
      [laughs + 190, -60, -310],
    ],
  },
};

export const sofa_film = reel(new URL('./film.json', import.meta.url), {
  scene: scene('nursery window', { add: icon('potted-plant', { at: [830, 340], size: 230 }) }),
  cast: [
    ...hidden,
    { name: 'sofa', svg: place(sofa, { at: [seat[0], floor], scale: 1.55 }) },
    ...sitter,
    walker,
    butterfly,
  ],
});
