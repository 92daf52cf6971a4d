// The animals of the menus: in their houses, before them, and on the way through the yard.
import { oval, picture, shape, skeleton } from '#workshop';
import { animals, animate, four_legged, home, home_colors, idle, placed, portrait, puppet, run, still, walk, wave, with_skin } from '#puppets';

const in_house = (name, given) => {
  const figure = four_legged(animals[name], 'upright');
  return home(figure, { head: -figure.bones.look.at[1], crown: animals[name].head.drawing.high, ...given });
};
const colors = { horse: 'orange', cow: 'red', pig: 'pink', dog: 'blue', sheep: 'green', ox: 'red', donkey: 'blue', cat: 'violet', lama: 'orange', goat: 'green', rabbit: 'pink' };
const house = (name, at) => in_house(name, { colors: home_colors[colors[name]], at });

/// Where each stands in its screen, from the room's middle.
const houses = [
  ['sprites/menu/houses_sheep', 'sheep', [-178, -90.5]], ['sprites/menu/houses_ox', 'ox', [66, -104.5]], ['sprites/menu/houses_donkey', 'donkey', [277, -54.5]],
  ['sprites/menu/houses_cat', 'cat', [347, 179.5]], ['sprites/menu/tesk3/houses_lama', 'lama', [224, -2.5]], ['sprites/menu/tesk3/houses_koza', 'goat', [-195, -33.5]],
  ['sprites/menu/tesk3/houses_rabbit', 'rabbit', [-397, 79.5]],
  ['sprites/menu/spr_menu_new_g6', 'sheep'], ['sprites/menu/spr_menu_new_g7', 'ox'], ['sprites/menu/spr_menu_new_g8', 'donkey'], ['sprites/menu/spr_menu_new_g11', 'cat'],
  ['sprites/menu/tesk3/menu_houses_koza', 'goat'],
];
const portraits = Object.keys(colors).flatMap(name => [
  picture(`sprites/new_menu_spr/${name}.png`, { size: [150, 140], art: still(house(name), [150, 140], { animation: 'joy', frame: 15, skin: 'animal' }) }),
  picture(`games/daily_rewards/animal_heads/${name}.png`, { size: 140, art: portrait(name, 140) }),
  picture(`games/archive/${name}/animal_icon.png`, { size: 150, art: portrait(name, 150, { mouth: 'laugh' }) }),
]);
const inside = [[1, 'horse'], [2, 'cow'], [4, 'pig'], [5, 'dog']].map(([id, name]) =>
  picture(`menu/img/inside_${id}.png`, { size: 150, art: portrait(name, 150, { lids: 'sad', mouth: 'sad' }) }));

const outside = name => puppet(name, 'front', { scale: .8, motions: { idle: idle() } });
const pacing = { Idle: idle(), Walk: walk({ speed: 1 }), Run: run({ speed: 4 }) };

/// The pig in its pond: only what is above the water, and rings around it.
function bather() {
  const pig = four_legged(animals.pig, 'front'), wet = /^(shadow|front_|hind_)/;
  const ring = (wide, high) => oval(0, -26, wide, high, 'none', { stroke: '#d6f2fd', 'stroke-width': 4, opacity: .9 });
  const figure = { ...pig, rig: { ...pig.rig, legs: {} }, bones: { ...pig.bones, rings: { at: [0, -26] } },
    parts: [...pig.parts.filter(({ slot }) => !wet.test(slot)), { slot: 'water', bone: 'root', svg: shape('M-104 -34 Q-60 -22 -20 -32 T60 -32 T104 -34 Q96 8 0 8 T-104 -34Z', '#5fbfe9') },
      { slot: 'rings', bone: 'rings', svg: ring(112, 20) + ring(88, 13) }] };
  return placed(animate(figure, { Swim2: { frames: 120, pose: (t, rig, frame) => ({ whole: { move: [4 * wave(t), 20 + 3 * wave(t, 2)] }, head: { turn: 5 * wave(t, 1, .2) }, tail: { turn: 16 * wave(t, 3) },
    rings: { scale: [1 + .05 * wave(t, 2), 1 + .1 * wave(t, 2)] }, show: { mouth: 'laugh', ...t > .4 && t < .7 && { lids: 'happy' } } }) } }), { scale: .75, at: [0, 0] });
}

export default [
  ...houses.map(([file, name, at]) => skeleton(`${file}.json`, house(name, at))), portraits, inside,
  skeleton('menu/anim/outside_1.json', with_skin(outside('horse'), 'skin', { grey: .8, light: .45 })),
  skeleton('menu/anim/outside_2.json', outside('cow')),
  skeleton('menu/anim/outside_5.json', with_skin(outside('dog'), 'skin', { grey: .75, light: .1 })),
  skeleton('menu/anim/pig_front.json', puppet('pig', 'front', { scale: .75, motions: pacing })),
  skeleton('menu/anim/pig_back.json', puppet('pig', 'back', { scale: .75, motions: pacing })),
  skeleton('menu/anim/pig_pound.json', bather()),
];
