// The turtle: fed and housed in its terrarium, washed with brush and shower, hatched under a lamp.
import {
  box,
  circle,
  clip,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  random,
  scene,
  shape,
  skeleton,
} from '#workshop';
import {
  alive,
  also_as,
  both_views,
  carrying,
  crawlers,
  dome,
  film,
  guest,
  in_panel,
  pieces,
  step,
  turtle,
} from '#puppets';
import { feeding_game } from './feeding.js';
import { furnishing_game } from './furnishing.js';
import { washing_game } from './washing/washing.js';

// --- eggs under the lamp -------------------------------------------------------------------------------------------
const shell = '#f3ecd2',
  zigzag = 'L-28 -52 L-14 -40 L0 -56 L14 -40 L28 -54',
  egg =
    props.egg(shell, 108) +
    oval(-14, -70, 8, 6, '#cfd9a8') +
    oval(16, -36, 10, 7, '#cfd9a8') +
    oval(-18, -30, 6, 5, '#cfd9a8');
const lower =
    shape(`M-43 -48 ${zigzag} L43 -48 C44 -16 26 0 0 0 C-26 0 -44 -16 -43 -48Z`, shell, {
      stroke: '#b9b08c',
      'stroke-width': 3,
    }) + oval(16, -26, 10, 7, '#cfd9a8'),
  upper =
    shape(`M-43 -48 ${zigzag} L43 -48 C38 -86 22 -108 0 -108 C-22 -108 -38 -86 -43 -48Z`, shell, {
      stroke: '#b9b08c',
      'stroke-width': 3,
    }) + oval(-12, -76, 8, 6, '#cfd9a8');
const cracks = [
  'M-40 -48 L-26 -54 L-16 -42 L-2 -56',
  'M-2 -56 L12 -42 L26 -56 L40 -48 M12 -42 L8 -26',
  'M-26 -54 L-30 -72 L-20 -84 M26 -56 L30 -74',
].map(path => line(path, '#8a7a4c', 4.5));
const lamp_off =
  line('M0 -191 V-54', '#6b7886', 9) +
  shape('M-78 30 C-72 -38 -38 -58 0 -58 C38 -58 72 -38 78 30Z', gradient(['#ff9a76', '#e2604a']), {
    stroke: '#b23a2a',
    'stroke-width': 4.5,
  }) +
  oval(0, 31, 78, 16, '#8a5a4c', { stroke: '#b23a2a', 'stroke-width': 3.5 });
const shine =
  oval(0, 31, 78, 16, '#fff6b8') +
  shape('M-76 34 L-330 300 Q-120 350 60 300 L76 34Z', gradient(['#fff0a0', '#fff8d8']), { opacity: 0.42 });
const nests = [
    ['1', [533, 437]],
    ['2', [412, 402]],
  ],
  hatchling = alive(turtle('upright'), {
    scale: 0.6,
    motions: { born: crawlers.joy({ frames: 60, height: 10 }), play: crawlers.dance({ frames: 120 }) },
  });
function nursery() {
  const bones = { lamp: { at: [688, 191] } },
    late = [],
    acts = {},
    put = (slot, at, svg) => ({ slot, bone: slot, svg: place(svg, { at }), at_rest: false }),
    show = (...names) => Object.fromEntries(names.map(name => [name, { attachment: [[0, name]] }]));
  for (const [n, [x, y]] of nests) {
    const at = [x, y + 54],
      baby = guest(`baby${n}`, hatchling),
      name = part => `${part}${n}`,
      hit = n === '1' ? 'hit' : 'hit2_';
    const parts = [
      put(name('egg'), at, egg),
      ...cracks.map((svg, k) => ({ ...put(`crack${n}_${k}`, at, svg), bone: name('egg') })),
      ...baby.parts.map(part => ({ ...part, at_rest: false })),
      put(name('low'), at, lower),
      put(name('top'), at, upper),
    ];
    Object.assign(bones, baby.bones, Object.fromEntries(['egg', 'low', 'top'].map(part => [name(part), { at }])));
    late.push(parts);
    const rest = Object.fromEntries(
        baby.parts
          .filter(part => part.at_rest !== false)
          .map(({ slot, attachment = slot }) => [slot, attachment])
          .reverse(),
      ),
      seen = Object.fromEntries(
        Object.entries(rest).map(([slot, attachment]) => [slot, { attachment: [[0, attachment]] }]),
      );
    const plays = (motion, move) => {
      const playing = baby.plays(motion);
      return {
        ...playing,
        bones: { ...playing.bones, [`baby${n}`]: { move } },
        slots: {
          ...seen,
          ...playing.slots,
          [name('egg')]: { attachment: [[0, null]] },
          ...Object.fromEntries(cracks.map((_, k) => [`crack${n}_${k}`, { attachment: [[0, null]] }])),
          ...show(name('low')),
        },
      };
    };
    acts[`place${n}`] = {
      frames: 40,
      slots: show(name('egg')),
      bones: {
        [name('egg')]: {
          move: [
            [0, 0, -120, 'in'],
            [16, 0, 0],
          ],
          scale: [
            [0, 1, 1],
            [16, 1.12, 0.86, 'smooth'],
            [24, 0.95, 1.06, 'smooth'],
            [34, 1, 1],
          ],
        },
      },
    };
    cracks.forEach((_, k) => {
      acts[`${hit}${k + 1}`] = {
        frames: 30,
        slots: {
          [`crack${n}_${k}`]: {
            attachment: [
              [0, null],
              [8, `crack${n}_${k}`],
            ],
          },
        },
        bones: {
          [name('egg')]: {
            turn: [
              [0, 0, 'smooth'],
              [5, -9, 'smooth'],
              [12, 9, 'smooth'],
              [20, -5, 'smooth'],
              [28, 0],
            ],
          },
        },
      };
    });
    const born = plays('born', [
        [0, x, y + 80, 'out'],
        [26, x, y + 30],
        [60, x, y + 30],
      ]),
      jumps = {
        move: [
          [0, 0, 0, 'out'],
          [22, 44, -110, 'in'],
          [50, 74, 6],
        ],
        turn: [
          [0, 0],
          [50, 130],
        ],
      };
    acts[`action${n}`] = {
      ...born,
      bones: { ...born.bones, [name('top')]: jumps },
      slots: {
        ...born.slots,
        [name('top')]: {
          attachment: [[0, name('top')]],
          color: [
            [0, 'ffffffff'],
            [44, 'ffffffff'],
            [58, 'ffffff00'],
          ],
        },
      },
    };
    acts[`idle${n}`] = plays('play', [[0, x, y + 30]]);
  }
  const light = on => ({
    frames: 30,
    slots: {
      shine: {
        attachment: [[0, 'shine']],
        color: on
          ? [
              [0, 'ffffff00'],
              [6, 'ffffffcc'],
              [10, 'ffffff44'],
              [18, 'ffffffff'],
            ]
          : [
              [0, 'ffffffff'],
              [12, 'ffffff00'],
            ],
      },
    },
    bones: {
      lamp: {
        turn: [
          [0, 0, 'smooth'],
          [8, 4, 'smooth'],
          [18, -3, 'smooth'],
          [28, 0],
        ],
      },
    },
  });
  const ground =
    scene('terrarium') +
    oval(474, 496, 210, 50, '#d9b06a') +
    oval(474, 490, 184, 38, '#c79a52') +
    place(props.straws(390, 'turtle nest', 46), { at: [474, 500] });
  return {
    size: [1024, 575],
    origin: [512, 287.5],
    canvas: [-188, -263, 1400, 1101],
    bones,
    parts: [
      { slot: 'ground', bone: 'root', svg: ground, detail: 0.7 },
      { slot: 'lamp', bone: 'lamp', svg: place(lamp_off, { at: [688, 191] }) },
      ...late[1],
      ...late[0],
      { slot: 'shine', bone: 'lamp', svg: place(shine, { at: [688, 191] }), at_rest: false },
    ],
    animations: { idle: { frames: 60 }, light_on: light(true), light_off: light(false), ...acts },
  };
}

const folder = 'games/tesk_4/turtle/';
export default [
  feeding_game,
  furnishing_game,
  washing_game,
  skeleton(`${folder}mini4/turtle_eggs.json`, nursery(), { density: 1.5 }),
  picture(`${folder}mini4/item_egg.png`, { size: [100, 120], art: place(egg, { at: [50, 114] }) }),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('beach sun clouds palms'),
    figure: turtle(),
    head: 60,
    reach: 82,
    scale: 1.7,
    treat: icon('leafy-green', { at: [0, -34], size: 80 }),
    moves: {
      come: crawlers.plod({ frames: 40 }),
      greet: crawlers.idle({ face: { mouth: 'laugh' } }),
      wait: crawlers.idle(),
      eat: crawlers.nibble({ low: 8 }),
      joy: crawlers.joy(),
    },
  }),
];
