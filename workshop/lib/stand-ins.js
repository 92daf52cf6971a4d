// A friendly picture for every file without a recipe, based on what assets.tsv says about it: an icon of the thing or
// the animal, a scene, or else a card with its name. Skeletons get every animation, bone, slot, skin and attachment in
// the list.
import { icon, icon_names } from './icons.js';
import { scene, scene_words } from './scenes.js';
import * as things from './scenery.js';
import { stand_in_animal } from './stand-in-animals.js';
import { box, circle, mark, oval, place, recolor, rows, text } from './shapes.js';

/// Words that have another name in the icon set or the scenery.
const icons = {
  home: 'house',
  again: 'counterclockwise-arrows-button',
  next: 'right-arrow',
  back: 'left-arrow',
  play: 'play-button',
  rooster: 'rooster',
  hen: 'chicken',
  chicken: 'hatching-chick',
  sheep: 'ewe',
  bee: 'honeybee',
  donkey: 'donkey',
  pigeon: 'dove',
  lama: 'llama',
  chameleon: 'lizard',
  ostrich: 'flamingo',
  fish: 'tropical-fish',
  kitten: 'cat',
  ducklings: 'baby-chick',
  mouse: 'mouse',
  reindeer: 'deer',
  beetle: 'lady-beetle',
  centipede: 'worm',
  larva: 'bug',
  flies: 'fly',
  flytrap: 'tulip',
  child: 'girl',
  corn: 'ear-of-corn',
  beetroot: 'onion',
  beet: 'onion',
  turnip: 'garlic',
  radish: 'garlic',
  cabbage: 'leafy-green',
  lettuce: 'leafy-green',
  bun: 'bagel',
  cauliflower: 'broccoli',
  apple: 'red-apple',
  apples: 'red-apple',
  pear: 'pear',
  carrots: 'carrot',
  vegetable: 'carrot',
  vegetables: 'carrot',
  food: 'green-salad',
  grain: 'sheaf-of-rice',
  seed: 'seedling',
  bread: 'bread',
  crumbs: 'bread',
  milk: 'glass-of-milk',
  glass: 'glass-of-milk',
  honey: 'honey-pot',
  honeycomb: 'honey-pot',
  jug: 'amphora',
  basket: 'basket',
  bucket: 'bucket',
  washtub: 'bathtub',
  trough: 'bathtub',
  bath: 'bathtub',
  bowl: 'bowl-with-spoon',
  barrel: 'oil-drum',
  backpack: 'backpack',
  chair: 'chair',
  bench: 'chair',
  table: 'wood',
  cupboard: 'file-cabinet',
  scissors: 'scissors',
  clippers: 'razor',
  brush: 'paintbrush',
  broom: 'broom',
  soap: 'soap',
  sponge: 'sponge',
  rag: 'roll-of-paper',
  towel: 'roll-of-paper',
  shower: 'shower',
  bubble: 'bubbles',
  foam: 'bubbles',
  hammer: 'hammer',
  saw: 'carpentry-saw',
  wrench: 'wrench',
  pliers: 'wrench',
  pincers: 'wrench',
  nail: 'pushpin',
  nails: 'pushpin',
  tools: 'toolbox',
  toolbox: 'toolbox',
  anvil: 'hammer',
  horseshoe: 'magnet',
  shovel: 'pick',
  scoop: 'spoon',
  hayfork: 'fork-and-knife',
  rake: 'fork-and-knife',
  ladder: 'ladder',
  needle: 'sewing-needle',
  wool: 'yarn',
  thread: 'thread',
  curl: 'yarn',
  spinning: 'ferris-wheel',
  sweater: 'coat',
  gloves: 'gloves',
  socks: 'socks',
  cap: 'billed-cap',
  knitted: 'socks',
  boot: 'womans-boot',
  ring: 'ring',
  stick: 'wood',
  log: 'wood',
  branch: 'wood',
  twig: 'wood',
  meat: 'cut-of-meat',
  sand: 'desert',
  arrow: 'right-arrow',
  box: 'package',
  ruler: 'straight-ruler',
  slide: 'playground-slide',
  piece: 'leafy-green',
  ball: 'soccer-ball',
  bone: 'bone',
  egg: 'egg',
  eggs: 'egg',
  nest: 'nest-with-eggs',
  feather: 'feather',
  feathers: 'feather',
  pillow: 'bed',
  star: 'star',
  stars: 'star',
  gift: 'wrapped-gift',
  presents: 'wrapped-gift',
  prize: 'wrapped-gift',
  padlock: 'locked',
  lock: 'locked',
  clock: 'alarm-clock',
  hourglass: 'hourglass-done',
  calendar: 'calendar',
  palette: 'artist-palette',
  paint: 'artist-palette',
  pen: 'pen',
  paper: 'page-facing-up',
  stamp: 'postbox',
  envelope: 'envelope',
  letter: 'love-letter',
  book: 'open-book',
  sled: 'sled',
  snowman: 'snowman',
  candle: 'candle',
  lantern: 'red-paper-lantern',
  lamp: 'light-bulb',
  saucer: 'flying-saucer',
  slingshot: 'bow-and-arrow',
  balloon: 'balloon',
  balloons: 'balloon',
  umbrella: 'umbrella',
  dryer: 'wind-face',
  phone: 'mobile-phone',
  gear: 'gear',
  note: 'musical-note',
  thermometer: 'thermometer',
  hygrometer: 'droplet',
  water: 'droplet',
  drop: 'droplet',
  spray: 'sweat-droplets',
  splash: 'sweat-droplets',
  hose: 'droplet',
  pump: 'droplet',
  fountain: 'fountain',
  web: 'spider-web',
  cage: 'bird',
  flag: 'triangular-flag',
  flags: 'triangular-flag',
  sleep: 'zzz',
  fireworks: 'fireworks',
  swing: 'ferris-wheel',
  hand: 'backhand-index-pointing-up',
  tongs: 'chopsticks',
  tweezers: 'chopsticks',
  flask: 'test-tube',
  cork: 'test-tube',
  gnome: 'mage',
  lawnmower: 'tractor',
  starfish: 'star',
  whale: 'spouting-whale',
  joystick: 'joystick',
  cream: 'lotion-bottle',
  tyre: 'wheel',
  bottle: 'baby-bottle',
  can: 'canned-food',
  rubbish: 'wastebasket',
  trash: 'wastebasket',
  crying: 'loudly-crying-face',
  sad: 'slightly-frowning-face',
  calm: 'neutral-face',
  smiling: 'slightly-smiling-face',
  laughing: 'beaming-face-with-smiling-eyes',
  cross: 'cross-mark',
  check: 'check-mark-button',
  sound: 'speaker-high-volume',
  music: 'musical-notes',
  cat: 'cat',
  cow: 'cow',
  pig: 'pig',
  jewels: 'gem-stone',
  leaf: 'fallen-leaf',
  grass: 'herb',
  plant: 'potted-plant',
  flower: 'sunflower',
  flowers: 'tulip',
  grapes: 'grapes',
  vine: 'grapes',
  straw: 'sheaf-of-rice',
  ice: 'ice',
  wheel: 'ferris-wheel',
  sun: 'sun',
  window: 'window',
  door: 'door',
  film: 'film-projector',
  fact: 'open-book',
  colouring: 'artist-palette',
  saddle: 'horse-racing',
  plough: 'ox',
};
const scenery = {
  cloud: things.cloud,
  tree: things.tree,
  fir: things.fir,
  bush: things.bush,
  bushes: things.bush,
  hay: things.hay,
  rock: things.rock,
  stone: things.rock,
  stones: things.rock,
  fence: () => things.fence(-90, 90),
  cactus: things.cactus,
  shelter: things.barn_house,
  house: things.cottage,
  farm: things.barn_house,
  mud: () => oval(0, -20, 90, 24, '#8a6236'),
  dirt: () => oval(0, -20, 90, 24, '#8a6236'),
  hill: () => oval(0, 0, 100, 46, '#8fce5a'),
  shadow: () => oval(0, -10, 90, 10, '#22420f', { opacity: 0.3 }),
  heap: things.hay,
  bag: things.sack,
  sack: things.sack,
  sacks: things.sack,
};
const known = new Set(icon_names());
const plain = /mask|plate|where |seen|touched|shape of|glow|light over|noise|walls of/;

/// A drawing that roughly fills `size`, with its middle at 0, 0.
function drawing(about, [width, height], name) {
  if (/^outline/.test(about))
    return box(-width * 0.46, -height * 0.46, width * 0.92, height * 0.92, 'none', {
      round: height * 0.2,
      stroke: '#ffffff',
      'stroke-width': 4,
      'stroke-dasharray': '10 8',
    });
  if (plain.test(about)) return oval(0, 0, width * 0.48, height * 0.48, '#ffffff', { opacity: 0.9 });
  for (const word of about.toLowerCase().split(/[^a-z]+/)) {
    if (scenery[word]) {
      const scale = Math.min(width / 200, height / 130);
      return place(scenery[word](), { at: [0, height * 0.42], scale });
    }
    const found =
      icons[word] ?? (known.has(word) ? word : known.has(word.replace(/s$/, '')) ? word.replace(/s$/, '') : null);
    if (found) return icon(found, { size: [width * 0.94, height * 0.94] });
  }
  return card(about || name, width, height);
}
function card(words, width, height) {
  const lines = words
    .split(' ')
    .reduce(
      (all, word) =>
        (all.at(-1) + word).length > 14 ? [...all, word + ' '] : [...all.slice(0, -1), all.at(-1) + word + ' '],
      [''],
    );
  const size = Math.min(height / (lines.length + 1), width / 8, 40);
  return (
    box(-width / 2 + 2, -height / 2 + 2, width - 4, height - 4, '#ffedb8', {
      round: Math.min(width, height) * 0.16,
      stroke: '#e9b949',
      'stroke-width': 3,
    }) +
    (size > 6
      ? lines
          .map((line, n) => text(line.trim(), 0, (n - (lines.length - 1) / 2) * size * 1.15, size, '#8a6420'))
          .join('')
      : '')
  );
}

const usual = {
  meadow: 'fence trees clouds sun',
  yard: 'fence trees hay clouds',
  pond: 'reeds trees clouds',
  field: 'trees clouds',
  savanna: 'acacias',
  desert: 'cacti',
  jungle: 'palms bushes',
  mountains: 'firs clouds',
  barn: 'bales',
  room: 'window',
  snow: 'snowy_firs clouds',
  night: 'snowy_firs',
};
const alike = {
  farm: 'yard',
  garden: 'meadow',
  town: 'yard',
  forest: 'jungle',
  ground: 'field',
  sky: 'meadow',
  shed: 'stable',
  fair: 'yard',
  vineyard: 'meadow',
  landscape: 'meadow',
  bathing: 'yard',
  lawn: 'meadow',
  winter: 'snow',
};
function scene_for(about) {
  const words = about.toLowerCase().split(/[^a-z]+/);
  const where = words.map(word => alike[word] ?? word).find(word => scene_words.places.includes(word));
  return where && scene(`${where} ${usual[where] ?? ''}`.trim(), { seed: about });
}

// --- skeletons -----------------------------------------------------------------------------------------------------
const number = (name, most) => parseInt(mark(name).slice(1, 7), 16) % most;
/// Every animation wiggles in its own way, so that they can be told apart at a glance.
function wiggle({ name, frames }) {
  const half = Math.round(frames / 2);
  const lively = /walk|run|jump|action|joy|fly|eat|start|dance|Walk|Run|Eat/.test(name);
  const turn = lively ? 5 + number(name, 8) : 1.5;
  const hop = lively ? -6 - number(name + 'y', 14) : 0;
  const fourth = Math.round(frames / 4);
  const bob = lively ? 0.94 : 0.985;
  return {
    frames,
    bones: {
      body: {
        turn: rows([0, 0, 'smooth'], [fourth, turn, 'smooth'], [frames - fourth, -turn, 'smooth'], [frames, 0]),
        move: rows([0, 0, 0, 'out'], [half, 0, hop, 'in'], [frames, 0, 0]),
        scale: rows([0, 1, 1, 'smooth'], [half, 2 - bob, bob, 'smooth'], [frames, 1, 1]),
      },
    },
  };
}
const hues = { red: 0, blue: 200, green: 110, yellow: 45, purple: 270, orange: 25 };

function thing(row) {
  const [width, height] = row.size;
  const body = place(drawing(row.about, row.size, row.name), { at: [width / 2, height / 2] });
  return {
    size: row.size,
    origin: row.origin,
    bones: { body: { at: [width / 2, height * 0.92] } },
    parts: [{ slot: 'body', bone: 'body', svg: body }],
    animations: Object.fromEntries(row.animations.map(each => [each.name, wiggle(each)])),
  };
}

/// The animal or thing, with everything that the game calls by name.
function figure(given) {
  const [width, height] = given.size;
  const middle = [width / 2, height / 2];
  const row = { ...given, origin: given.origin ?? middle.map(Math.floor) };
  const made = stand_in_animal(row) ?? thing(row);
  const bones = { ...made.bones };
  const parts = [...made.parts];
  const body = parts.find(part => part.slot === 'body');
  const named = kind => row.parts.filter(part => part[0] === kind).map(part => part[1]);
  const slots = named('slot');
  const spots = [...new Set([...named('bone'), ...slots])].filter(name => name !== 'root' && !bones[name]);
  spots.forEach((name, n) => {
    const far = Math.sqrt((n + 0.5) / spots.length) * 0.4;
    const around = n * 2.4;
    bones[name] = {
      parent: 'body',
      at: [middle[0] + Math.cos(around) * far * width, middle[1] + Math.sin(around) * far * height],
    };
  });
  for (const skin of named('skin').filter(name => name !== 'default'))
    parts.push({ ...body, skin, svg: recolor(body.svg, { hue: hues[skin] ?? 20 + number(skin, 320) }) });
  for (const slot of slots) parts.push({ slot, bone: slot });
  let slot = slots[0];
  for (const [kind, name] of row.parts) {
    if (kind === 'slot') slot = name;
    if (kind !== 'attachment') continue;
    const owner = slots.includes(name) ? name : slot;
    if (!owner) continue;
    const { at } = bones[owner];
    const r = Math.min(width, height) * 0.06;
    parts.push({
      slot: owner,
      bone: owner,
      attachment: name,
      at_rest: owner === name,
      svg: circle(at[0], at[1], r, ['#fff3d6', '#ffd9c2', '#d7f0c2', '#cfe6fb'][number(name, 4)], {
        stroke: '#d8b98a',
        'stroke-width': r * 0.16,
      }),
    });
  }
  const animations = Object.fromEntries(
    row.animations.map(({ name, events }) => [name, { ...made.animations[name], ...(events.length && { events }) }]),
  );
  return { ...made, bones, parts, animations };
}

/// The complete recipe for a file of which only name and kind are known.
export function stand_in({ kind, file, size, origin, frames = 1 }, row = {}) {
  const known_size = [size ?? row.size ?? 100].flat();
  const full = {
    kind,
    name: file,
    about: '',
    animations: [{ name: 'idle', frames: 60, events: [] }],
    parts: [],
    ...row,
    size: known_size.length === 2 ? known_size : [known_size[0], known_size[0]],
    origin: origin ?? row.origin,
  };
  const wide = full.size[0] >= 1300;
  if (kind === 'skeleton') return { kind, figure: figure(full), density: wide ? 1 : 2 };
  const [width, height] = full.size;
  const backdrop = wide && height > 900 && scene_for(full.about);
  if (backdrop) return { kind: 'backdrop', art: backdrop, size: full.size, shown: width / 1400 };
  const count = row.frames ?? frames;
  const art = place(drawing(full.about, full.size, file.replace(/^.*\/|\.png$/g, '')), { at: [width / 2, height / 2] });
  if (count === 1) return { kind: 'picture', size: full.size, origin: full.origin, art, density: wide ? 1 : 2 };
  return {
    kind: 'strip',
    size: full.size,
    origin: full.origin,
    frames: Array.from({ length: count }, (_, n) => recolor(art, { hue: n * 40 })),
  };
}
