// Pages with the animals of the farm.
import { box, circle, clip, line, oval, props, shape, things } from '#workshop';
import { afloat, bird, birds, eat, idle, joy, jump, looks, puppet, wash } from '#puppets';
import { animal, cloud, drives, floats, hops, house, item, land, sky, still, sun, sways } from './page.js';

const front = name => puppet(name, 'front');

const ball =
  circle(0, 0, 60, '#e8584a') + clip('M-60 0 A60 60 0 0 1 60 0 A60 60 0 0 1 -60 0Z', box(-70, -20, 140, 40, '#ffd24a'));
const swimming = look => {
  const figure = afloat(bird(look));
  return { ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'rings') };
};

export const cow = {
  details: ['#eb4e9d', '#7cb342'],
  cast: [
    sky(),
    sun(720, 80),
    land(230, 200),
    still('barn', things.barn_house(230), [170, 250]),
    animal('cow', front('cow'), [470, 400], 1.45, joy(), eat({ frames: 180 })),
    item('flower', 'tulip', [740, 310], 160, sways(8, [0, 50])),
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
    item('ball', 'soccer-ball', [120, 350], 80, hops(90, 30)),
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
    animal('cat', front('cat'), [420, 400], 1.7, joy(), wash({ frames: 180 })),
    item('ball', ball, [120, 340], 120, hops(50, 20), sways(30)),
  ],
};
export const horse = {
  details: ['#dc0d28', '#d9534a', '#ffffff'],
  cast: [
    sky(),
    cloud(120, 102),
    land(220, 240),
    still('mill', things.windmill(270), [700, 290]),
    animal('horse', front('horse'), [400, 410], 1.3, jump({ frames: 60 }), eat({ frames: 180 })),
    item('apple', 'red-apple', [120, 350], 110, hops(30, 50)),
  ],
};
export const sheep = {
  details: ['#d05416', '#94a71a', '#8a5a3c'],
  cast: [
    sky(),
    cloud(660, 112, 190),
    land(240, 200),
    still('fir', things.fir(250), [110, 280]),
    animal('sheep', front('sheep'), [390, 400], 1.55, jump({ frames: 60 }), eat({ frames: 180 })),
    item('flower', 'sunflower', [690, 300], 190, sways(7, [0, 70])),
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
    item('lily', 'cherry-blossom', [120, 350], 100, floats(0, -6)),
  ],
};
export const rabbit = {
  details: ['#2f7c31', '#ed6c31'],
  cast: [
    sky(),
    sun(110, 80),
    land(230, 210),
    still('bush', things.bush(210), [690, 290]),
    animal('rabbit', front('rabbit'), [430, 400], 1.7, jump({ frames: 60 }), eat({ frames: 180 })),
    item('carrot', 'carrot', [150, 320], 190, sways(10)),
  ],
};
export const goat = {
  details: ['#bf0477', '#6b5448'],
  cast: [
    sky(),
    sun(90, 70, 70),
    still('peak', things.mountain(430), [560, 290]),
    land(260, 230),
    animal('goat', front('goat'), [380, 405], 1.5, jump({ frames: 60 }), eat({ frames: 180 })),
    item('flower', 'cherry-blossom', [720, 340], 120, sways(8)),
  ],
};
/// In one piece, for a finger.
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
    still('hay', hay, [670, 330]),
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
  details: ['#2c7e33'],
  cast: [
    sky(),
    cloud(130, 112),
    land(210, 230),
    item('tractor', 'tractor', [580, 240], 300, drives()),
    animal('pig', front('pig'), [240, 405], 1.4, joy(), eat({ frames: 180 })),
  ],
};
export const ox = {
  details: ['#dc0d28'],
  cast: [
    sky(),
    sun(720, 80),
    land(220, 240),
    still('tree', things.tree(280), [120, 290]),
    animal('ox', front('ox'), [440, 405], 1.4, joy(), eat({ frames: 180 })),
    item('corn', 'red-apple', [720, 350], 110, sways(8, [0, 60])),
  ],
};
export const rooster = {
  cast: [
    sky('#ffd9a0'),
    sun(600, 190, 190),
    land(270, 240),
    animal('rooster', bird(looks.rooster), [300, 400], 1.8, birds.call(), birds.idle()),
    item('egg', props.egg('#fffaf0', 90), [620, 360], 90, sways(12, [0, 40])),
  ],
};
export const pigeon = {
  cast: [
    sky(),
    house(670, 340, 260),
    land(320, 310),
    animal('pigeon', bird(looks.pigeon), [280, 400], 1.9, birds.joy(), birds.peck()),
    cloud(140, 102),
  ],
};
