// The spider's film: its web is a trampoline. A drop that hops along bursts on its head, and now lots of
// little ones hop there.
import { icon, line, place, scene } from '#workshop';
import { crawlers, eye, film, gone, jolt, leap, mouths, pop, pupil, spider, watch } from '#puppets';

const hub = [512, 300];
const spokes = Array.from({ length: 14 }, (_, n) => (n / 14) * 2 * Math.PI + 0.1);
const along = (angle, far) => [Math.cos(angle) * far * 1.35, Math.sin(angle) * far];
const threads = path => line(path, '#5f7ba6', 7, { opacity: 0.4 }) + line(path, '#ffffff', 4);
/// In two halves, because a single picture would be too large.
const halves = [angle => Math.cos(angle) < 0, angle => Math.cos(angle) >= 0].map(half =>
  threads(
    spokes
      .filter(half)
      .map(angle => `M0 0 L${along(angle, 800)}`)
      .join(' '),
  ),
);
const ring = far =>
  spokes
    .map((angle, n) => {
      const next = angle + (2 * Math.PI) / 14;
      return `${n ? '' : `M${along(angle, far)}`} Q${along((angle + next) / 2, far * 0.86)} ${along(next, far)}`;
    })
    .join('');

/// The web gives wherever somebody lands.
const lands = [40, 80, 170, 206, 240];
const bursts = 274;
const web = [...halves, threads([60, 112, 168, 226].map(ring).join(' '))].map((svg, n) => ({
  name: `web_${n}`,
  svg,
  at: hub,
  does: [...lands, bursts].flatMap((frame, hit) => [[frame], [frame + 30, jolt(hit < 2 ? 16 : 26)]]),
}));

const eyes = [-14, 14].map(x => [x, 12, 9, '#2f9fe0']);
const drop =
  icon('droplet', { size: 100 }) +
  eyes.map(one => eye(one) + pupil(one)).join('') +
  mouths.laugh([0, 26, 9, '#1f5f94']);

/// Drops fly from its head to the threads, one after another, sparkle and hop.
const pearls = spokes.flatMap((angle, n) => [168, 226].filter((_, far) => (n + far) % 2).map(far => along(angle, far)));
const dew = pearls.map(([x, y], n) => ({
  name: `pearl_${n}`,
  svg: place(drop, { scale: 0.56 }),
  at: [hub[0], hub[1] - 70],
  does: [
    [bursts + n * 2],
    [bursts + n * 2 + 26, leap([hub[0] + x, hub[1] + y + 14], 60), pop(8)],
    ...[0, 1, 2].map(hop => [bursts + n * 2 + 66 + 40 * hop, jolt(-22, 1)]),
  ],
}));
const twinkle = pearls
  .filter((_, n) => n % 2)
  .map(([x, y], n) => ({
    name: `light_${n}`,
    svg: icon('sparkles', { size: 60 }),
    at: [hub[0] + x + 14, hub[1] + y],
    does: [[336 + n * 9], [370 + n * 9, pop()], [380 + n * 9, gone()]],
  }));

const whole = spider();
const hops = crawlers.joy({ frames: 80, height: 0 });

export const web_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('jungle palms flowers'),
  cast: [
    ...web,
    {
      name: 'star',
      figure: { ...whole, parts: whole.parts.filter(({ slot }) => slot !== 'shadow') },
      scale: 1.35,
      at: [hub[0], hub[1] + 70],
      does: [
        [40, leap(hub[0], 60), hops],
        [80, leap(hub[0], 60), hops],
        [120, jolt(16), watch(0, 0, { mouth: 'laugh' })],
        [170, watch(1, -1, { mouth: 'open' }), -1],
        [200, jolt(20), watch(1, 0, { mouth: 'laugh' })],
        [bursts, watch(0, -1, { mouth: 'open' })],
        [300, jolt(30), watch(0, 0, { lids: 'sour', mouth: 'open' })],
        [338, watch(1, -1, { mouth: 'open' })],
        [368, watch(-1, -1, { mouth: 'laugh' })],
        [408, leap(hub[0], 60), hops],
        [448, leap(hub[0], 60), hops],
        [600, crawlers.dance({ frames: 80 })],
      ],
    },
    {
      name: 'drop',
      svg: drop,
      at: [900, -230],
      does: [
        [110],
        [170, [850, 300]],
        [206, leap([735, 310], 150)],
        [240, leap([650, 300], 170)],
        [bursts, leap([hub[0], hub[1] - 90], 130)],
        [bursts + 4, gone(4)],
      ],
    },
    ...dew,
    ...twinkle,
  ],
});
