// Pages with animals of the garden, the water and faraway countries.
import { line, rows, shape, things } from '#workshop';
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
import * as land_heroes from './heroes/land.js';
import * as sea_heroes from './heroes/water.js';
import { animal, cloud, floats, hero, hops, item, land, sky, still, sun, sways } from './page.js';
import * as toys from './toys.js';

const front = name => puppet(name, 'front');
const sea = sky('#8fd3ee');
const sand = (left, right) => land(left, right, '#f2d596', 'sand');

export const fishes = {
  cast: [
    sea,
    sand(370, 350),
    item('weed', toys.weed, [120, 300], 150, sways(6, [0, 80])),
    animal('fish', fish(fish_colors.orange), [330, 180], 1.9, crawlers.swim(), crawlers.swim()),
    animal('friend', fish(fish_colors.blue), [640, 230], 1.3, crawlers.swim(), crawlers.swim()),
    item('shell', toys.seashell, [440, 365], 100, hops(20, 40)),
  ],
};
export const whale = {
  cast: [
    sky(),
    sun(110, 80),
    hero('whale', sea_heroes.whale, [370, 300]),
    item('boat', toys.boat, [720, 236], 95, sways(5, [0, 80])),
    land(330, 315, '#5fb4dc', 'water'),
    hero('water_splash', sea_heroes.splash({ start: [30, 72] }), [380, 350], 1.8),
  ],
};
export const octopus = {
  cast: [
    sea,
    sand(370, 350),
    item('weed', toys.weed, [110, 310], 120, sways(6, [0, 80])),
    ...rows([0.1, '#7cc05a'], [0.5, '#ffd24a'], [0.93, '#63b8e8']).map(([phase, color], n) => {
      const { at, goes } = sea_heroes.juggled(phase);
      return { ...item(`ball_${n}`, toys.ball(color), [400 + at[0], 190 + at[1]], 66), goes };
    }),
    hero('octopus', sea_heroes.octopus, [400, 400]),
    item('star', toys.starfish, [660, 350], 90, sways(8)),
  ],
};
export const dolphin = {
  cast: [
    sky(),
    sun(110, 90),
    still('palm', things.palm(280), [720, 300]),
    hero('dolphin', sea_heroes.dolphin, [390, 190], 1.12),
    land(310, 290, '#5fb4dc', 'water'),
    hero('water_splash', sea_heroes.splash({ start: [32], idle: [18] }), [190, 330], 1.2),
    hero('water_wave', sea_heroes.splash({ start: [58], idle: [44] }), [610, 330], 1.2),
    item('ball', toys.ball('#e8584a', '#ffffff'), [400, 350], 90, hops(60, 44)),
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
  cast: [
    sky(),
    cloud(680, 102),
    land(300, 280),
    item('flower', toys.daisy('#ffc531', '#a9744a'), [160, 250], 190, sways(4, [0, 140])),
    animal('bee', bee(), [420, 330], 1.7, crawlers.hover(), crawlers.hover()),
    item('honey', toys.honey_pot, [650, 330], 110, hops(20, 50)),
  ],
};
export const butterfly = {
  cast: [
    sky(),
    sun(710, 80),
    land(310, 290),
    item('tulip', toys.tulip, [160, 280], 160, sways(5, [0, 120])),
    item('mushroom', toys.mushroom, [650, 320], 110, hops(14, 40)),
    hero('butterfly', land_heroes.butterfly, [420, 270]),
  ],
};
export const snail = {
  cast: [
    sky(),
    cloud(140, 102),
    land(310, 330),
    item('mushroom', toys.mushroom, [640, 230], 170, sways(2, [0, 120])),
    hero('snail', land_heroes.snail, [310, 400]),
  ],
};
export const ant_with_strawberry = {
  cast: [
    sky(),
    sun(110, 80),
    land(260, 240),
    item('strawberry', toys.strawberry, [630, 270], 140, sways(7)),
    animal('ant', ant(), [320, 400], 1.9, crawlers.scuttle(), crawlers.idle()),
  ],
};
export const spider_in_the_web = {
  details: ['#ffd166'],
  cast: [
    sky('#cfe6f5'),
    {
      name: 'web',
      svg:
        shape('M415 20 L740 120 L740 310 L415 410 L90 310 L90 120Z', '#eef5fb') +
        line(
          'M-20 60 L850 370 M-20 370 L850 60 M415 -20 V450 M415 90 L600 150 L600 280 L415 340 L230 280 L230 150Z ' +
            'M415 20 L740 120 L740 310 L415 410 L90 310 L90 120Z',
          '#8aa4b8',
          3,
        ),
    },
    land(350, 330),
    animal('spider', spider(), [430, 400], 1.8, crawlers.joy(), crawlers.idle()),
    item('moon', toys.moon, [110, 90], 90, sways(8)),
    item('flower', toys.tulip, [100, 320], 110, sways(7, [0, 80])),
  ],
};
export const snake_and_flower = {
  cast: [
    sky(),
    sun(710, 80),
    land(260, 240),
    still('cactus', things.cactus(220), [130, 330]),
    animal('snake', snake(undefined, 'rising'), [420, 400], 1.9, crawlers.charmed(), crawlers.charmed()),
    item('flower', toys.tulip, [670, 310], 110, sways(8, [0, 80])),
  ],
};
export const chameleon_in_the_green = {
  cast: [
    sky(),
    sun(110, 80),
    land(260, 280),
    still('bush', things.bush(230), [680, 310]),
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
    cloud(640, 92),
    still('peak', things.mountain(360), [660, 290]),
    land(280, 270),
    hero('dinosaur', land_heroes.dinosaur, [470, 405]),
    hero('dinosaur_child', land_heroes.hatchling, [190, 410]),
    hero('egg', land_heroes.hatching_egg, [190, 415]),
  ],
};
export const owl = {
  cast: [
    sky('#9fb4e8'),
    item('moon', toys.moon, [130, 110], 110, sways(8)),
    still('branch', shape('M-30 330 Q400 370 860 320 L860 390 Q400 430 -30 400Z', '#8a6a4a'), [0, 0]),
    hero('owl', land_heroes.owl, [415, 362], 1.15),
    item('star', toys.star, [690, 120], 100, sways(14)),
  ],
};
