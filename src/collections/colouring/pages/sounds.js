// What a page of the colouring book sounds like when it comes alive, and while it plays on.
import {
  bubble,
  call,
  creak,
  foam,
  folder,
  mix,
  motor,
  munch,
  numbered,
  pop,
  puff,
  repeat,
  rustle,
  splash,
  squeak,
  steps,
  tone,
  tune,
  water,
  whoosh,
  wind,
  wings,
} from '#sounds';

const whistle = seconds => mix([0, tone(seconds, 520)], [0, tone(seconds, 655), 0.8]).fade(0.04, 0.12);
const hoot = seconds => tone(seconds, 340).fade(0.06, 0.2);

// By page number: its greeting, and the sound that continues softly under its tune.
const pages = [
  [() => call('horse'), () => munch(4)],
  [() => call('sheep'), () => munch(4, { crisp: 0.3 })],
  [() => call('cow'), () => munch(4, { crisp: 0.3, every: 0.4 })],
  [() => call('dog'), () => wind(3)],
  [() => call('dog'), () => steps('grass', 4, 0.4)],
  [() => call('cat'), () => rustle(1.2)],
  [() => call('donkey'), () => munch(4, { crisp: 0.7 })],
  [() => call('chicken'), () => call('chick')],
  [() => motor(1.6, { pitch: 80 }), () => motor(2.8, { pitch: 55 })],
  [() => call('goat'), () => munch(5)],
  [() => call('fish'), () => water(2.4)],
  [() => call('ox'), () => munch(4, { crisp: 0.3, every: 0.42 })],
  [() => call('rabbit'), () => munch(7, { crisp: 0.8, every: 0.14 })],
  [() => call('bee'), () => call('bee', 0.95)],
  [() => call('lama'), () => munch(4, { crisp: 0.4 })],
  [() => mix([0, whistle(0.35)], [0.5, whistle(0.7)]), () => repeat(6, 0.5, () => puff(0.3))],
  [() => wings(8), () => wings(5, { every: 0.3, pitch: 1300 })],
  [() => call('pig'), () => steps('earth', 5, 0.5)],
  [() => mix([0, call('pig')], [0.5, motor(1.2, { pitch: 60 }), 0.7]), () => motor(2.8, { pitch: 45 })],
  [() => call('chameleon'), () => rustle(1.2)],
  [() => call('ant'), () => steps('tiny', 16, 0.15)],
  [() => call('spider'), () => steps('tiny', 12, 0.2)],
  [() => call('snake'), () => rustle(1.2, { pitch: 2400 })],
  [() => call('turtle'), () => water(2.6, { rate: 50 })],
  [() => call('duck'), () => water(2.4)],
  [() => call('ox', 0.7), () => steps('earth', 4, 0.7)],
  [() => whoosh(1.6, 700), () => wind(3, 900)],
  [() => mix([0, squeak(2200, 0.3)], [0.35, squeak(2700, 0.3)], [0.7, splash(1)]), () => water(2.6, { rate: 60 })],
  [() => repeat(4, 0.25, n => pop(380 + 90 * n)), () => rustle(1.2)],
  [() => call('chicken', 1.15), () => steps('grass', 4, 0.6)],
  [() => mix([0, splash(1)], [0.5, call('duck'), 0.7]), () => creak(1.4)],
  [() => splash(1.6), () => water(2.6, { rate: 60 })],
  [() => repeat(5, 0.16, n => bubble(360 + 70 * n)), () => foam(2.4)],
  [() => repeat(3, 0.3, n => bubble(300 + 60 * n)), () => rustle(1.2)],
  [() => mix([0, hoot(0.3)], [0.5, hoot(0.7)]), () => wind(3, 420)],
  [() => call('ostrich'), () => steps('earth', 5, 0.5)],
  [() => call('pigeon'), () => wings(6)],
  [() => mix([0, steps('grass', 5, 0.2)], [0.8, pop(520)]), () => wind(3)],
  [() => call('deer'), () => steps('grass', 5, 0.5)],
];

// Each page has a little tune of its own: the notes of one of these chords, in one of the orders below.
const chords = [
  ['c5', 'e5', 'g5', 'c6'],
  ['f5', 'a5', 'c6', 'f6'],
  ['g5', 'b5', 'd6', 'g6'],
  ['a5', 'c6', 'e6', 'a6'],
];
const turns = [
  [0, 1, 2, 3],
  [0, 2, 1, 3],
  [3, 2, 1, 2],
  [0, 3, 2, 1],
  [1, 2, 3, 2],
];
const turn = page => turns[page % turns.length].map(n => chords[Math.floor(page / turns.length) % chords.length][n]);

const greets = page =>
  mix([0, tune(`[${turn(page).join(' ')}] ${turn(page)[3]}`, 'harp', { tempo: 130 }), 0.6], [0.3, pages[page][0]()]);
// As long as a page's "idle", which starts it again each time.
const plays_on = page =>
  mix(
    [0, tune(`${turn(page).join(' ')} ${turn(page).reverse().join(' ')}`, 'music_box', { tempo: 160 })],
    [0.2, pages[page][1](), 0.4],
  )
    .wrap(3)
    .softer(9);

export default folder('games/zuvantic/snds/', {
  ...numbered('snd_start_coloring_', 0, pages.length - 1, greets),
  ...numbered('snd_idle_coloring_', 0, pages.length - 1, plays_on),
});
