// The four lands where the animals live. Each has its own light, grass, trees and flowers in every picture that shows
// it, so a child knows where it is before it knows what to do.
import { oval, place, recolor, shape } from './shapes.js';
import { fronts } from './house_fronts.js';
import * as things from './scenery.js';

/// light   a tint for the sky, strongest near the horizon
/// grass   a tint for everything green
/// fields  colours of what is grown on its slopes
/// tree    one of its trees, standing at 0, 0
/// cloth   colour of rugs and curtains in its houses
/// wood    the walls of its barns
/// leaf    the plants close to the viewer: how wide a leaf is for its length, and how many there are
/// bloom   a flower that grows between them
/// near    what may frame its pictures in the corners, see foreground.js
/// petals  of its shrubs
export const lands = {
  farm: {
    animals: 'horse cow pig chicken dog',
    light: '#f4fbe6',
    grass: '#86cc48',
    fields: ['#f0d67a', '#b5d95c', '#d8b878'],
    cloth: '#f2917f',
    wood: '#c98f5c',
    tree: next => things.fruit_tree(180 + 30 * next(), next() > 0.5 ? '#6fb83f' : '#5fae4a', '#f26a55'),
    leaf: { color: '#53a443', wide: 0.34, count: 6 },
    bloom: size => things.flower(size, '#ffffff'),
    near: 'leaves sunflowers stump blossoms',
    petals: ['#ffffff', '#ffe9a0'],
  },
  lake: {
    animals: 'bee sheep ox donkey duck cat',
    light: '#fff4c8',
    grass: '#aad63e',
    fields: ['#f3dc6e', '#cfe36a', '#f0a89a'],
    cloth: '#78b9c9',
    wood: '#d3a066',
    tree: next => things.poplar(220 + 50 * next(), next() > 0.5 ? '#9fd648' : '#84c94a'),
    leaf: { color: '#5fa03e', wide: 0.11, count: 9 },
    bloom: size => things.poppy(size),
    near: 'grasses reeds stones blossoms',
    petals: ['#f76a52', '#ff9a7c'],
  },
  hills: {
    animals: 'rabbit goat ostrich lama pigeon fish',
    light: '#f6e8fb',
    grass: '#72d070',
    fields: ['#c7b1ea', '#a8dc8a', '#b79ae2'],
    cloth: '#a996dc',
    wood: '#bd9c80',
    tree: next => things.tree(170 + 40 * next(), next() > 0.4 ? '#f6a9c0' : '#f9c3cf', '#8f6a5c'),
    leaf: { color: '#4fa35a', wide: 0.18, count: 8 },
    bloom: size => things.lavender(size),
    near: 'ferns blossoms stones stump',
    petals: ['#b79bea', '#d3c0f6'],
  },
  jungle: {
    animals: 'ant chameleon snake spider turtle',
    light: '#fbfbd6',
    grass: '#5fbe52',
    fields: ['#8fd86a', '#6cc05a'],
    cloth: '#f6c47c',
    wood: '#c98f5c',
    tree: next => things.palm(230 + 50 * next()),
    leaf: { color: '#3f9f58', wide: 0.46, count: 6 },
    bloom: size => things.flower(size * 1.2, '#ff8fb0', '#ffd34d'),
    near: 'monstera ferns leaves blossoms',
    petals: ['#ff8fb0', '#ffb9cd'],
  },
};
/// What leads to a house, if not a path of earth.
const ways = {
  duck: 'brook',
  fish: 'brook',
  sheep: 'stones',
  rabbit: 'stones',
  lama: 'stones',
  turtle: 'stones',
  chameleon: 'planks',
  spider: 'planks',
  dog: 'stones',
};
/// The names of houses in scenes, cow_house, bee_house and so on, with their animals.
export const houses = Object.fromEntries(
  Object.values(lands).flatMap(land =>
    land.animals.split(' ').map(animal => [`${animal}_house`, { animal, land, way: ways[animal] }]),
  ),
);

/// An animal's house seen from far away, in the haze.
export const far_house = animal =>
  place(
    oval(0, 2, 120, 13, '#f4dfa6') +
      recolor(shape('M-46 0 V-62 A46 46 0 0 1 46 -62 V0Z', '#7a5a48') + fronts[animal](), { light: 0.14 }),
    { scale: 0.54 },
  );
