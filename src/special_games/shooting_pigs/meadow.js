// The meadow, the slingshot and its apples.
import {
  backdrop,
  box,
  circle,
  clip,
  gradient,
  icon,
  line,
  props,
  oval,
  picture,
  place,
  random,
  rows,
  scene,
  shape,
  strip,
  things,
} from '#workshop';
import { portrait } from '#puppets';

const folder = 'games/shooting_pigs/sprites/';
const apple = (size, more = {}) => icon('red-apple', { size, ...more });

// --- the meadow ----------------------------------------------------------------------------------------------------
/// Mud, in the width that the game assumes for it.
const mud = (puddles, color, grow = 0) =>
  puddles.map(([x, y, r]) => oval(x, y + 8, r * 1.12 + grow, r * 0.62 + grow * 0.6, color)).join('');
const long_one = rows([556, 345, 39], [491, 349, 33], [425, 341, 25]);
const round_one = rows([208, 264, 51]);
const puddle = places =>
  mud(places, '#6fa53e', 9) +
  mud(places, '#8a5a33', 3) +
  mud(places, '#a9733f') +
  places
    .map(
      ([x, y, r]) =>
        oval(x - r * 0.25, y + 4, r * 0.42, r * 0.12, '#c99762') + circle(x + r * 0.5, y + 14, r * 0.09, '#c99762'),
    )
    .join('');
/// Where full pigs like to sleep.
const bed = (() => {
  const next = random('straw');
  return (
    oval(185, 376, 136, 44, '#5f9c3a', { opacity: 0.4 }) +
    oval(185, 372, 126, 38, '#e3b84d') +
    Array.from({ length: 110 }, () => {
      const [turn, far] = [next() * 2 * Math.PI, Math.sqrt(next())];
      const at = [185 + Math.cos(turn) * far * 118, 372 + Math.sin(turn) * far * 34];
      return place(line('M-10 0 Q0 -3 10 0', next() < 0.5 ? '#f7dc86' : '#ecc65e', 3), { at, turn: next() * 180 });
    }).join('')
  );
})();
const grass = (() => {
  const next = random('tufts');
  return Array.from({ length: 46 }, () => {
    const at = [60 + next() * 900, 215 + next() * 330];
    return place(next() < 0.75 ? things.tuft(13 + next() * 8, '#6bb23f') : things.flower(15, '#fff6fb'), { at });
  }).join('');
})();
const meadow = scene('meadow fence trees sun tractor@600', {
  horizon: 140,
  add: grass + bed + puddle(round_one) + puddle(long_one),
});

const bush =
  rows([130, 250, 250, '#5aa637'], [370, 262, 240, '#5aa637'], [250, 296, 440, '#6fb83f'])
    .map(([x, y, width, color]) => place(things.bush(width, color, '#ff7d8c'), { at: [x, y] }))
    .join('') +
  rows([60, 286], [440, 290], [330, 292])
    .map(at => place(things.flower(56), { at }))
    .join('');

const heap = rows([-66, 4], [0, -4], [66, 2], [-36, -34], [36, -36])
  .map(([x, y]) => place(apple(104), { at: [x, y - 20] }))
  .join('');
const bag = place(props.open_bag(340, '#d9b382', apple(130), heap), { at: [200, 450], scale: 0.94 });

// --- the slingshot -------------------------------------------------------------------------------------------------
const wood = (path, width) =>
  line(path, '#7d4c27', width + 8) + line(path, '#b9793f', width) + line(path, '#dba263', width * 0.3);
const prongs = 'M120 250 C118 190 44 176 37 74 M120 250 C122 190 196 176 203 74';
const knot = x =>
  rows([92, '#fff3dc'], [104, '#e8d3ab'])
    .map(([y, color]) => line(`M${x - 21} ${y} L${x + 21} ${y}`, color, 8))
    .join('');
const fork =
  oval(120, 364, 74, 12, '#2d5a1e', { opacity: 0.25 }) +
  wood(`${prongs} M120 240 V356`, 34) +
  rows([286, '#e4574c'], [302, '#f07a5e'], [318, '#e4574c'])
    .map(([y, color]) => line(`M98 ${y} H142`, color, 13))
    .join('') +
  knot(37) +
  knot(203);
const strap = box(0, 0, 120, 20, gradient(['#e8654f', '#c4402f', '#a83226']), { round: 3 });
const pouch =
  shape('M4 30 Q45 22 86 30 Q84 66 45 70 Q6 66 4 30Z', '#7d4c27') +
  shape('M9 33 Q45 27 81 33 Q78 61 45 64 Q12 61 9 33Z', gradient(['#c98a52', '#a86a38'])) +
  line('M16 42 Q45 52 74 42', '#e8b988', 2.5, { 'stroke-dasharray': '5 5' });

// --- apples --------------------------------------------------------------------------------------------------------
/// Bitten from both sides until only the core is left.
const bitten = n => {
  const cut = n * 2.7;
  const left = -22 + cut,
    right = 22 - cut;
  const edge = grow =>
    `M${left - grow} -24 q6 8 0 16 q6 8 0 16 q6 8 0 16 H${right + grow} q-6 -8 0 -16 q-6 -8 0 -16 q-6 -8 0 -16Z`;
  const whole = apple(42);
  if (!n) return place(whole, { at: [22, 22] });
  return place(
    clip(edge(2), clip('M-20 -8 Q0 -16 20 -8 Q18 20 0 20 Q-18 20 -20 -8Z', box(-22, -22, 44, 44, '#fff0c4'))) +
      clip(edge(-2), whole),
    {
      at: [22, 22],
    },
  );
};
const chips = [
  shape('M4 8 Q16 0 26 10 L15 26Z', '#fff0c4') + line('M4 8 Q16 0 26 10', '#e2332d', 5),
  shape('M5 18 L14 5 L26 20 Q14 28 5 18Z', '#fff0c4') + line('M5 18 Q14 28 26 20', '#e2332d', 5),
  shape('M8 6 L24 12 L12 25Z', '#ffe7ae'),
  place(oval(0, 0, 10, 5, '#7cc04a'), { at: [15, 15], turn: 35 }),
];
const z = size => line(`M${-size} ${-size} H${size} L${-size} ${size} H${size}`, '#ffffff', size * 0.75);

export default [
  backdrop(`${folder}spr_shooting_pigs_bg.png`, meadow),
  picture(`${folder}spr_shooting_pig_brushes_front.png`, { size: [500, 300], art: bush }),
  picture(`${folder}spr_shooting_pigs_bag.png`, { size: [400, 460], density: 1, art: bag }),
  picture(`${folder}spr_shooting_pigs_slingshot.png`, { size: [240, 380], density: 1.5, art: fork }),
  picture(`${folder}spr_shooting_pigs_rubber.png`, { size: [120, 20], art: strap }),
  picture(`${folder}spr_shooting_pigs_skin.png`, { size: [90, 80], art: pouch }),
  picture('sprites/spr_shooting_pigs_aim.png', {
    size: 26,
    art: circle(13, 13, 11, '#e4574c', { opacity: 0.9 }) + circle(13, 13, 8, '#ffffff'),
  }),
  picture('sprites/spr_shooting_pigs_apple.png', { size: 110, art: place(apple(104), { at: [55, 55] }) }),
  picture('sprites/spr_shooting_pigs_loaded_apple.png', { size: 90, art: place(apple(86), { at: [45, 45] }) }),
  picture('sprites/spr_shooting_pigs_apple_shadow.png', {
    size: [90, 30],
    art: oval(45, 15, 42, 12, '#2d5a1e', { opacity: 0.3 }),
  }),
  strip('sprites/spr_shooting_pigs_apple_pieces.png', { size: [30, 30], frames: chips }),
  strip('sprites/spr_shooting_pigs_apples.png', { size: [44, 44], frames: [0, 1, 2, 3, 4, 5].map(bitten) }),
  picture('sprites/spr_shooting_pigs_bar_icon.png', {
    size: 70,
    art: place(portrait('pig', 62), { at: [4, 3] }),
    rim: 3,
  }),
  picture('sprites/spr_shooting_pigs_sleep.png', {
    size: 120,
    art: place(z(30), { at: [60, 60] }) + place(line('M-30 -30 H30 L-30 30 H30', '#5f86c9', 12), { at: [60, 60] }),
  }),
];
