// The animals of the menus: in their houses, before them, and on the way through the yard.
import { circle, oval, picture, place, shape, skeleton } from '#workshop';
import {
  alive,
  also_as,
  animals,
  animate,
  badge,
  beasts,
  bird,
  birds,
  crawlers,
  four_legged,
  home,
  idle,
  in_coat,
  looks,
  new_coats,
  placed,
  portrait,
  puppet,
  run,
  still,
  stripped,
  walk,
  wave,
  with_skin,
} from '#puppets';

/// Where the sad mark goes, measured from the cloud at the animal's house.
const marks = {
  sheep: [-64, 23],
  ox: [-41, -67],
  donkey: [47, -48],
  bee: [-21, -37],
  duck: [103, -8],
  cat: [3, -9],
  ostrich: [44, -12],
  fish: [63, -23],
  lama: [46, -13],
  pigeon: [36, -11],
  goat: [40, -15],
  rabbit: [40, -16],
  ant: [51, -17],
  chameleon: [54, -12],
  snake: [61, 0],
  spider: [70, -9],
  turtle: [54, -12],
};
const in_house = (name, given) => {
  const usual = four_legged(animals[name], 'upright');
  const figure = new_coats[name] ? also_as(usual, 'skin', in_coat(usual, new_coats[name])) : usual;
  return home(stripped(/^coils$/, figure), {
    head: -figure.bones.look.at[1],
    crown: animals[name].head.drawing.high,
    ...given,
  });
};
/// Colours of the half doors they look over.
const doors = {
  horse: '#e0a060',
  cow: '#e0574c',
  pig: '#d97a9a',
  dog: '#7fb6dc',
  sheep: '#9a7a4c',
  ox: '#e0a060',
  donkey: '#8a93a6',
  cat: '#e58a34',
  lama: '#4fb4a8',
  goat: '#7d8794',
  rabbit: '#e58a34',
};
const house = (name, at) =>
  in_house(name, { kind: name, door: doors[name], mark: marks[name], at, size: at && sizes[name] });

/// Some houses are smaller, where an animals' place is crowded.
const sizes = { ostrich: 0.86, fish: 0.86, goat: 0.9, lama: 0.9, pigeon: 0.9, rabbit: 0.9, ant: 0.84, snake: 0.84 };

/// Where each house stands on its screen, measured from the room's middle.
const houses = [
  ['sprites/menu/houses_sheep', 'sheep', [-178, -90.5]],
  ['sprites/menu/houses_ox', 'ox', [66, -104.5]],
  ['sprites/menu/houses_donkey', 'donkey', [277, -54.5]],
  ['sprites/menu/houses_cat', 'cat', [347, 179.5]],
  ['sprites/menu/tesk3/houses_lama', 'lama', [224, -2.5]],
  ['sprites/menu/tesk3/houses_koza', 'goat', [-195, -33.5]],
  ['sprites/menu/tesk3/houses_rabbit', 'rabbit', [-397, 79.5]],
];

/// The animals that are not four-legged: the colour of their door, and how they show their mood.
const winged = { sad: birds.sad(), joy: birds.joy({ frames: 120, height: 9 }) };
const small = { sad: crawlers.sad(), joy: crawlers.joy({ frames: 120, height: 9 }) };
const beast_doors = {
  bee: ['#c98a52', small],
  duck: ['#7fb6dc', winged],
  ostrich: ['#d59aa8', winged],
  fish: ['#7fb6dc', { sad: crawlers.sad(), joy: crawlers.leap({ high: 14 }) }],
  pigeon: ['#b98fd6', winged],
  ant: ['#b9794a', small],
  chameleon: ['#c98a52', small],
  snake: [
    '#b98fd6',
    {
      sad: crawlers.charmed({ frames: 150, swing: 4, face: { lids: 'sad', mouth: 'sad' } }),
      joy: crawlers.charmed({ frames: 60, swing: 18, face: { lids: 'happy', mouth: 'laugh' } }),
    },
  ],
  spider: ['#d59aa8', small],
  turtle: ['#9a7a4c', small],
  chicken: ['#b9794a', winged],
};
const beast_house = (name, at) => {
  const [figure, crown] = beasts[name];
  const [door, moves] = beast_doors[name];
  return home(stripped(/^coils$/, figure), {
    head: -figure.bones.look.at[1],
    crown,
    moves,
    at,
    kind: name,
    door,
    mark: marks[name],
    size: at && sizes[name],
    water: name === 'fish',
  });
};
/// Any animal's house, as a figure.
export const house_of = (name, at) => (beasts[name] ? beast_house(name, at) : house(name, at));
const beast_houses = [
  ['sprites/menu/houses_bee', 'bee', [-417, 13.5]],
  ['sprites/menu/houses_duck', 'duck', [-232, 127.5]],
  ['sprites/menu/tesk3/houses_ostrich', 'ostrich', [0, -18]],
  ['sprites/menu/tesk3/houses_fish', 'fish', [-63, 152]],
  ['sprites/menu/tesk3/houses_pigeon', 'pigeon', [398, 137.5]],
  ['sprites/menu/tesk_4/ant', 'ant', [126, -100.5]],
  ['sprites/menu/tesk_4/chameleon', 'chameleon', [-334, 12.5]],
  ['sprites/menu/tesk_4/snake', 'snake', [133, 65.5]],
  ['sprites/menu/tesk_4/spider', 'spider', [-103, 12.5]],
  ['sprites/menu/tesk_4/turtle', 'turtle', [341, 137.5]],
];
/// How wide the houses are on the main menu where there is little room.
const widths = {
  turtle: 104,
  snake: 106,
  fish: 112,
  bee: 118,
  spider: 98,
  chameleon: 120,
  cow: 122,
  chicken: 122,
  donkey: 122,
  ant: 126,
  duck: 126,
  sheep: 128,
  cat: 130,
  pig: 132,
  goat: 132,
  pigeon: 130,
  horse: 128,
  ox: 134,
  dog: 140,
  ostrich: 142,
  rabbit: 146,
  lama: 150,
};
const on_main_menu = (name, figure, skin = 'animal') => {
  const size = [widths[name], Math.round(widths[name] * 0.93)];
  const drawn = size.map(length => length * 0.9); // leaves air between the houses
  return picture(`sprites/new_menu_spr/${name}${skin === 'skin' ? '_skin' : ''}.png`, {
    size,
    art: place(still(figure, drawn, { animation: 'joy', frame: 15, skin }), { at: [size[0] * 0.05, size[1] * 0.1] }),
  });
};

/// Round, since a round picture is put together from quarters.
const medal = (head, at = [50, 50]) =>
  circle(200, 200, 192, '#fff1cf', { stroke: '#ffffff', 'stroke-width': 14 }) + place(head, { at });
/// The pictures on the cards of presents.
const on_cards = (name, art) => [
  picture(`games/daily_rewards/gift/previews/animals/${name}.png`, { size: 240, art: art({}) }),
  picture(`games/daily_rewards/gift/previews/facts/${name}.png`, { size: 240, art: art({ mouth: 'laugh' }) }),
];
const portraits = Object.keys(doors).flatMap(name => [
  ...on_cards(name, mood => portrait(name, 240, mood)),
  on_main_menu(name, house(name)),
  picture(`games/daily_rewards/animal_heads/${name}.png`, { size: 140, art: portrait(name, 140) }),
  picture(`games/daily_rewards/gift/previews/pr_animals/${name}.png`, {
    size: 400,
    art: medal(portrait(name, 330), [35, 12]),
  }),
  picture(`games/archive/${name}/animal_icon.png`, { size: 150, art: badge(name, { at: [75, 75], size: 144 }) }),
]);
const beast_portraits = Object.keys(beasts).flatMap(name => [
  ...on_cards(name, mood => portrait(name, 240, mood)),
  on_main_menu(name, beast_house(name)),
  picture(`games/daily_rewards/animal_heads/${name}.png`, { size: 140, art: portrait(name, 140) }),
  picture(`games/daily_rewards/gift/previews/pr_animals/${name}.png`, {
    size: 400,
    art: medal(portrait(name, 300)),
  }),
  picture(`games/archive/${name}/animal_icon.png`, { size: 150, art: badge(name, { at: [75, 75], size: 144 }) }),
]);
/// Heads rest on the picture's lower edge; the dog's would sit too low.
const in_middle = (name, head) => place(head, { at: [0, name === 'dog' ? -20 : 0] });
/// The new looks.
const in_new_looks = [
  ['horse', size => portrait('horse', size, { mouth: 'laugh' }, new_coats.horse), size => portrait('horse', size)],
  ['dog', size => portrait('dog', size, { mouth: 'laugh' }, new_coats.dog), size => portrait('dog', size)],
  ['duck', size => portrait('duck', size, {}, 'skin'), size => portrait('duck', size)],
].flatMap(([name, head, usual]) => [
  on_main_menu(name, house_of(name), 'skin'),
  picture(`games/daily_rewards/skins_panel/skin_head_${name}_default.png`, {
    size: 128,
    art: in_middle(name, usual(128)),
  }),
  picture(`games/daily_rewards/skins_panel/skin_head_${name}_0.png`, { size: 128, art: in_middle(name, head(128)) }),
  picture(`games/daily_rewards/gift/previews/skins/skin_${name}_0.png`, { size: 240, art: head(240) }),
  picture(`games/daily_rewards/gift/previews/skins/skin_${name}_0_puzzle.png`, {
    size: 400,
    art: medal(head(330), [35, 12]),
  }),
]);
/// These animals stand in front of their stables; the game's own places don't show that.
const outside = (name, at) => ({
  ...placed(puppet(name, 'front', { motions: { idle: idle() } }), { at, scale: 0.6 }),
  origin: [0, 0],
});
const pacing = { Idle: idle(), Walk: walk({ speed: 1 }), Run: run({ speed: 4 }) };

/// The pig in its pond: only what is above the water, with rings around it.
function bather() {
  const pig = four_legged(animals.pig, 'front');
  const wet = /^(shadow|front_|hind_)/;
  const ring = (wide, high) => oval(0, -26, wide, high, 'none', { stroke: '#d6f2fd', 'stroke-width': 4, opacity: 0.9 });
  const figure = {
    ...pig,
    rig: { ...pig.rig, legs: {} },
    bones: { ...pig.bones, rings: { at: [0, -26] } },
    parts: [
      ...pig.parts.filter(({ slot }) => !wet.test(slot)),
      {
        slot: 'water',
        bone: 'root',
        svg: shape('M-104 -34 Q-60 -22 -20 -32 T60 -32 T104 -34 Q96 8 0 8 T-104 -34Z', '#5fbfe9'),
      },
      { slot: 'rings', bone: 'rings', svg: ring(112, 20) + ring(88, 13) },
    ],
  };
  return placed(
    animate(figure, {
      Swim2: {
        frames: 120,
        pose: (t, rig, frame) => ({
          whole: { move: [4 * wave(t), 20 + 3 * wave(t, 2)] },
          head: { turn: 5 * wave(t, 1, 0.2) },
          tail: { turn: 16 * wave(t, 3) },
          rings: { scale: [1 + 0.05 * wave(t, 2), 1 + 0.1 * wave(t, 2)] },
          show: { mouth: 'laugh', ...(t > 0.4 && t < 0.7 && { lids: 'happy' }) },
        }),
      },
    }),
    { scale: 0.75, at: [0, 0] },
  );
}

const pecking = { Idle: birds.idle(), Walk: birds.walk({ speed: 1 }), Eat: birds.peck() };
const poultry = [
  ['c', 'rooster'],
  [1, 'white_hen'],
  [2, 'grey_hen'],
].flatMap(([k, look]) =>
  [
    ['f', 'front'],
    ['b', 'back'],
  ].map(([side, seen]) =>
    skeleton(`menu/anim/chicken_${k}${side}.json`, alive(bird(looks[look], seen), { scale: 0.62, motions: pecking })),
  ),
);

export default [
  ...beast_houses.map(([file, name, at]) => skeleton(`${file}.json`, beast_house(name, at))),
  poultry,
  skeleton(
    'menu/anim/chicken_0.json',
    alive(bird(looks.brown_hen), { motions: { Idle: birds.idle(), Shoot: birds.call({ frames: 60 }) } }),
  ),
  ...houses.map(([file, name, at]) => skeleton(`${file}.json`, house(name, at))),
  portraits,
  beast_portraits,
  in_new_looks,
  skeleton('menu/anim/outside_1.json', with_skin(outside('horse', [-62, 92]), 'skin', new_coats.horse)),
  skeleton('menu/anim/outside_2.json', outside('cow', [34, 104])),
  skeleton('menu/anim/outside_5.json', with_skin(outside('dog', [26, 10]), 'skin', new_coats.dog)),
  skeleton('menu/anim/pig_front.json', puppet('pig', 'front', { scale: 0.75, motions: pacing })),
  skeleton('menu/anim/pig_back.json', puppet('pig', 'back', { scale: 0.75, motions: pacing })),
  skeleton('menu/anim/pig_pound.json', bather()),
];
