// Pages with the animals of the farm.
import { things } from '#workshop';
import { birds, bird, call, eat, idle, joy, jump, looks, puppet, thing } from '#puppets';
import { land, sky, still, wakes } from './page.js';

const front = name => puppet(name, 'front');

export const cow_on_the_meadow = {
  cast: [
    sky(),
    {
      name: 'sun',
      figure: thing(things.sun(86)),
      at: [720, 80],
      turns: {
        idle: [
          [0, 0],
          [180, 36],
        ],
      },
    },
    land(230, 200),
    still('house', things.barn_house(230), [180, 250]),
    {
      name: 'cow',
      figure: front('cow'),
      at: [450, 395],
      scale: 1.45,
      does: { start: wakes(joy()), idle: eat({ frames: 180 }) },
    },
  ],
};
export const hen = {
  cast: [
    sky(),
    land(250, 230),
    still('tree', things.tree(280), [680, 300]),
    {
      name: 'hen',
      figure: bird(looks.brown_hen),
      at: [360, 390],
      scale: 1.9,
      does: { start: wakes(birds.joy()), idle: birds.peck() },
    },
  ],
};
export const dog = {
  cast: [
    sky(),
    land(230, 250),
    {
      name: 'dog',
      figure: front('dog'),
      at: [420, 390],
      scale: 1.6,
      does: { start: wakes(jump({ frames: 60 })), idle: idle() },
    },
  ],
};
