// Pages with the animals of the farm.
import { box, line, oval, shape, things } from '#workshop';
import { bird, birds, eat, idle, joy, jump, looks, puppet, wash } from '#puppets';
import {
  animal,
  cloud,
  drives,
  floats,
  hero,
  hops,
  house,
  item,
  land,
  sky,
  still,
  sun,
  sways,
  swimming,
  turning,
} from './page.js';
import { tractor } from './heroes/machines.js';
import * as toys from './toys.js';

const front = name => puppet(name, 'front');

export const cow = {
  cast: [
    sky(),
    sun(720, 80),
    land(230, 200),
    still('barn', things.barn_house(230), [170, 250]),
    animal('cow', front('cow'), [470, 400], 1.45, joy(), eat({ frames: 180 })),
    item('flower', toys.tulip, [680, 300], 100, sways(8, [0, 70])),
  ],
};
export const hen = {
  cast: [
    sky(),
    sun(100, 80),
    land(250, 230),
    still('tree', things.tree(280), [700, 290]),
    animal('hen', bird(looks.brown_hen), [330, 400], 1.8, birds.joy(), birds.peck()),
    animal('chick', bird(looks.chick), [570, 400], 1.2, birds.joy(), birds.peck()),
  ],
};
export const dog = {
  cast: [
    sky(),
    cloud(130, 112),
    land(230, 250),
    house(660, 310, 210),
    animal('dog', front('dog'), [380, 400], 1.6, jump({ frames: 60 }), idle()),
    item('ball', toys.ball('#e8584a', '#ffffff'), [120, 350], 96, hops(90, 30)),
  ],
};
export const cat = {
  details: ['#fff6e0', '#fff6e8'],
  cast: [
    sky('#ffe3b8'),
    land(300, 300, '#d99a66', 'floor'),
    still(
      'window',
      box(-80, -90, 160, 180, '#fff6e0') +
        box(-64, -74, 128, 148, '#8fd3ee') +
        line('M0 -74 V74 M-64 0 H64', '#3a2a24', 4),
      [690, 140],
    ),
    animal('cat', front('cat'), [420, 400], 1.85, joy(), wash({ frames: 180 })),
    item('ball', toys.ball('#e8584a', '#ffd24a'), [120, 340], 120, hops(50, 20), sways(30)),
  ],
};
export const horse = {
  cast: [
    sky(),
    cloud(120, 102),
    land(220, 240),
    still('mill', toys.mill, [690, 290]),
    item('sails', toys.sails, [690, 130], 105, turning(90)),
    animal('horse', front('horse'), [400, 410], 1.3, jump({ frames: 60 }), eat({ frames: 180 })),
    item('apple', toys.apple, [120, 350], 100, hops(30, 50)),
  ],
};
export const sheep = {
  details: ['#8a5a3c'],
  cast: [
    sky(),
    cloud(660, 112, 190),
    land(240, 200),
    still('fir', things.fir(250), [110, 280]),
    animal('sheep', front('sheep'), [390, 400], 1.55, jump({ frames: 60 }), eat({ frames: 180 })),
    item('flower', toys.daisy('#ffc531', '#a9744a'), [670, 290], 110, sways(7, [0, 80])),
  ],
};
export const duck = {
  cast: [
    sky(),
    sun(710, 80),
    land(190, 210),
    { name: 'pond', svg: oval(430, 360, 390, 120, '#7cc9ea') },
    animal('duck', swimming(looks.duck), [360, 390], 1.8, birds.swim(), birds.swim()),
    animal('duckling', swimming(looks.chick), [620, 380], 1.1, birds.swim(), birds.swim()),
    item('lily', toys.blossom, [130, 350], 90, floats(0, -6)),
  ],
};
export const rabbit = {
  cast: [
    sky(),
    sun(110, 80),
    land(230, 210),
    still('bush', things.bush(210), [690, 290]),
    animal('rabbit', front('rabbit'), [430, 400], 1.7, jump({ frames: 60 }), eat({ frames: 180 })),
    item('carrot', toys.carrot, [150, 320], 130, sways(10)),
  ],
};
export const goat = {
  details: ['#6b5448'],
  cast: [
    sky(),
    sun(90, 70, 70),
    still('peak', things.mountain(430), [560, 290]),
    land(260, 230),
    animal('goat', front('goat'), [380, 405], 1.5, jump({ frames: 60 }), eat({ frames: 180 })),
    item('flower', toys.daisy('#ff9ec2'), [655, 310], 100, sways(8, [0, 80])),
  ],
};
/// A single piece, so that it is large enough for a finger.
const hay =
  shape('M-130 0 Q-108 -78 -56 -114 Q0 -152 56 -116 Q110 -76 130 0Z', '#f0c75e') +
  line(
    'M-84 -30 l18 -26 M-40 -76 l10 -24 M-18 -24 l22 -22 M30 -84 l16 16 M62 -34 l20 18 M6 -120 l-14 -8',
    '#c99a3c',
    3,
  );
export const donkey = {
  cast: [
    sky(),
    cloud(130, 102),
    land(240, 230),
    still('hay', hay, [640, 300]),
    animal('donkey', front('donkey'), [370, 405], 1.4, joy(), eat({ frames: 180 })),
  ],
};
export const pig_in_the_mud = {
  cast: [
    sky(),
    sun(710, 80),
    land(220, 210),
    still('fence', things.barn_house(200), [150, 250]),
    { name: 'mud', svg: oval(440, 370, 300, 48, '#9a6a43') },
    animal('pig', front('pig'), [440, 385], 1.6, jump({ frames: 60 }), idle()),
  ],
};
export const pig_and_tractor = {
  cast: [
    sky(),
    cloud(130, 112),
    land(210, 230),
    { ...hero('tractor', tractor, [570, 345]), ...drives() },
    animal('pig', front('pig'), [240, 405], 1.4, joy(), eat({ frames: 180 })),
  ],
};
export const ox = {
  cast: [
    sky(),
    sun(720, 80),
    land(220, 240),
    still('tree', things.tree(280), [120, 290]),
    animal('ox', front('ox'), [440, 405], 1.4, joy(), eat({ frames: 180 })),
    item('apple', toys.apple, [680, 360], 100, sways(8, [0, 50])),
  ],
};
export const rooster = {
  cast: [
    sky('#ffd9a0'),
    sun(600, 190, 190),
    land(270, 240),
    animal('rooster', bird(looks.rooster), [300, 400], 1.8, birds.call(), birds.idle()),
    item('egg', toys.egg, [600, 355], 90, sways(12, [0, 45])),
  ],
};
export const pigeon = {
  cast: [
    sky(),
    cloud(420, 92),
    house(670, 340, 260),
    land(320, 310),
    animal('pigeon', bird(looks.pigeon), [280, 400], 1.9, birds.joy(), birds.peck()),
  ],
};
