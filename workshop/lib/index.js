// Everything a recipe needs: import { picture, icon, … } from '#workshop'.
export * from './recipes.js';
export * from './shapes.js';
export { lands } from './lands.js';
export { landmarks } from './landmarks.js';
export { marks } from './ground.js';
export * from './icons.js';
export * from './scenes.js';
export * as things from './scenery.js';
export * from './ui.js';
export * as props from './props.js';
export * from './line-art.js';
