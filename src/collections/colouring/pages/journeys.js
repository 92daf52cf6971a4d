// Pages with things to travel in and things to celebrate.
import { circle, line, things } from '#workshop';
import { birds, idle, joy, jump, looks, puppet } from '#puppets';
import * as machines from './heroes/machines.js';
import { cake } from './heroes/feast.js';
import { snowman as snowman_hero } from './heroes/land.js';
import {
  animal,
  cloud,
  drives,
  flies,
  floats,
  hero,
  hops,
  item,
  land,
  sky,
  still,
  sun,
  sways,
  swimming,
} from './page.js';
import * as toys from './toys.js';

const road = land(320, 320, '#c9c4bd', 'road');

const planet = circle(0, 0, 72, '#f0a070') + line('M-60 -18 C-130 20 -90 40 0 22 C90 4 140 -36 58 -40', '#7fd8c0', 26);

export const car = {
  cast: [
    sky(),
    sun(110, 80),
    still('tree', things.tree(280), [700, 320]),
    land(290),
    road,
    { ...hero('car', machines.car, [380, 395]), ...drives() },
  ],
};
export const locomotive = {
  cast: [
    sky(),
    cloud(150, 112),
    land(270, 250),
    road,
    { ...hero('train', machines.locomotive, [420, 385], 1.1), ...drives() },
  ],
};
export const sailboat = {
  cast: [
    sky(),
    sun(120, 90),
    cloud(690, 112),
    {
      ...item('boat', toys.boat, [350, 200], 190, sways(5, [0, 150])),
      goes: { start: drives().goes.start, idle: floats(0, 10).goes.idle },
    },
    land(325, 310, '#5fb4dc', 'water'),
    animal('duck', swimming(looks.duck), [620, 395], 1.3, birds.swim(), birds.swim()),
  ],
};
export const rocket = {
  cast: [
    sky('#8f9fe0'),
    item('moon', toys.moon, [130, 110], 110, sways(6)),
    item('planet', planet, [630, 320], 100, sways(12)),
    { ...hero('rocket', machines.rocket, [370, 350]), ...flies },
  ],
};
export const snowman = {
  details: ['#8a5a3c'],
  cast: [
    sky('#c9e3f5'),
    still('fir', things.fir(290), [150, 330]),
    land(290, 280, '#eef7fd', 'snow'),
    hero('snowman', snowman_hero, [400, 412]),
    item('gift', toys.gift(), [650, 340], 110, hops(30, 30)),
  ],
};
export const reindeer = {
  details: ['#8a5a3c'],
  cast: [
    sky('#c9e3f5'),
    still('fir', things.fir(290), [700, 320]),
    land(270, 280, '#eef7fd', 'snow'),
    animal('reindeer', puppet('reindeer', 'front'), [380, 405], 1.35, jump({ frames: 60 }), idle()),
    item('gift', toys.gift(), [120, 345], 110, hops(30, 40)),
  ],
};
export const birthday = {
  cast: [
    sky('#ffe0ec'),
    item('one', toys.balloon('#e8584a'), [110, 120], 130, floats(0, -24)),
    item('two', toys.balloon('#7cc05a'), [720, 120], 130, floats(0, -34)),
    land(330, 330, '#e0a872', 'table'),
    hero('cake', cake, [400, 375], 1.1),
    item('gift', toys.gift('#ffd24a', '#8f7be0'), [640, 345], 95, hops(30, 50)),
  ],
};
export const castle = {
  cast: [
    sky(),
    cloud(560, 90, 120),
    land(290, 300),
    hero('castle', machines.castle, [310, 380]),
    sun(720, 80),
    animal('dog', puppet('dog', 'front'), [660, 410], 1.2, jump({ frames: 60 }), idle()),
  ],
};
