// The donkey: wishing for food, carrying grapes, giving rides.
import { apple_film } from './film.js';
import { harvest } from './harvesting.js';
import { fair_rides } from './riding.js';
import { wished_food } from './wishing.js';

export default [...wished_food, ...harvest, ...fair_rides, apple_film];
