// The secrets of the small and scaly ones: ant, chameleon, snake, spider and turtle.
import {
  box,
  circle,
  clip,
  edge,
  gradient,
  ground,
  icon,
  inked,
  line,
  oval,
  place,
  rows,
  shape,
  text,
  things,
} from '#workshop';
import {
  bent,
  adding,
  also,
  ant,
  chameleon,
  child,
  crawlers,
  ease,
  hold,
  snake,
  snake_colors,
  spider,
  turtle,
  wave,
} from '#puppets';
import { airborne, pops, prop, secret, smelling, who } from '../telling.js';

const glad = crawlers.idle({ face: { mouth: 'laugh' } });

// --- the ant --------------------------------------------------------------------------------------------------------
const hill =
  ground(0, 150, 760, 70) +
  shape(
    'M-370 150 C-270 130 -200 -150 -60 -170 C20 -196 110 -170 160 -90 C220 10 270 130 370 150 Q0 196 -370 150Z',
    '#b57a48',
    edge('#b57a48'),
  ) +
  shape('M-250 120 C-190 60 -150 -120 -50 -140 C-80 -40 -110 60 -120 130 Q-190 140 -250 120Z', '#c98f5c') +
  rows([-20, -90, 12], [70, -60, 9], [130, 40, 12], [-150, 60, 9], [30, -130, 7], [190, 100, 9])
    .map(([x, y, r]) => oval(x, y, r, r * 0.7, '#9c6a3f'))
    .join('') +
  rows([20, 90, 62], [-120, 30, 34], [50, -70, 30])
    .map(([x, y, r]) => oval(x, y, r, r * 0.76, '#8a5a34') + oval(x, y + r * 0.1, r * 0.86, r * 0.6, '#4f321e'))
    .join('');
const feeling = also(crawlers.idle({ frames: 120 }), t => ({
  feeler_left: { turn: 22 * wave(t, 6) },
  feeler_right: { turn: 22 * wave(t, 6, 0.4) },
  show: { mouth: 'laugh' },
}));

// --- the chameleon --------------------------------------------------------------------------------------------------
const coats = [
  { skin: '#4fc08a', light: '#c9ec8a', spots: '#ffb84d' },
  { skin: '#f2a23c', light: '#ffe08a', spots: '#f4695b' },
  { skin: '#a98be0', light: '#e3d3ff', spots: '#ffd24a' },
];
/// Each eye looks in its own direction.
const two_ways = figure => {
  const { at, parent } = figure.bones.look;
  const half = (slot, from, to) => ({ slot, bone: slot, from, to });
  const halves = [half('look_left', -400, at[0]), half('look_right', at[0], 400)];
  return {
    ...figure,
    bones: { ...figure.bones, look_left: { parent, at }, look_right: { parent, at } },
    parts: figure.parts.flatMap(part =>
      part.slot === 'pupils'
        ? halves.map(({ slot, bone, from, to }) => ({
            slot,
            bone,
            svg: clip(`M${from} -400 H${to} V400 H${from}Z`, part.svg),
          }))
        : [part],
    ),
  };
};
const looking_about = also(crawlers.idle(), t => ({
  look_left: { move: [-6 * wave(t, 2), -4 * wave(t, 3)] },
  look_right: { move: [6 * wave(t, 2), 5 * wave(t, 3)] },
}));
const branch = line('M60 500 Q400 470 980 500', '#8d5a33', 34) + line('M80 492 Q400 462 960 490', '#b97c42', 9);

const flying = (name, what, at) =>
  prop(name, icon(what, { size: 84 }), at, {
    goes: rows(
      [0, 0, 0, 'smooth'],
      [60, 30, -50, 'smooth'],
      [120, 0, 30, 'smooth'],
      [180, -30, -40, 'smooth'],
      [240, 0, 0],
    ),
    turns: rows([0, -8], [60, 8], [120, -8], [180, 8], [240, -8]),
  });

// --- the snake ------------------------------------------------------------------------------------------------------
const pale = { skin: '#e9e4d2', belly: '#f7f4e8', mark: '#d3ccb4' };
/// The snake's own tongue is too small for a card, so it gets a longer one.
const [lip_x, lip_y] = snake().bones.muzzle.at;
const fork = line('M0 0 Q-14 10 -34 8 M-34 8 l-13 -8 M-34 8 l-12 9', '#e8506a', 5);
const long_tongued = adding(
  snake(),
  'mouth',
  [{ slot: 'long_tongue', bone: 'long_tongue', svg: place(fork, { at: [lip_x - 3, lip_y + 2] }) }],
  { long_tongue: { parent: 'muzzle', at: [lip_x - 3, lip_y + 2] } },
);
const tasting = also(crawlers.lie({ frames: 240 }), (t, _, frame) => {
  const out = frame % 60 < 44;
  return { long_tongue: { scale: out ? [1, 1] : [0.01, 0.01], turn: 14 * wave(frame / 11) }, show: { tongue: null } };
});

/// The shape of a snake that has crept this far along its own track.
const bends = 34,
  along = far => bends * Math.sin(far / 25);
const creeping = (far_at, more = {}) => ({
  frames: 240,
  loop: false,
  pose(t, { links }, frame) {
    const far = far_at(frame);
    const turns = Array.from({ length: Math.round(far) }, (_, n) => (along(n) * Math.PI) / 180);
    const sum = of => -turns.reduce((total, turn) => total + of(turn), 0);
    return {
      ...bent(links, share => along(far + share * 16 * (links - 1) + 8)),
      body: { move: [sum(Math.cos), sum(Math.sin)] },
      ...more,
    };
  },
});
const slips_out = creeping(frame => 26 + 270 * ease(Math.min(1, Math.max(0, (frame - 40) / 150))), {
  show: { mouth: 'laugh' },
});
/// The old skin is empty: it has no head, and is open where the head was.
const empty = figure => {
  const at = figure.bones.look.at;
  return {
    ...figure,
    parts: [
      ...figure.parts.filter(({ slot }) => /link|rim|mark|shadow/.test(slot)),
      {
        slot: 'opening',
        bone: 'head',
        svg: place(oval(0, 0, 9, 16, pale.skin, edge(pale.skin)) + oval(-1.5, 0, 5.5, 11, '#a89f86'), {
          at: [at[0] + 2, at[1] + 8],
        }),
      },
    ],
  };
};

/// A child stamping on the spot.
const stamping = {
  frames: 40,
  pose: t => ({
    leg_near: { turn: -10 * wave(t), scale: [1, 1 - 0.34 * Math.max(0, wave(t))] },
    leg_far: { turn: 10 * wave(t), scale: [1, 1 - 0.34 * Math.max(0, -wave(t))] },
    body: { move: [0, -3 * Math.abs(wave(t))], turn: 3 * wave(t) },
    arm_near: { turn: -22 * wave(t) },
    arm_far: { turn: -22 * wave(t) },
    show: { mouth: 'laugh' },
  }),
};
const ripple = (n, from) =>
  prop(`ripple_${n}`, oval(0, 0, 520, 112, 'none', { stroke: '#fff6dc', 'stroke-width': 9 }), [780, 500], {
    shows: rows([0, 0], [from, 0.1], [from + 54, 1], [from + 55, 0]),
  });
const feels = also(crawlers.lie({ frames: 240 }), (t, _, frame) => ({
  whole: { move: [0, frame % 40 < 16 ? -3 * Math.abs(wave(frame / 8)) : 0] },
  look: { move: [4, 0] },
  show: { lids: null },
}));

// --- the spider -----------------------------------------------------------------------------------------------------
const number = n => circle(0, 0, 34, '#ffffff') + text(String(n), 0, 8, 46, '#a04fb0');
const spokes = Array.from({ length: 12 }, (_, n) => (n / 12) * 2 * Math.PI);
const ring = far =>
  `M${spokes.map(a => `${(Math.cos(a) * far).toFixed(1)} ${(Math.sin(a) * far).toFixed(1)}`).join(' L')}Z`;
const web_spokes = line(
  spokes.map(a => `M0 0 L${(Math.cos(a) * 250).toFixed(1)} ${(Math.sin(a) * 250).toFixed(1)}`).join(' '),
  '#ffffff',
  4,
);

const bark = (path, width) => line(path, '#5d4436', width) + line(path, '#7d5c48', width - 12);
const fork_of_a_tree =
  bark('M-330 340 C-300 100 -330 -60 -270 -330', 74) +
  bark('M-300 -170 C-120 -270 120 -262 330 -300', 40) +
  bark('M-316 190 C-120 262 90 236 300 290', 36);

// --- the turtle -----------------------------------------------------------------------------------------------------
const heap = shape(
  'M-230 30 Q-150 -86 0 -90 Q150 -86 230 30 Q0 66 -230 30Z',
  gradient(['#f5dca0', '#e3c07c']),
  edge('#e3c07c'),
);
/// Her shell has a door, and windows that show while she is at home.
const door =
  shape('M-28 46 V-8 A28 30 0 0 1 28 -8 V46Z', '#8d5a33', edge('#8d5a33', 4)) +
  circle(15, 14, 5, '#ffd34d') +
  [-78, 78]
    .map(x => circle(x, 6, 22, '#ffe27a', edge('#8d5a33', 6)) + line(`M${x - 20} 6 h40 M${x} -14 v40`, '#8d5a33', 4))
    .join('');
const well_hidden = also(crawlers.hide({ frames: 170 }), (t, { ahead }) => {
  const inside = hold(t, 0.05, 0.18, 0.68, 0.88);
  const small = { scale: [1 - 0.5 * inside, 1 - 0.5 * inside], move: [-ahead * 24 * inside, 8 * inside] };
  return { neck: small, head: small, tail: { scale: [1 - inside * 0.9, 1] } };
});
const candle = (x, y, color) =>
  box(x - 5, y - 34, 10, 34, color, { round: 3 }) + shape(`M${x} ${y - 60} q14 18 0 25 q-14 -7 0 -25Z`, '#ffb52e');
const tier = (y, wide, high, color) =>
  Array.from({ length: Math.round(wide / 26) }, (_, n, count = Math.round(wide / 26)) =>
    candle(((n + 0.5) / count - 0.5) * (wide - 20), y - high + 6, ['#f4695b', '#4fb4ee', '#7ac74c', '#b98fd6'][n % 4]),
  ).join('') +
  box(-wide / 2, y - high, wide, high, color, { round: 14, ...edge(color) }) +
  line(`M${-wide / 2 + 6} ${y - high + 16} ${'q13 22 26 0 '.repeat(Math.floor((wide - 12) / 26))}`, '#ffffff', 11);
const cake =
  ground(0, 0, 380) + tier(-150, 150, 70, '#ffd0dc') + tier(-76, 250, 78, '#ffe9b0') + tier(0, 350, 82, '#ffb3c6');

export default [
  secret('ant', 0, {
    at: 'meadow flowers ant_house@240',
    cast: [
      who('ant', ant(), [540, 510], crawlers.scuttle({ speed: 2 }), {
        scale: 1.5,
        goes: [
          [0, 150, 0],
          [240, -110, 0],
        ],
      }),
      prop('load', icon('strawberry', { size: 250 }), [550, 250], {
        goes: [
          [0, 150, 0],
          [240, -110, 0],
        ],
        turns: rows([0, -5], [40, 5], [80, -5], [120, 5], [160, -5], [200, 5], [240, -5]),
      }),
    ],
  }),
  secret('ant', 1, {
    at: 'meadow trees',
    cast: [
      prop('hill', hill, [512, 330]),
      rows(
        [394, 366],
        [564, 266],
        [534, 432],
        [230, 400],
        [800, 400],
        [330, 470],
        [700, 470],
        [150, 500],
        [880, 500],
        [260, 550],
        [430, 540],
        [600, 545],
        [770, 555],
      ).map((at, n) =>
        who(`ant_${n}`, ant(), at, n % 2 ? glad : crawlers.scuttle({ speed: 1.5 }), {
          scale: at[1] < 420 ? 0.46 : 0.66,
          mirror: n % 3 === 0,
        }),
      ),
    ],
  }),
  secret('ant', 2, {
    at: 'meadow flowers ant_house@512',
    cast: [
      who('one', ant(), [706, 520], feeling, { scale: 1.9 }),
      who('other', ant(), [318, 520], feeling, { scale: 1.9, mirror: true }),
    ],
  }),

  secret('chameleon', 0, {
    at: 'jungle',
    add: branch,
    best: 120,
    cast: [
      // It turns the colour of whatever blooms beside it.
      ['#5fbf6a', '#f2a23c', '#a98be0'].map((color, n) =>
        prop(`flower_${n}`, ground(0, 0, 90) + inked(things.flower(260, color, '#fff1a8')), [230, 540], {
          shows: pops(n * 80, n < 2 ? n * 80 + 66 : undefined),
        }),
      ),
      coats.map((colors, n) =>
        who(`coat_${n}`, chameleon('front', colors), [610, 500], glad, {
          scale: 2,
          shows: n ? rows([0, 0], [n * 80 + 23, 0], [n * 80 + 24, 1]) : [[0, 1]],
        }),
      ),
    ],
  }),
  secret('chameleon', 1, {
    at: 'jungle',
    add: branch,
    cast: [
      who('chameleon', two_ways(chameleon('upright')), [512, 560], looking_about, { scale: 2.4 }),
      flying('butterfly', 'butterfly', [190, 200]),
      flying('bee', 'lady-beetle', [830, 220]),
    ],
  }),
  secret('chameleon', 2, {
    at: 'jungle',
    add: branch,
    best: 120,
    cast: [
      who(
        'chameleon',
        chameleon(),
        [730, 500],
        [
          [88, crawlers.idle()],
          [76, crawlers.idle({ frames: 76, face: { mouth: 'open' } })],
          [76, glad],
        ],
        { scale: 1.8 },
      ),
      // Out in a flash, then held still, so that one can see how long it is.
      prop(
        'tongue',
        line('M0 0 H-420', '#d9506f', 21) +
          line('M0 0 H-420', '#f0708c', 15) +
          circle(-420, 0, 20, '#f0708c', edge('#f0708c')),
        [602, 396],
        {
          shows: rows([0, 0], [90, 0, 'out'], [98, 1], [146, 1, 'in'], [164, 0]),
        },
      ),
      prop('fly', icon('fly', { size: 90 }), [166, 396], {
        goes: rows([0, 0, -40, 'smooth'], [40, 20, 30, 'smooth'], [80, 0, 0], [146, 0, 0, 'in'], [164, 430, 0]),
        shows: rows([0, 1], [163, 1], [164, 0]),
      }),
    ],
  }),

  secret('snake', 0, {
    at: 'jungle bushes',
    cast: [
      prop('flower', ground(0, 0, 90) + things.flower(210, '#ff7fae', '#ffd34d'), [170, 500]),
      smelling([200, 330], [290, 400], 230),
      who('snake', long_tongued, [650, 500], tasting, { scale: 2.3 }),
    ],
  }),
  secret('snake', 1, {
    at: 'desert rocks',
    best: 200,
    cast: [
      who('snake', snake(snake_colors.green), [680, 470], slips_out, { scale: 1.6 }),
      who(
        'old',
        empty(snake(pale)),
        [680, 470],
        creeping(() => 0),
        { scale: 1.6 },
      ),
    ],
  }),
  secret('snake', 2, {
    at: 'savanna',
    best: 60,
    cast: [
      [0, 1, 2, 3].map(n => ripple(n, 10 + n * 56)),
      who('child', child(), [780, 500], stamping, { scale: 1.7 }),
      who('snake', snake(), [330, 510], feels, { scale: 1.8 }),
    ],
  }),

  secret('spider', 0, {
    at: 'meadow flowers',
    frames: 300,
    best: 280,
    cast: [
      who('spider', spider(), [512, 500], crawlers.idle({ face: { mouth: 'laugh' } }), { scale: 2 }),
      rows([270, 500], [230, 390], [250, 280], [330, 180], [694, 180], [774, 280], [794, 390], [754, 500]).map(
        (at, n) => prop(`number_${n}`, number(n + 1), at, { shows: pops(10 + n * 32) }),
      ),
    ],
  }),
  secret('spider', 1, {
    at: 'meadow trees spider_house@760',
    add: bark('M20 60 Q420 -30 1010 30', 46),
    cast: [
      prop('thread', line('M0 -130 V220', '#ffffff', 6), [512, 150], {
        turns: rows([0, -3, 'smooth'], [60, 3, 'smooth'], [120, -3, 'smooth'], [180, 3, 'smooth'], [240, -3]),
        pivot: [0, -300],
      }),
      prop('load', icon('rock', { size: 190 }), [512, 440], {
        turns: rows([0, -3, 'smooth'], [60, 3, 'smooth'], [120, -3, 'smooth'], [180, 3, 'smooth'], [240, -3]),
        pivot: [0, -590],
      }),
      who('spider', spider(), [512, 330], crawlers.idle({ face: { mouth: 'laugh' } }), {
        scale: 1.1,
        turns: rows([0, -3, 'smooth'], [60, 3, 'smooth'], [120, -3, 'smooth'], [180, 3, 'smooth'], [240, -3]),
        pivot: [0, -480],
      }),
    ],
  }),
  secret('spider', 2, {
    at: 'night moon@860',
    add: place(fork_of_a_tree, { at: [470, 290] }),
    best: 230,
    cast: [
      prop('spokes', web_spokes, [470, 290]),
      rows(40, 80, 120, 160, 200, 240).map((far, n) =>
        prop(`ring_${n}`, line(ring(far), '#ffffff', 4), [470, 290], { shows: pops(10 + n * 34) }),
      ),
      who('spider', airborne(spider()), [470, 330], crawlers.scuttle({ speed: 1.2, face: { mouth: 'laugh' } }), {
        scale: 0.8,
        // Round and round, a little farther out each time.
        goes: Array.from({ length: 25 }, (_, n) => [
          n * 10,
          (30 + n * 8) * Math.cos(n * 0.8),
          (30 + n * 8) * Math.sin(n * 0.8),
        ]),
      }),
    ],
  }),

  secret('turtle', 0, {
    at: 'beach palms',
    best: 150,
    cast: [
      who(
        'turtle',
        turtle(),
        [540, 500],
        [
          [70, crawlers.plod({ frames: 35 })],
          [170, well_hidden],
        ],
        {
          scale: 2.2,
          goes: rows([0, 80, 0], [70, 0, 0]),
        },
      ),
      prop('door', door, [546, 410], { shows: pops(98, 176) }),
      Array.from({ length: 12 }, (_, n) =>
        prop(`drop_${n}`, icon('droplet', { size: 44 }), [110 + n * 74, 60], {
          shows: rows(
            [0, 0],
            [66 + ((n * 5) % 12) * 6, 0],
            [67 + ((n * 5) % 12) * 6, 1],
            [106 + ((n * 5) % 12) * 6, 1],
            [108 + ((n * 5) % 12) * 6, 0],
          ),
          goes: rows([0, 0, -120], [66 + ((n * 5) % 12) * 6, 0, -120, 'in'], [106 + ((n * 5) % 12) * 6, -20, 400]),
        }),
      ),
    ],
  }),
  secret('turtle', 1, {
    at: 'beach sun',
    cast: [who('turtle', turtle(), [700, 520], glad, { scale: 1.9 }), prop('cake', cake, [270, 520])],
  }),
  secret('turtle', 2, {
    at: 'beach palms',
    best: 60,
    cast: [
      prop('hole', oval(0, 0, 190, 48, '#c99a55'), [310, 470]),
      [0, 1, 2, 3].map(n =>
        prop(`egg_${n}`, circle(0, 0, 34, '#fffaf0', { stroke: '#e3d8c4', 'stroke-width': 3 }), [
          220 + n * 60,
          452 - (n % 2) * 10,
        ]),
      ),
      prop('sand', heap, [310, 474], {
        shows: [
          [0, 0],
          [130, 0, 'smooth'],
          [200, 1],
        ],
      }),
      who('turtle', turtle(), [710, 510], crawlers.plod({ frames: 60, face: { lids: 'happy' } }), { scale: 1.6 }),
    ],
  }),
];
