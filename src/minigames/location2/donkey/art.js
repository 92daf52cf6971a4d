// The donkey: wishing for food, carrying grapes, giving rides.
import { icon, scene } from '#workshop';
import { animals, film, four_legged, graze, guest_moves } from '#puppets';
import { harvest } from './harvesting.js';
import { fair_rides } from './riding.js';
import { wished_food } from './wishing.js';

export default [
  ...wished_food,
  ...harvest,
  ...fair_rides,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('yard sun clouds barn_house hay fence'),
    figure: four_legged(animals.donkey),
    head: 154,
    reach: 75,
    scale: 1.4,
    treat: icon('carrot', { at: [-8, -46], size: 92, turn: -15 }),
    moves: { ...guest_moves, eat: graze() },
  }),
];
