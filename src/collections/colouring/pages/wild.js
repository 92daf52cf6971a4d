// Pages with animals of the garden, the water and far countries.
import { line, shape, things } from '#workshop';
import {
  ant,
  bee,
  bird,
  birds,
  chameleon,
  crawlers,
  eat,
  fish,
  fish_colors,
  idle,
  joy,
  jump,
  looks,
  puppet,
  snake,
  spider,
  turtle,
} from '#puppets';
import { animal, cloud, floats, hops, item, land, sky, still, sun, sways } from './page.js';

const front = name => puppet(name, 'front');
const sea = sky('#8fd3ee');
const sand = (left, right) => land(left, right, '#f2d596', 'sand');

export const fishes = {
  details: ['#ffcbac'],
  cast: [
    sea,
    sand(370, 350),
    item('weed', 'herb', [120, 290], 190, sways(6, [0, 80])),
    animal('fish', fish(fish_colors.orange), [330, 180], 1.9, crawlers.swim(), crawlers.swim()),
    animal('friend', fish(fish_colors.blue), [640, 270], 1.3, crawlers.swim(), crawlers.swim()),
    item('shell', 'spiral-shell', [420, 365], 110, hops(20, 40)),
  ],
};
export const whale = {
  cast: [
    sky(),
    sun(110, 80),
    land(260, 250, '#5fb4dc', 'water'),
    item('whale', 'spouting-whale', [440, 210], 330, floats(0, -16)),
    item('boat', 'sailboat', [710, 160], 200, sways(5, [0, 80])),
  ],
};
export const octopus = {
  details: ['#a92813', '#ffa8a8', '#ffcbac', '#fa1c1f'],
  cast: [
    sea,
    sand(340, 370),
    item('octopus', 'octopus', [300, 200], 290, sways(6)),
    item('crab', 'crab', [640, 310], 230, floats(60, 0)),
    item('shell', 'spiral-shell', [110, 365], 110),
  ],
};
export const dolphin = {
  cast: [
    sky(),
    sun(110, 90),
    still('palm', things.palm(280), [720, 300]),
    land(290, 270, '#5fb4dc', 'water'),
    item('dolphin', 'dolphin', [400, 220], 300, sways(10), floats(0, -24)),
  ],
};
export const turtle_at_the_sea = {
  cast: [
    sky(),
    sun(110, 80),
    land(210, 200, '#6fc0e0', 'water'),
    sand(290, 260),
    still('palm', things.palm(280), [710, 310]),
    animal('turtle', turtle(), [380, 400], 1.8, crawlers.plod(), crawlers.idle()),
  ],
};
export const bees = {
  details: ['#d05416'],
  cast: [
    sky(),
    cloud(680, 102),
    land(300, 280),
    item('flower', 'sunflower', [180, 250], 300, sways(4, [0, 140])),
    animal('bee', bee(), [530, 330], 1.7, crawlers.hover(), crawlers.hover()),
    item('honey', 'honey-pot', [725, 330], 170, hops(20, 50)),
  ],
};
export const butterfly = {
  details: ['#eb4e9d'],
  cast: [
    sky(),
    sun(710, 80),
    land(310, 290),
    item('tulip', 'tulip', [160, 270], 260, sways(5, [0, 120])),
    item('butterfly', 'butterfly', [450, 180], 260, sways(8), floats(30, -30)),
    item('mushroom', 'mushroom', [690, 320], 150, hops(14, 40)),
  ],
};
export const snail = {
  cast: [
    sky(),
    cloud(130, 112),
    land(280, 300),
    item('mushroom', 'mushroom', [630, 230], 300, sways(2, [0, 140])),
    item('snail', 'snail', [290, 310], 210, floats(-50, 0)),
  ],
};
export const ant_with_strawberry = {
  details: ['#759937'],
  cast: [
    sky(),
    sun(110, 80),
    land(260, 240),
    item('strawberry', 'strawberry', [650, 260], 230, sways(7)),
    animal('ant', ant(), [320, 400], 1.9, crawlers.scuttle(), crawlers.idle()),
  ],
};
export const spider_in_the_web = {
  details: ['#eb4e9d', '#7cb342', '#ffd166'],
  cast: [
    sky('#cfe6f5'),
    {
      name: 'web',
      svg: line(
        'M-20 60 L850 370 M-20 370 L850 60 M415 -20 V450 M415 90 L600 150 L600 280 L415 340 L230 280 L230 150Z ' +
          'M415 20 L740 120 L740 310 L415 410 L90 310 L90 120Z',
        '#8aa4b8',
        3,
      ),
    },
    land(350, 330),
    animal('spider', spider(), [430, 400], 1.8, crawlers.joy(), crawlers.idle()),
    item('moon', 'crescent-moon', [110, 90], 110, sways(8)),
    item('flower', 'tulip', [100, 330], 170, sways(7, [0, 80])),
  ],
};
export const snake_and_flower = {
  details: ['#eb4e9d', '#7cb342'],
  cast: [
    sky(),
    sun(710, 80),
    land(260, 240),
    still('cactus', things.cactus(220), [130, 330]),
    animal('snake', snake(undefined, 'rising'), [420, 400], 1.9, crawlers.charmed(), crawlers.charmed()),
    item('flower', 'tulip', [690, 320], 180, sways(8)),
  ],
};
export const chameleon_in_the_green = {
  cast: [
    sky(),
    sun(110, 80),
    land(260, 280),
    still('bush', things.bush(260), [690, 330]),
    animal('chameleon', chameleon(), [380, 400], 1.8, crawlers.joy(), crawlers.idle()),
  ],
};
export const ostrich = {
  cast: [
    sky('#ffe0a8'),
    sun(110, 90, 100),
    land(280, 260, '#e6c46c'),
    still('acacia', things.acacia(290), [670, 320]),
    animal('ostrich', bird(looks.ostrich), [360, 415], 1.35, birds.joy(), birds.idle()),
  ],
};
export const lama = {
  cast: [
    sky(),
    sun(720, 70, 70),
    still('peak', things.mountain(420), [220, 280]),
    land(260, 240, '#dcc070'),
    still('cactus', things.cactus(190), [700, 340]),
    animal('lama', front('lama'), [420, 410], 1.3, jump({ frames: 60 }), eat({ frames: 180 })),
  ],
};
export const dinosaur = {
  cast: [
    sky(),
    cloud(690, 102),
    still('peak', things.mountain(360), [650, 290]),
    land(280, 270),
    item('dinosaur', 'sauropod', [340, 220], 350, sways(3, [0, 160])),
    item('egg', 'egg', [680, 350], 100, sways(12, [0, 45])),
  ],
};
export const owl = {
  details: ['#fffeff'],
  cast: [
    sky('#9fb4e8'),
    item('moon', 'crescent-moon', [130, 100], 140, sways(8)),
    still('branch', shape('M-30 330 Q400 370 860 320 L860 380 Q400 420 -30 390Z', '#a9774a'), [0, 0]),
    item('owl', 'owl', [430, 210], 290, sways(4, [0, 140])),
    item('star', 'star', [690, 110], 100, sways(14)),
  ],
};
