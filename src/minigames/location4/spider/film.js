// The spider's film: it finishes its web, and a dew drop falls in.
import { icon, line, scene } from '#workshop';
import { crawlers, reel, spider, thing } from '#puppets';

const hub = [400, 262];
const spokes = Array.from({ length: 14 }, (_, n) => (n / 14) * 2 * Math.PI + 0.1);
const along = (angle, far) => [Math.cos(angle) * far * 1.35, Math.sin(angle) * far];
/// In two halves, as a picture can only be so large.
const halves = [angle => Math.cos(angle) < 0, angle => Math.cos(angle) >= 0].map(half =>
  spokes
    .filter(half)
    .map(angle => `M0 0 L${along(angle, 800)}`)
    .join(' '),
);
const ring = far =>
  spokes
    .map((angle, n) => {
      const next = angle + (2 * Math.PI) / 14;
      return `${n ? '' : `M${along(angle, far)}`} Q${along((angle + next) / 2, far * 0.86)} ${along(next, far)}`;
    })
    .join('');
const threads = path => line(path, '#7f96b9', 6, { opacity: 0.35 }) + line(path, '#ffffff', 3.4);

const drop_falls = 240;
const bursts = 338;
const trembling = [
  [drop_falls, 0, 0],
  [drop_falls + 6, 0, 26, 'smooth'],
  [drop_falls + 14, 0, -14, 'smooth'],
  [drop_falls + 22, 0, 8, 'smooth'],
  [drop_falls + 30, 0, 0],
];
/// A part of the web: the drop makes all of it tremble.
const part = (name, svg, more) => ({ name, figure: thing(svg), at: hub, goes: { action: trembling }, ...more });

const rounds = [60, 112, 168, 226].map((far, n) => ({ far, from: 12 + n * 48 }));
const rings = rounds.map(({ far, from }, n) =>
  part(`ring_${n}`, threads(ring(far)), {
    shows: {
      action: [
        [0, 0],
        [from, 0, 'smooth'],
        [from + 40, 1],
      ],
    },
  }),
);

/// Once around for every ring, always a little further out, and back to the middle.
const spinning = Array.from({ length: 25 }, (_, n) => {
  const [x, y] = along(-Math.PI / 2 + (n / 24) * 4 * Math.PI, 30 + n * 5);
  return [12 + n * 7, x, y];
});
const landing = [235, 30];
const beads = spokes.flatMap((angle, n) =>
  [112, 168, 226].filter((_, far) => (n + far) % 2).map(far => along(angle, far)),
);

const drop = {
  name: 'drop',
  figure: thing(icon('droplet', { size: 100 })),
  at: hub,
  goes: {
    action: [
      [0, landing[0], -700],
      [drop_falls - 40, landing[0], -700, 'in'],
      [drop_falls, ...landing],
      ...trembling.slice(1).map(([frame, x, y, ...ease]) => [frame, landing[0] + x, landing[1] + y, ...ease]),
    ],
  },
  shows: {
    action: [
      [0, 1],
      [bursts - 16, 1, 'smooth'],
      [bursts - 4, 1.3],
      [bursts, 0],
    ],
  },
};
const dew = part('dew', beads.map(at => icon('droplet', { at, size: 36 })).join(''), {
  shows: {
    action: [
      [0, 0],
      [bursts - 2, 0, 'out'],
      [bursts + 14, 1.08, 'smooth'],
      [bursts + 24, 1],
    ],
  },
});

const looks = (x, y, face = {}) => ({
  frames: 60,
  pose: () => ({ look: { move: [x, y] }, head: { move: [x * 0.8, y * 0.8] }, show: face }),
});
const afloat = figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'shadow') });
const star = {
  name: 'star',
  figure: afloat(spider()),
  at: [hub[0], hub[1] + 70],
  scale: 1.35,
  does: {
    action: [
      [184, crawlers.scuttle({ speed: 5, face: { mouth: 'laugh' } })],
      [20, crawlers.scuttle({ speed: 5 })],
      [drop_falls - 204, looks(4, -6)],
      [34, looks(6, 0, { mouth: 'open' })],
      [30, crawlers.scuttle({ speed: 3 })],
      [bursts - drop_falls - 64, looks(6, 1, { mouth: 'laugh' })],
      [22, looks(0, -5, { mouth: 'open' })],
      [400, crawlers.dance({ frames: 80 })],
    ],
  },
  goes: {
    action: [
      [0, 0, -30],
      ...spinning,
      [204, -70, 0],
      [drop_falls, -70, 0],
      [drop_falls + 8, -80, -44, 'smooth'],
      [drop_falls + 22, -80, 0],
      [drop_falls + 34, -80, 0, 'smooth'],
      [drop_falls + 64, 10, 0],
      [bursts, 10, 0, 'smooth'],
      [bursts + 20, -190, 0],
    ],
  },
};

export const web_film = reel(new URL('./film.json', import.meta.url), {
  scene: scene('jungle palms flowers'),
  cast: [...halves.map((half, n) => part(`spokes_${n}`, threads(half))), ...rings, dew, drop, star],
});
