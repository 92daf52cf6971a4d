// What opens and closes the view: the name of the game at the start, and the bushes between two rooms.
import { box, circle, darker, lighter, oval, place, random, text, things } from '#workshop';

// --- bushes --------------------------------------------------------------------------------------------------------
const covered = 15, frames = 30, [width, height] = [1400, 1100];

/// A thick round of leaves, some 560 units wide.
function thicket(color, seed, sprinkle = '') {
  const next = random(seed), leaves = Array.from({ length: 34 }, (_, n) => [n * 2.4, Math.sqrt((n + .5) / 34) * 190, 70 + next() * 26]);
  const round = (grow, tone, dy = 0) => leaves.map(([a, far, r]) => circle(Math.cos(a) * far, Math.sin(a) * far + dy, r + grow, tone)).join('');
  const shine = leaves.filter((_, n) => n % 3 === 0).map(([a, far, r]) => circle(Math.cos(a) * far - 14, Math.sin(a) * far - 18, r * .42, lighter(color, .22), { opacity: .6 })).join('');
  return round(0, darker(color, .2), 10) + round(-7, color) + shine + sprinkle;
}
const blossoms = [['#ffffff', -120, -60], ['#ffb3cf', 60, -130], ['#ffe27a', 140, 50], ['#ffffff', -30, 110], ['#ffb3cf', -160, 70], ['#ffffff', 30, -10]]
  .map(([color, x, y]) => place(things.flower(60, color), { at: [x, y] })).join('');
const kinds = [thicket('#4f9e3c', 'deep'), thicket('#64b545', 'middle'), thicket('#7cc84f', 'light', blossoms)];

/// Bushes come from the nearest side, meet in the middle, and go back. Each kind is one drawing, carried about by bones.
export function bushes() {
  const middle = [width / 2, height / 2], bones = {}, moves = {}, parts = [], next = random('bushes');
  parts.push({ slot: 'green', bone: 'whole', svg: box(middle[0] - 20, middle[1] - 20, 40, 40, '#4f9e3c'), at_rest: false });
  bones.whole = { at: middle };
  const places = [];
  for (let row = 0; row < 4; row++) for (let column = 0; column < 5; column++)
    places.push([(column - 2) * 310 + (row % 2 ? 60 : -60), (row - 1.5) * 300 + (next() - .5) * 50]);
  places.sort((a, b) => Math.hypot(...a) - Math.hypot(...b)).forEach(([x, y], n) => {
    const name = `bush_${n}`, side = Math.sign(x) || 1, away = [x + side * (1180 + next() * 120), y * 1.25], turn = side * (20 + next() * 20), late = Math.round(next() * 2);
    bones[name] = { at: middle };
    parts.push({ slot: name, bone: name, svg: place(kinds[n % 5 === 4 || n % 5 === 2 ? 2 : n % 2], { at: middle }) });
    moves[name] = {
      move: [[0, ...away, 'out'], [covered - 1 - late, x, y, 'linear'], [covered + 2 + late, x, y, 'in'], [frames, ...away]],
      turn: [[0, turn, 'out'], [covered - 1, 0], [covered + 2, 0, 'in'], [frames, turn]] };
  });
  // Behind the leaves all is green while they are closed, so that no gap can show.
  moves.whole = { scale: [[0, 36, 28]] };
  const green = { attachment: [[0, null], [covered - 2, 'green'], [covered + 3, null]] };
  return { size: [width, height], origin: middle, canvas: [middle[0] - 310, middle[1] - 310, 620, 620], bones, parts, animations: { action: { frames, bones: moves, slots: { green } } } };
}

// --- the name ------------------------------------------------------------------------------------------------------
const colors = ['#f4695b', '#ffa62e', '#ffc531', '#7ac74c', '#3fb8a8', '#4fb4ee', '#7f8fe8', '#b07fe0', '#ff7fae'];
const letters = [...'Tollivane'], widths = [92, 88, 46, 46, 44, 84, 88, 90, 88];

const letter = (sign, color) => {
  const chunky = (fill, rim) => text(sign, 0, 0, 150, fill, { stroke: fill, 'stroke-width': rim, 'stroke-linejoin': 'round' });
  return place(chunky(darker(color, .25), 22), { at: [0, 8] }) + chunky('#ffffff', 30) + place(chunky(darker(color, .2), 12), { at: [0, 5] }) + chunky(color, 12);
};

/// Letters drop in one after another and bounce; a sun rises behind them and the meadow grows under them.
export function logo() {
  const size = [1024, 575], origin = [512, 287], bones = {}, parts = [], moves = {}, total = widths.reduce((sum, wide) => sum + wide, 0);
  const add = (name, at, svg, keys) => {
    bones[name] = { at };
    parts.push({ slot: name, bone: name, svg: place(svg, { at }) });
    moves[name] = keys;
  };
  const grows = (from, to = from + 14) => ({ scale: [[0, 0, 0, 'step'], [from, 0, 0, 'out'], [to, 1.12, 1.12, 'smooth'], [to + 8, 1, 1]] });
  add('sun', [512, 250], things.sun(150), { move: [[0, 0, 260, 'out'], [44, 0, -92, 'smooth'], [52, 0, -84]], turn: [[0, -60, 'out'], [110, 0]], scale: [[0, 0, 0, 'step'], [2, .6, .6, 'out'], [44, 1, 1]] });
  add('cloud_left', [220, 170], things.cloud(170, '#dceffa'), grows(46));
  add('cloud_right', [806, 150], things.cloud(140, '#dceffa'), grows(52));
  add('hill', [512, 424], oval(0, 0, 440, 34, '#8fce5a') + oval(0, -5, 424, 28, '#a6dc6c'), { scale: [[0, 0, 0, 'out'], [20, 1.04, 1.04, 'smooth'], [28, 1, 1]] });
  let x = 512 - total / 2;
  letters.forEach((sign, n) => {
    const at = [x + widths[n] / 2, 330], from = 12 + n * 5;
    x += widths[n];
    add(`letter_${n}`, at, letter(sign, colors[n]), {
      move: [[0, 0, -620, 'step'], [from, 0, -620, 'in'], [from + 14, 0, 0, 'out'], [from + 21, 0, -46, 'in'], [from + 28, 0, 0, 'out'], [from + 32, 0, -10, 'in'], [from + 36, 0, 0]],
      scale: [[0, 1, 1, 'step'], [from + 13, .96, 1.05, 'smooth'], [from + 16, 1.14, .84, 'smooth'], [from + 22, .97, 1.04, 'smooth'], [from + 30, 1.05, .94, 'smooth'], [from + 36, 1, 1]] });
  });
  [[150, '#ffb3cf'], [262, '#ffffff'], [770, '#ffe27a'], [872, '#ffb3cf']].forEach(([x, color], n) => add(`flower_${n}`, [x, 428], things.flower(54, color), grows(66 + n * 5)));
  return { size, origin, canvas: [0, 0, ...size], bones, parts, animations: { idle: { frames: 120, bones: moves } } };
}
