// The colouring book: 39 pages, and what the gallery and the presents show of them.
import { cow_on_the_meadow, dog, hen } from './farm.js';
import { page } from './page.js';

export const stories = [cow_on_the_meadow, hen, dog];

export default stories.flatMap(page);
