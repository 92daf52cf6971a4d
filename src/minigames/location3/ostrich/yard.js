// The ostriches' yard: the birds, their troughs, and what the child carries to and fro.
import { backdrop, circle, clip, icon, outline, oval, picture, place, props, scene, skeleton, things } from '#workshop';
import { bird, birds, blend, both_views, hold, looks, pieces, together, wave } from '#puppets';

/// Its beak is in the trough at frame 23, it swallows until 51, and its head is up again from 55.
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
const ostrich = both_views(seen => bird(looks.ostrich, seen), {
  scale: 1.28,
  size: [260, 400],
  feet: [130, 385],
  motions: {
    idle: birds.idle(),
    walk: birds.walk({ speed: 1.4 }),
    eat: feeding,
    egg_drop: { ...birds.lay({ frames: 70, drop: 0.43 }), events: [[30, 'event_drop']] },
    action: { ...birds.shake({ frames: 60 }), events: [[30, 'event_action']] },
  },
});

// --- the troughs ---------------------------------------------------------------------------------------------------
const bucket = props.bucket(118),
  bag = props.open_bag(
    132,
    '#d9b382',
    icon('sheaf-of-rice', { size: 52 }),
    props.heap_in(92, undefined, 40, 'bag of grass'),
  );

/// The vessel pours into it from the left; it fills, and goes down again as an ostrich eats. `vessel` is the picture
/// that the child carried there, `high` its height.
const rim = 82;
/// At both ends, so that one shows past the ostrich that stands before the trough.
const signs = sign =>
  [-92, 92].map(x => circle(x, -44, 29, '#fffbe8') + icon(sign, { size: 46, at: [x, -44] })).join('');
const trough = ({ vessel, high, falls, full, color, sign }) =>
  pieces({
    size: [320, 180],
    canvas: [-130, -170, 500, 370],
    pieces: {
      trough: { svg: place(props.trough(300, color) + signs(sign), { at: [160, 172] }) },
      full: { svg: clip(`M0 -90 H320 V${rim + 5} H0Z`, place(full, { at: [160, rim] })), at: [160, rim + 4] },
      falls: { svg: place(falls, { at: [74, 0] }), at: [74, -40] },
      vessel: { svg: place(vessel, { at: [14, high / 2 - 53] }), at: [14, -45] },
    },
    animations: {
      idle_0: { has: ['trough'] },
      action: {
        frames: 60,
        has: ['trough', 'full', 'vessel'],
        slots: {
          falls: {
            attachment: [
              [0, null],
              [13, 'falls'],
              [48, null],
            ],
          },
        },
        moves: {
          vessel: {
            turn: [
              [0, 0, 'smooth'],
              [14, 80, 'smooth'],
              [46, 92, 'smooth'],
              [60, 0],
            ],
          },
          full: {
            scale: [
              [0, 0.5, 0],
              [16, 0.5, 0, 'out'],
              [50, 1, 1],
              [60, 1, 1],
            ],
          },
        },
      },
      idle_1: { has: ['trough', 'full'] },
      sinks: {
        frames: 76,
        has: ['trough', 'full'],
        moves: {
          full: {
            scale: [
              [0, 1, 1],
              [22, 1, 1],
              [50, 0.96, 0.5],
              [76, 0.8, 0],
            ],
          },
        },
      },
    },
  });
const drinker = trough({
  vessel: bucket,
  high: 170,
  falls: props.stream(-34, rim, 30) + oval(0, rim, 32, 8, '#d9f4ff'),
  full: props.water_in(272),
  color: '#4fa8ee',
  sign: 'droplet',
});
const feeder = trough({
  vessel: bag,
  high: 180,
  falls: props.heap_in(50, undefined, 120, 'falling'),
  full: props.heap_in(264, undefined, 48, 'trough of grass'),
  color: '#f08a3c',
  sign: 'sheaf-of-rice',
});

// --- what the child carries and fills ---------------------------------------------------------------------------------
/// Art that rises `above` the given size leaves the middle where it is.
const standing = (name, [width, high], art, above = 0) =>
  picture(`games/ostrich/mini1/sprites/${name}.png`, {
    size: [width, high + above],
    origin: [width / 2, high / 2 + above],
    art: place(art, { at: [width / 2, high + above - 8] }),
  });

const basket_back = oval(0, -84, 92, 16, '#c58747') + oval(0, -82, 82, 12, '#7a4f2a');
const bag_color = '#b9a5dc',
  bag_back = oval(0, -134, 52, 14, '#8e79b8') + oval(0, -132, 46, 10, '#5d4a84'),
  bag_front = clip(
    'M-80 -141 H-53 Q0 -112 53 -141 H80 V10 H-80Z',
    props.open_bag(132, bag_color, place(props.feather('#ffffff', 66), { turn: -30 })),
  );
const speckles = [
  [-10, -62],
  [12, -76],
  [18, -44],
  [-16, -36],
  [2, -22],
]
  .map(([x, y], n) => oval(x, y, 4 + (n % 3), 4, '#e3cfa4'))
  .join('');

export const yard_game = [
  backdrop(
    'games/ostrich/rm_ostrich_game1.png',
    scene('savanna sun clouds acacias fence baobab@335 ostrich_house@662', { horizon: 196 }),
  ),
  skeleton('games/ostrich/mini1/sprites/ostrich.json', ostrich),
  skeleton('games/ostrich/mini1/sprites/drinker_ostrich.json', drinker),
  skeleton('games/ostrich/mini1/sprites/feeder_ostrich.json', feeder),
  standing('bucket_ostrich', [140, 170], bucket),
  standing('beg_of_grass_ostrich', [150, 180], bag, 40),
  standing('basket_ostrich_backend', [200, 120], basket_back),
  standing('basket_ostrich_front', [200, 120], props.basket_front(186)),
  standing('bag_feathers_ostrich', [150, 180], bag_back),
  standing('bag_feathers_ostrich_front', [150, 180], bag_front),
  standing('egg_3', [86, 109], props.egg('#fbf0d6', 96) + speckles),
  standing('bushes_ostrich', [230, 130], things.bush(210, '#9cb04a')),
  picture('games/ostrich/mini1/sprites/ostrich_stylus.png', {
    size: [96, 56],
    art: outline(place(props.feather('#ffffff', 80), { at: [50, 26] }), 3, '#ffffff'),
  }),
];
