// Feeding the turtle: she walks about her terrarium, and four foods lie on plates in the strip.
import { backdrop, darker, icon, lighter, oval, picture, place, scene, skeleton } from '#workshop';
import { also, carrying, crawlers, hold } from '#puppets';
import { cave, fern, turtle_views } from './terrarium.js';

const foods = [
  size => icon('leafy-green', { size }),
  size => icon('strawberry', { size: size * 0.92 }),
  size => icon('cucumber', { size }),
  size => icon('carrot', { size, turn: 40 }),
];
const plates = ['#bfe3f7', '#ffe3a3', '#f7c9d6', '#d6efb8'];
const plate = color =>
  oval(0, 4, 48, 46, '#000000', { opacity: 0.18 }) +
  oval(0, 0, 48, 46, lighter(color, 0.35), { stroke: darker(color, 0.2), 'stroke-width': 3 }) +
  oval(0, 0, 39, 34, color);

const in_the_mouth = carrying(Object.fromEntries(foods.map((food, n) => [`skin_${n}`, food(42)])));
/// Its chin stays clear of the shell, which leaves the food in sight.
const eats = also(crawlers.nibble({ frames: 100, low: 8 }), (t, { ahead }) => {
  const down = hold(t, 0.05, 0.2, 0.74, 0.9);
  return { head: { move: [ahead * 12 * down, -4 * down], turn: -ahead * 26 * down } };
});
const eater = turtle_views({
  dress: figure => (figure.rig.ahead < 0 ? in_the_mouth(figure) : figure),
  motions: {
    idle: crawlers.idle(),
    walk: crawlers.plod({ frames: 50 }),
    eat: eats,
  },
});

const standing = (file, [width, height], art) =>
  picture(file, {
    size: [width, height],
    origin: [width / 2, height - 14],
    art: place(art, { at: [width / 2, height - 14] }),
  });

const folder = 'games/tesk_4/turtle/mini1/sprites/';
export const feeding_game = [
  backdrop(
    'games/tesk_4/turtle/rm_turtle_game1.png',
    scene('beach sun@640 clouds palms sailboats@528', { land: 'jungle', horizon: 168 }),
  ),
  skeleton(`${folder}turtle_fon_terrarium_korm_01.json`, eater),
  foods.map((food, n) => [
    picture(`${folder}item_${n}.png`, { size: 92, art: place(food(78), { at: [46, 46] }) }),
    picture(`${folder}item_${n}_bg.png`, { size: [110, 110], art: place(plate(plates[n]), { at: [55, 53] }) }),
  ]),
  standing(`${folder}turtle_house_left.png`, [250, 160], cave(220, '#b9ab92')),
  standing(`${folder}turtle_house_right.png`, [230, 150], cave(190, '#c7b59a')),
  standing(`${folder}kust_0.png`, [340, 190], fern(104)),
];
