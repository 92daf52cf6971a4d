// The sled race in the snow.
import { snow_animals } from './animals.js';

export default [snow_animals];
