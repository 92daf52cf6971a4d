// The spider: spinning its web, fishing for larvae, peeping out of holes, sailing down its thread.
import { circle, clip, ground, line, oval, picture, place, rows, shape, skeleton, things } from '#workshop';
import {
  adding,
  alive,
  also_as,
  animate,
  arc,
  between,
  blinking,
  crawlers,
  hold,
  spider,
  spider_colors,
  stage,
  together,
  wave,
} from '#puppets';
import { beetle, centipede, flytrap, larva } from './critters.js';
import { forest } from './forest.js';
import { web_film } from './film.js';

// --- the web -------------------------------------------------------------------------------------------------------
/// Five gaps that have yet to be spun.
const gaps = [
    [175, 292],
    [290, 126],
    [466, 130],
    [705, 166],
    [747, 361],
  ],
  hub = [488, 300],
  reach = 88;
const spokes = Array.from({ length: 16 }, (_, n) => (n / 16) * 2 * Math.PI + 0.1),
  along = (a, far) => [hub[0] + Math.cos(a) * far * 1.5, hub[1] + Math.sin(a) * far].map(value => value.toFixed(1));
const ring = far =>
  spokes
    .map(
      (a, n) =>
        `${n ? '' : `M${along(a, far)}`} Q${along(a + Math.PI / 16, far * 0.88)} ${along(a + Math.PI / 8, far)}`,
    )
    .join('');
const rings = [34, 70, 108, 148, 190, 234, 280, 332, 390];
const threads = spokes.map(a => `M${hub} L${along(a, 440)}`).join(' ') + rings.map(ring).join(' ');
const strands = line(threads, '#8fa6c9', 6, { opacity: 0.35 }) + line(threads, '#ffffff', 3.4);
const masked = (id, ground, spot, art) =>
  `<mask id="${id}" maskUnits="userSpaceOnUse" x="-60" y="-60" width="1150" height="700"><rect x="-60" y="-60" width="1150" height="700" fill="${ground}"/>${spot}</mask><g mask="url(#${id})">${art}</g>`;
const holes = color => gaps.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${reach}" fill="${color}"/>`).join('');
/// The broken ends of the spokes at the rim of a gap.
const ends = ([x, y]) =>
  spokes.flatMap(a => {
    const [dx, dy] = [Math.cos(a) * 1.5, Math.sin(a)],
      [hx, hy] = [hub[0] - x, hub[1] - y],
      square = dx * dx + dy * dy,
      half = hx * dx + hy * dy,
      root = half * half - square * (hx * hx + hy * hy - reach * reach);
    if (root < 0) return [];
    return [-1, 1]
      .map(side => (side * Math.sqrt(root) - half) / square)
      .filter(far => far > 0)
      .map(far => [hub[0] + dx * far, hub[1] + dy * far]);
  });
/// Loose threads and a bright rim show that something is missing there.
const unfinished = gap =>
  circle(...gap, reach - 8, '#ffffff', { opacity: 0.2 }) +
  circle(...gap, reach - 10, 'none', { stroke: '#ffe45c', 'stroke-width': 7, 'stroke-dasharray': '22 17' }) +
  ends(gap)
    .map(([x, y]) => {
      const [inward, down] = [(gap[0] - x) / reach, (gap[1] - y) / reach];
      return line(`M${x} ${y} q${inward * 14} ${down * 14} ${inward * 17} ${down * 12 + 18}`, '#ffffff', 3.4);
    })
    .join('');
const pearl = circle(0, 0, 7.5, '#bfeaff', { stroke: '#ffffff', 'stroke-width': 2 }) + circle(-1.8, -2, 1.8, '#ffffff');
/// Dew sparkles on the freshly spun parts, wherever threads cross.
const dew = ([x, y]) =>
  spokes
    .flatMap(a => rings.map(far => along(a, far).map(Number)))
    .filter(([px, py]) => Math.hypot(px - x, py - y) < reach - 8)
    .map(at => place(pearl, { at }))
    .join('');
const patch = gap =>
  clip(
    `M${gap[0] - reach - 1} ${gap[1]} a${reach + 1} ${reach + 1} 0 1 0 ${2 * reach + 2} 0 a${reach + 1} ${reach + 1} 0 1 0 ${-2 * reach - 2} 0Z`,
    strands,
  ) + dew(gap);
/// In a web, nothing casts a shadow on the ground.
const afloat = figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'shadow') });
function web() {
  const home = [488, 352],
    each = make => Object.fromEntries(gaps.map((gap, n) => [`action_${n}`, make(gap, n)])),
    spinning = {
      frames: 30,
      pose: (t, { legs }) => ({
        body: { turn: 10 * wave(t), move: [6 * wave(t), 4 * wave(t, 2)] },
        tail: { turn: 16 * wave(t, 2) },
        feet: Object.fromEntries(
          Object.keys(legs).map((leg, n) => [
            leg,
            { at: [5 * wave(t, 2, n * 0.2), -8 * Math.max(0, wave(t, 2, n * 0.13))] },
          ]),
        ),
        show: { mouth: 'laugh', lids: 'happy' },
      }),
    };
  const drawn = stage({
    size: [1024, 575],
    acts: { idle: 150, joy: 60, ...each(() => 120) },
    canvas: [-60, -60, 1150, 700],
    cast: [
      { name: 'web', svg: masked('web', '#fff', holes('#000'), strands), detail: 0.75 },
      {
        name: 'spider',
        figure: afloat(spider()),
        at: home,
        scale: 1.05,
        does: {
          idle: crawlers.idle({ frames: 150 }),
          joy: crawlers.joy({ frames: 60, height: 30 }),
          ...each(() => [
            [30, crawlers.scuttle({ speed: 5 })],
            [56, spinning],
            [34, crawlers.scuttle({ speed: 5 })],
          ]),
        },
        goes: each(([x, y]) => {
          const to = [x - home[0], y - home[1] + 58];
          return [
            [0, 0, 0, 'smooth'],
            [30, ...to],
            [86, ...to, 'smooth'],
            [118, 0, 0],
          ];
        }),
      },
    ],
  });
  const slots = (kind, draw, at_rest) =>
    gaps.map((gap, n) => ({ slot: `${kind}_${n}`, bone: 'root', svg: draw(gap), at_rest }));
  return {
    ...drawn,
    parts: [
      drawn.parts[0],
      ...slots('gap', unfinished, true),
      ...slots('web', patch, false),
      ...slots('spun', patch, false),
      ...drawn.parts.slice(1),
    ],
    animations: Object.fromEntries(
      Object.entries(drawn.animations).map(([name, animation]) => {
        const n = name.slice(7);
        return [
          name,
          !name.startsWith('action')
            ? animation
            : {
                ...animation,
                events: [[56, 'create_web']],
                slots: {
                  ...animation.slots,
                  [`gap_${n}`]: {
                    color: [
                      [34, 'ffffffff'],
                      [80, 'ffffff00'],
                    ],
                  },
                  [`spun_${n}`]: {
                    attachment: [
                      [0, null],
                      [34, `spun_${n}`],
                    ],
                    color: [
                      [34, 'ffffff00'],
                      [80, 'ffffffff'],
                    ],
                  },
                },
              },
        ];
      }),
    ),
  };
}

// --- on its thread -------------------------------------------------------------------------------------------------
const catch_of = larva(),
  held_larva = place(catch_of.parts.map(({ svg }) => svg).join(''), { at: [0, 90], scale: 1.5 });
const hanging = figure =>
  adding({ ...figure, bones: { ...figure.bones, larva: { parent: 'body', at: [0, 62] } } }, 'mouth', [
    { slot: 'larva', bone: 'larva', svg: held_larva, at_rest: false },
  ]);
/// Legs drawn in or stretched out: 1 holds something under the body, -1 spreads them.
const legs_in = (legs, force, t = 0) =>
  Object.fromEntries(
    Object.keys(legs).map((name, n) => [
      name,
      {
        at: [
          (name.includes('left') ? 1 : -1) * (force > 0 ? 30 : 16) * force,
          (force > 0 ? 16 : -10) * Math.abs(force) + 3 * wave(t, 2, n * 0.13),
        ],
      },
    ]),
  );
const dangling = (frames, { legs: force = 0, sway = 4, face = {}, larva: carried } = {}) => ({
  frames,
  every: 2,
  pose: (t, { legs }, frame) =>
    together(
      {
        body: { turn: sway * wave(t), move: [0, 2 * wave(t, 2)] },
        head: { turn: -sway * wave(t, 1, 0.1) },
        feet: legs_in(legs, force, t),
        show: { ...face, ...(carried && { larva: 'larva' }) },
      },
      blinking(frame, frames * 0.6),
    ),
});
const glad = { lids: 'happy', mouth: 'laugh' };
/// It looks down at the crawling larvae and reaches for them.
const watching = frames => {
  const { pose, ...hangs } = dangling(frames, { legs: -0.3, face: { mouth: 'laugh' } });
  return { ...hangs, pose: (...now) => together(pose(...now), { look: { move: [0, 5] }, head: { move: [0, 3] } }) };
};
const fishing = alive(spider(spider_colors.violet, { thread: 26 }), {
  scale: 0.72,
  size: [150, 170],
  origin: [75, 85],
  feet: [75, 88],
  dress: hanging,
  motions: {
    idle: watching(120),
    down: dangling(30, { legs: -1, face: { mouth: 'open' } }),
    catch: dangling(14, { legs: 1, face: { mouth: 'laugh' } }),
    catches_and_up: dangling(36, { legs: 1, larva: true, face: glad }),
    throw: {
      frames: 44,
      every: 1,
      pose: (t, { legs }, frame) => ({
        body: { turn: -24 * arc(between(frame, 0, 20)) },
        feet: legs_in(legs, 1 - 2 * hold(frame, 8, 14, 24, 44), t),
        larva: {
          move: [150 * between(frame, 10, 34), -190 * arc(between(frame, 10, 44))],
          turn: 400 * between(frame, 10, 44),
          scale: [1, 1],
        },
        show: { ...glad, ...(frame < 40 ? { larva: 'larva' } : {}) },
      }),
    },
    failure: dangling(24, { legs: -0.6, sway: 10, face: { lids: 'sour', mouth: 'sour' } }),
    miss_and_up: dangling(36, { face: { lids: 'sad', mouth: 'sad' } }),
  },
});

const struck = side => ({
  frames: 60,
  every: 1,
  pose: (t, { legs }) => ({
    body: {
      turn: side * (360 * between(t, 0, 0.7) + 12 * wave(t, 4) * (1 - t)),
      move: [side * 30 * arc(t), -16 * arc(t)],
    },
    feet: null,
    show: { lids: t < 0.8 ? 'sour' : 'sad', mouth: t < 0.8 ? 'open' : 'sad' },
  }),
});
const leaning = side => ({
  frames: 40,
  pose: (t, { legs }) => ({
    whole: { turn: 0 },
    body: { turn: side * (14 + 4 * wave(t)), move: [0, 2 * wave(t, 2)] },
    feet: legs_in(legs, -0.5, t),
    show: { mouth: 'laugh' },
  }),
});
/// Where its feet touch the lawn.
const lawn_shadow = { slot: 'shadow', bone: 'root', svg: ground(0, 50, 170), at_rest: false };
const sailing = alive(spider(spider_colors.violet, { thread: 580 }), {
  dress: figure => ({ ...figure, parts: [lawn_shadow, ...figure.parts] }),
  scale: 0.78,
  size: [170, 160],
  origin: [85, 80],
  feet: [85, 80],
  motions: {
    idle: dangling(120),
    move_left: leaning(-1),
    move_right: leaning(1),
    hit_0: struck(1),
    hit_1: struck(-1),
    // It lands and dances on the lawn until the party begins.
    down: {
      frames: 400,
      loop: false,
      every: 4,
      pose: (t, { legs }, frame) => {
        const beat = frame < 60 ? 0 : ((frame - 60) % 40) / 40;
        return {
          body: {
            scale: [1 + 0.12 * arc(between(frame, 20, 36)), 1 - 0.14 * arc(between(frame, 20, 36))],
            move: [0, -22 * arc(Math.min(1, beat * 2))],
            turn: 9 * wave(Math.max(0, frame - 60) / 80),
          },
          feet: legs_in(legs, -1 * between(frame, 0, 20), 0),
          show: { ...glad, ...(frame > 12 && { shadow: 'shadow' }), ...(frame > 24 && { web: null }) },
        };
      },
    },
  },
});

// --- in its hole ---------------------------------------------------------------------------------------------------
/// A hole in the ground with a trodden rim, and the near edge with grass in front, which hides the spider inside.
const burrow = oval(0, 28, 80, 24, '#a87a4c') + oval(0, 29, 70, 19, '#543723') + oval(0, 34, 62, 14, '#38230f');
const mound =
  shape('M-80 28 C-64 46 -34 48 0 48 C34 48 64 46 80 28 C84 52 50 67 0 67 C-50 67 -84 52 -80 28Z', '#b98a58') +
  rows([-78, 46], [-66, 55], [-50, 62], [-33, 67], [-14, 69], [6, 70], [25, 69], [43, 65], [60, 58], [75, 48])
    .map((at, n) => place(things.tuft([15, 21, 12][n % 3], n % 2 ? '#5f9f3f' : '#79b850'), { at }))
    .join('');
/// How far down it is in its hole: at 0 it stands above it, at 1 the low mound in front hides it.
const sunk = deep => ({ move: [0, 35 * deep], scale: [1 - 0.5 * deep, 1 - 0.9 * deep] });
const leaps_into_hole = side => ({
  frames: 60,
  loop: false,
  every: 1,
  pose: t => {
    const { move, scale } = sunk(between(t, 0.72, 0.98)),
      leap = between(t, 0, 0.72);
    return {
      whole: { move: [side * 70 * arc(leap), move[1] - 90 * arc(leap)], scale },
      body: { turn: side * 360 * between(t, 0.1, 0.65) },
      feet: null,
      show: glad,
    };
  },
});
const peeping = look =>
  alive(spider(look), {
    scale: 0.66,
    size: [180, 150],
    origin: [90, 75],
    feet: [90, 110],
    motions: {
      idle: { frames: 60, pose: () => ({ whole: { scale: [0, 0] } }) },
      move_up: { frames: 26, loop: false, every: 1, pose: t => ({ whole: sunk((1 - t) ** 2) }) },
      idle_spider: crawlers.idle({ frames: 90, face: { mouth: 'laugh' } }),
      move_down: { frames: 26, loop: false, every: 1, pose: t => ({ whole: sunk(t ** 2), show: { lids: 'shut' } }) },
      action_left: leaps_into_hole(-1),
      action_right: leaps_into_hole(1),
    },
  });
function hole(look) {
  const figure = peeping(look),
    put = (slot, svg) => ({ slot, bone: 'root', svg: place(svg, { at: [90, 75] }) });
  return {
    ...figure,
    parts: [put('burrow', burrow), ...afloat(figure).parts, put('mound', mound)],
    canvas: [-30, -60, 240, 230],
    boxes: [{ bone: 'root', at: [8, 0, 164, 148] }],
  };
}
const looks_out = Object.values(spider_colors).reduce(
  (all, look, n) => also_as(all, String(n + 1), hole(look)),
  hole(spider_colors.violet),
);

const folder = 'games/tesk_4/spider/',
  crawling = larva();
export default [
  ...forest,
  skeleton(`${folder}mini1/spider_web.json`, web(), { density: 1.5 }),
  skeleton(`${folder}mini2/larva.json`, animate(crawling, { idle: crawling.crawl }), { density: 3 }),
  picture(`${folder}mini2/wish.png`, {
    size: [184, 80],
    art: place(
      crawling.parts
        .filter(part => part.at_rest !== false)
        .map(part => part.svg)
        .join(''),
      { at: [91, 70], scale: 1.12 },
    ),
  }),
  skeleton(`${folder}mini2/spider_scald.json`, fishing),
  skeleton(`${folder}mini3/spider_nora.json`, looks_out),
  skeleton(`${folder}mini4/spider.json`, sailing),
  skeleton(`${folder}mini4/bug.json`, beetle()),
  skeleton(`${folder}mini4/scolopendra.json`, centipede()),
  skeleton(`${folder}mini4/plant.json`, flytrap()),
  ...web_film,
];
