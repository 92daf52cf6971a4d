// The sled race in the snow.
import { snow_animals } from './animals.js';
import cartoon from './cartoon.js';
import land from './land.js';
import team from './team.js';

export default [...land, ...cartoon, ...team, snow_animals];
