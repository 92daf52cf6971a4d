// The ostriches: fed and watered in their yard, hatched in the incubator.
import { box, circle, gradient, icon, line, oval, place, props, scene, shape, skeleton } from '#workshop';
import {
  alive,
  bird,
  birds,
  blend,
  both_views,
  film,
  hold,
  in_one,
  looks,
  pieces,
  swaying,
  together,
  wave,
} from '#puppets';

// --- in the yard ---------------------------------------------------------------------------------------------------
/// Beak in the water at frame 23, swallowing until 51, the head up again from 55.
const feeding = {
  frames: 80,
  every: 2,
  pose: (t, { peck, ahead }, frame) => {
    const down = hold(frame, 4, 21, 50, 57),
      sip = down > 0.9 ? wave(t, 8) : 0;
    return together(blend({}, peck, down * 0.9), {
      head: { move: [0, 4 * sip], turn: 3 * sip },
      neck: { turn: ahead * -5 * hold(frame, 55, 60, 68, 78) },
      show: down > 0.9 ? { mouth: sip > 0 ? 'chew' : 'open' } : frame > 58 ? { lids: 'happy' } : {},
    });
  },
};
const paces = {
  idle: birds.idle(),
  walk: birds.walk({ speed: 1.4 }),
  eat: feeding,
  egg_drop: { ...birds.lay({ frames: 70, drop: 0.43 }), events: [[30, 'event_drop']] },
  action: { ...birds.shake({ frames: 60 }), events: [[30, 'event_action']] },
};
const ostrich = both_views(seen => bird(looks.ostrich, seen), {
  scale: 1.28,
  size: [260, 400],
  feet: [130, 385],
  motions: paces,
});

const still = (size, svg, bones) =>
  pieces({
    size,
    origin: size.map(part => part / 2),
    pieces: { thing: { svg: place(svg, { at: [size[0] / 2, size[1] - 8] }), at: [size[0] / 2, size[1] - 8] } },
    animations: { idle_0: { has: ['thing'] } },
    ...bones,
  });
const grass = props.heap_in(92, undefined, 40, 'bag of grass'),
  feathers = [-24, 0, 24]
    .map((x, n) => place(props.feather(['#fffdf8', '#5d5560', '#fff6ec'][n], 60), { at: [x, -14], turn: -60 + n * 24 }))
    .join('');

/// A trough that something is poured into: empty, being filled, full.
const filling = (full, vessel, falling, more = {}) => {
  const empty = props.trough(300, '#c98f55'),
    at = { at: [160, 172] };
  return pieces({
    size: [320, 180],
    canvas: [-40, -130, 400, 330],
    pieces: { trough: { svg: place(empty, at) }, ...full, ...falling, vessel: { svg: vessel, at: [230, -20] } },
    animations: {
      idle_0: { has: ['trough'] },
      action: {
        frames: 60,
        has: ['trough', 'vessel', ...Object.keys(falling)],
        comes: Object.fromEntries(Object.keys(full).map((name, n) => [name, 14 + n * 8])),
        moves: {
          vessel: {
            turn: [
              [0, 0, 'smooth'],
              [12, -72, 'smooth'],
              [48, -78, 'smooth'],
              [60, 0],
            ],
          },
        },
        slots: Object.fromEntries(
          Object.keys(falling).map(name => [
            name,
            {
              attachment: [
                [0, null],
                [12, name],
                [50, null],
              ],
            },
          ]),
        ),
      },
      idle_1: { has: ['trough', ...Object.keys(full)] },
      ...more,
    },
  });
};
const in_trough = svg => ({ svg: place(svg, { at: [160, 80] }), at: [160, 82] });
/// The game takes the bucket and its water away, slot by slot, when it lets the trough run dry.
function drinker() {
  const water = props.water_in(264),
    drop = (x, y) =>
      shape(`M${x} ${y - 12} q9 11 6 17 a7 7 0 0 1 -12 0 q-3 -6 6 -17Z`, '#8fdcf7', {
        stroke: '#5fb9e6',
        'stroke-width': 1.4,
      });
  const all = {
    drinking_water: in_trough(water),
    water_1: { svg: place(props.stream(-38, 74, 30), { at: [196, 0] }) },
    water_2: { svg: drop(168, 52) + drop(226, 46) },
    water_3: { svg: oval(196, 78, 30, 8, '#d9f4ff') },
    water_4: { svg: drop(150, 66) + drop(242, 62) },
    nakladka: { svg: line('M14 81 H306', '#d8a56c', 12) },
    bucket: { svg: place(props.bucket(100), { at: [250, -2], turn: 0 }), at: [250, -40] },
  };
  const show = ['drinking_water', 'water_1', 'water_2', 'water_3', 'water_4', 'nakladka', 'bucket'],
    pouring = Object.fromEntries(
      ['water_1', 'water_2', 'water_3', 'water_4'].map(name => [
        name,
        {
          attachment: [
            [0, null],
            [14, name],
            [50, null],
          ],
        },
      ]),
    );
  return pieces({
    size: [320, 180],
    canvas: [-40, -160, 420, 360],
    pieces: { trough: { svg: place(props.trough(300, '#c98f55'), { at: [160, 172] }) }, ...all },
    animations: {
      idle_0: { has: ['trough'] },
      idle_1: {
        has: ['trough', 'drinking_water'],
        moves: {
          drinking_water: {
            scale: [
              [0, 1, 1, 'smooth'],
              [30, 1.01, 1.15, 'smooth'],
              [60, 1, 1],
            ],
          },
        },
      },
      action: {
        frames: 60,
        has: ['trough', ...show],
        slots: {
          ...pouring,
          bucket: {
            attachment: [
              [0, 'bucket'],
              [58, null],
            ],
          },
        },
        moves: {
          bucket: {
            turn: [
              [0, 0, 'smooth'],
              [14, -84, 'smooth'],
              [48, -90, 'smooth'],
              [58, 0],
            ],
          },
          drinking_water: {
            scale: [
              [0, 0.1, 0.1],
              [14, 0.1, 0.1, 'out'],
              [40, 1, 1],
              [60, 1, 1],
            ],
          },
        },
      },
    },
  });
}
const feeder = filling(
  { grass: in_trough(props.heap_in(264, undefined, 48, 'trough of grass')) },
  place(props.open_bag(96, '#d9b382', '', props.heap_in(60, undefined, 22, 'poured')), { at: [232, 20] }),
  { falling: { svg: place(props.heap_in(50, undefined, 120, 'falling'), { at: [180, 70] }) } },
);

// --- the incubator -------------------------------------------------------------------------------------------------
const spots = [
  [-26, -66],
  [20, -84],
  [30, -40],
  [-10, -24],
  [-30, -100],
]
  .map(([x, y], n) => oval(x, y, 7 + (n % 3) * 2, 6, '#e3cfa4'))
  .join('');
const shell = props.egg('#fbf0d6', 138) + spots;
const cracks = [
  'M-50 -74 L-30 -66 L-20 -80 L-4 -68',
  'M-4 -68 L10 -82 L24 -66 L50 -76 M10 -82 L4 -98',
  'M-30 -66 L-34 -50 M24 -66 L32 -48 L26 -36 M-20 -80 L-26 -96',
].map(path => line(path, '#8a6a44', 4.5));
const in_box = svg => ({ svg: place(svg, { at: [75, 168] }), at: [75, 168] });
const wobble = {
  egg: {
    turn: [
      [0, 0, 'smooth'],
      [6, -9, 'smooth'],
      [14, 9, 'smooth'],
      [22, -6, 'smooth'],
      [30, 0],
    ],
  },
};
const numbers = [0, 1, 2],
  each = make => Object.assign({}, ...numbers.map(make));
/// The same skeleton shows their mother, so there is room for her.
const eggs = pieces({
  size: [150, 180],
  origin: [75, 90],
  canvas: [-160, -180, 470, 520],
  pieces: {
    egg: in_box(shell),
    ...each(k => ({ [`crack_${k}`]: { svg: place(cracks[k], { at: [75, 168] }), bone: 'egg' } })),
  },
  animations: each(i => ({
    [`idle_egg_${i}`]: {
      has: ['egg'],
      frames: 90,
      moves: {
        egg: {
          turn: [
            [0, 0],
            [20 + i * 14, 0, 'smooth'],
            [26 + i * 14, 4, 'smooth'],
            [34 + i * 14, -4, 'smooth'],
            [42 + i * 14, 0],
            [90, 0],
          ],
        },
      },
    },
    ...each(k => ({
      [`action_egg_${i}_${k}`]: {
        frames: 30,
        has: ['egg', ...numbers.slice(0, k).map(n => `crack_${n}`)],
        slots: {
          [`crack_${k}`]: {
            attachment: [
              [0, null],
              [12, `crack_${k}`],
            ],
          },
        },
        moves: wobble,
      },
      [`idle_egg_${i}_${k}`]: {
        has: ['egg', ...numbers.slice(0, k + 1).map(n => `crack_${n}`)],
        frames: 60,
        moves: k === 2 ? { egg: { turn: swaying(3) } } : {},
      },
    })),
  })),
});

const teeth = 'L-40 -60 L-26 -74 L-12 -58 L2 -76 L16 -58 L30 -74 L44 -60';
const cup =
  shape(`M-52 -62 ${teeth} L52 -68 C56 -30 34 0 0 0 C-34 0 -56 -30 -52 -62Z`, '#fbf0d6', {
    stroke: '#cdb68c',
    'stroke-width': 2.5,
  }) +
  oval(-26, -34, 7, 5, '#e3cfa4') +
  oval(18, -26, 8, 6, '#e3cfa4');
const cap =
  shape(`M-52 -62 ${teeth} L52 -68 C46 -112 26 -138 0 -138 C-26 -138 -46 -112 -52 -62Z`, '#fbf0d6', {
    stroke: '#cdb68c',
    'stroke-width': 2.5,
  }) + oval(-20, -100, 8, 6, '#e3cfa4');
const born = {
  frames: 60,
  every: 2,
  pose: (t, rig, frame) => {
    const up = hold(frame, 8, 24, 90, 99);
    return {
      whole: { move: [0, 46 * (1 - up)] },
      cap: { move: [up * 52, -up * (90 - 60 * up)], turn: 100 * up, scale: frame < 44 ? [1, 1] : [0.01, 0.01] },
      cup: { turn: 6 * wave(t, 3) * (1 - up) },
      head: { turn: 7 * wave(t, 3) },
      show: {
        lids: frame < 30 ? 'shut' : 'happy',
        mouth: frame > 24 ? 'laugh' : 'smile',
        ...(frame > 43 ? { cap: null } : {}),
        ...(frame < 18 ? { wing_near: null, wing_far: null } : {}),
      },
    };
  },
};
const resting = {
  ...birds.idle({ frames: 120 }),
  pose: (...now) => together(birds.idle({ frames: 120 }).pose(...now), { show: { cap: null } }),
};
const chick = alive(bird(looks.chick, 'upright'), {
  scale: 0.86,
  size: [150, 180],
  origin: [75, 90],
  feet: [75, 158],
  motions: each(i => ({ [`action_baby_${i}`]: born, [`idle_baby_${i}`]: resting })),
  dress: ({ parts, ...figure }) => ({
    ...figure,
    bones: { ...figure.bones, cup: { at: [0, 10] }, cap: { at: [0, -60] } },
    parts: [
      ...parts.filter(({ slot }) => !/^(shadow|leg_)/.test(slot)),
      { slot: 'cup', bone: 'cup', svg: place(cup, { at: [0, 12], scale: 1.16 }) },
      { slot: 'cap', bone: 'cap', svg: place(cap, { at: [0, 12], scale: 1.16 }) },
    ],
  }),
});
const mother = alive(bird(looks.ostrich), {
  scale: 1.4,
  size: [150, 180],
  origin: [75, 90],
  feet: [75, 300],
  motions: { action_straus_cycle: birds.walk({ speed: 3 }), idle_straus: birds.idle({ face: { mouth: 'laugh' } }) },
});

/// The machine in which the eggs lie warm: a window, a lamp, a pipe at its left that puffs.
function incubator() {
  const at = { at: [280, 200] },
    body =
      box(-250, -150, 500, 320, gradient(['#f7fbff', '#cfdde8']), { round: 46, stroke: '#8fa4b5', 'stroke-width': 5 }) +
      box(-206, -92, 412, 190, gradient(['#8a4a2a', '#d98a42']), { round: 34, stroke: '#8fa4b5', 'stroke-width': 7 }) +
      oval(0, 84, 190, 20, '#f3c86a') +
      place(props.straws(370, 'incubator', 44), { at: [0, 84] }) +
      [-150, -90, 90, 150]
        .map(x => circle(x, 134, 11, x < 0 ? '#ff8a5c' : '#7fc7f0', { stroke: '#8fa4b5', 'stroke-width': 3 }))
        .join('') +
      box(-54, 120, 108, 28, '#4e6272', { round: 8 }) +
      line('M-40 134 h14 l6 -8 l10 14 l8 -10 l4 4 h34', '#8ff0a4', 3.5);
  const pipe =
    line('M-196 -50 C-190 -110 -130 -110 -72 -152', '#8fa4b5', 30) +
    line('M-196 -50 C-190 -110 -130 -110 -72 -152', '#dbe6ee', 21) +
    circle(-72, -152, 19, '#b9c9d6', { stroke: '#8fa4b5', 'stroke-width': 4 });
  const lamp = color =>
      circle(0, -120, 17, color, { stroke: '#8fa4b5', 'stroke-width': 4 }) +
      circle(-5, -125, 5, '#ffffff', { opacity: 0.8 }),
    warm = oval(0, -40, 170, 54, '#ffe38a', { opacity: 0.4 });
  const steam = [
    [-214, -84, 46],
    [-178, -128, 54],
    [-120, -158, 60],
    [-74, -190, 66],
  ]
    .map(([x, y, size]) => place(props.puff(size, '#ffffff'), { at: [x, y], opacity: 0.85 }))
    .join('');
  const svg = art => ({ svg: place(art, at), at: [280, 200] }),
    puffing = {
      body: {
        scale: [
          [0, 1, 1, 'smooth'],
          [10, 1.012, 0.985, 'smooth'],
          [20, 0.992, 1.014, 'smooth'],
          [34, 1, 1],
        ],
      },
      steam: {
        scale: [
          [0, 0.2, 0.2, 'out'],
          [34, 1, 1],
          [60, 1.15, 1.15],
        ],
        move: [
          [20, 0, 0],
          [60, -10, -34],
        ],
      },
    };
  const fading = {
    steam: {
      attachment: [
        [0, null],
        [18, 'steam'],
        [58, null],
      ],
      color: [
        [18, 'ffffffff'],
        [34, 'ffffffee'],
        [58, 'ffffff00'],
      ],
    },
  };
  return pieces({
    size: [560, 400],
    canvas: [-60, -60, 680, 500],
    pieces: {
      body: svg(body),
      warm: svg(warm),
      red: svg(lamp('#ff7b62')),
      green: svg(lamp('#7fe08a')),
      pipe: svg(pipe),
      steam: { svg: place(steam, at), at: [140, 80] },
    },
    animations: {
      idle_vapour: { has: ['body', 'red', 'pipe'] },
      action_vapour: { has: ['body', 'red', 'pipe'], frames: 60, events: [[20, 'par']], slots: fading, moves: puffing },
      action_vapour_finish: {
        has: ['body', 'green', 'warm', 'pipe'],
        frames: 60,
        events: [[20, 'par']],
        slots: fading,
        moves: puffing,
      },
      idle_vapour_finish: {
        has: ['body', 'green', 'warm', 'pipe'],
        frames: 90,
        slots: {
          warm: {
            color: [
              [0, 'ffffffaa', 'smooth'],
              [45, 'ffffffff', 'smooth'],
              [90, 'ffffffaa'],
            ],
          },
        },
      },
    },
  });
}

const yard = name => `games/ostrich/mini1/sprites/${name}.json`;
export default [
  skeleton(yard('ostrich'), ostrich),
  skeleton(yard('bucket_ostrich'), still([140, 150], props.bucket(118))),
  skeleton(
    yard('beg_of_grass_ostrich'),
    still([150, 180], props.open_bag(132, '#d9b382', icon('sheaf-of-rice', { size: 52 }), grass)),
  ),
  skeleton(yard('basket_ostrich_front'), still([200, 120], props.basket_front(186))),
  skeleton(
    yard('bag_feathers_ostrich'),
    still([150, 180], props.open_bag(132, '#b9a5dc', place(props.feather('#ffffff', 62), { turn: -30 }), feathers)),
  ),
  skeleton(yard('drinker_ostrich'), drinker()),
  skeleton(yard('feeder_ostrich'), feeder),
  skeleton('games/ostrich/mini2/sprites/inkubator.json', in_one([eggs, chick, mother])),
  skeleton('games/ostrich/mini2/sprites/box.json', incubator()),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('savanna sun clouds acacias'),
    figure: bird(looks.ostrich),
    head: 238,
    reach: 90,
    scale: 1.05,
    treat: icon('watermelon', { at: [0, -30], size: 76 }),
    moves: {
      come: birds.walk({ speed: 4.8 }),
      greet: birds.call(),
      wait: birds.idle(),
      eat: birds.peck(),
      joy: birds.joy(),
    },
  }),
];
