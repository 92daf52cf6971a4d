// The garden: lawn, path, hedge and all that stands beside the path.
import {
  box,
  circle,
  clip,
  gradient,
  line,
  oval,
  picture,
  place,
  props,
  random,
  rows,
  shape,
  things,
  unlit,
} from '#workshop';

const folder = 'games/cat_water/img/';
const lawn = { light: '#9bd967', dark: '#8bcc58' };

// --- the ground ----------------------------------------------------------------------------------------------------
/// Mown in bands, so that one can see how fast it goes by. All tiles begin and end alike.
const turf = (wide, seed) => {
  const next = random(seed),
    down = random(`${seed} down`);
  const somewhere = () => [16 + next() * (wide - 32), 34 + down() * 250];
  const tufts = Array.from({ length: wide / 22 }, () =>
    place(things.tuft(15 + next() * 8, '#74b847'), { at: somewhere() }),
  );
  const blooms = Array.from({ length: wide / 75 }, () =>
    place(things.flower(20, ['#ffffff', '#fff3a8', '#ffd3e4'][Math.floor(next() * 3)]), { at: somewhere() }),
  );
  return box(0, 0, wide, 150, lawn.dark) + box(0, 150, wide, 150, lawn.light) + tufts.join('') + blooms.join('');
};

/// Sand between tufts of grass. Its edges line up with the next tile's.
const side = 207;
const path_tile = seed => {
  const next = random(seed);
  const pebbles = Array.from({ length: 15 }, () => {
    const size = 3 + next() * 6;
    const [x, y] = [46 + next() * 115, 14 + next() * 180];
    return (
      oval(x, y + 2, size * 1.3, size, '#cfa869') +
      oval(x, y, size * 1.3, size, ['#f7e7c3', '#dcbf8a'][Math.floor(next() * 2)])
    );
  });
  const edge = (x, lean) =>
    Array.from({ length: 9 }, (_, n) =>
      place(things.tuft(20 + next() * 8, n % 2 ? '#74b847' : '#68ab3d'), {
        at: [x + next() * 8, 22 + n * 22.5],
        turn: lean,
      }),
    ).join('');
  return (
    box(24, 0, side - 48, side, '#d9b97f') +
    box(31, 0, side - 62, side, '#ecd5a2') +
    box(62, 0, side - 124, side, '#f2deb1') +
    pebbles.join('') +
    edge(24, -14) +
    edge(side - 32, 14)
  );
};

// --- what grows and stands there -----------------------------------------------------------------------------------
const hedge =
  place(things.bush(190, '#4f9e3d'), { at: [100, 182] }) +
  place(things.bush(168, '#5fb045'), { at: [100, 140] }) +
  place(things.bush(130, '#72c152'), { at: [98, 92] }) +
  rows([48, 112], [132, 96], [88, 58], [150, 140], [74, 150])
    .map(([x, y]) => place(things.flower(24, '#ffd3e4'), { at: [x, y + 12] }))
    .join('');

const bed = colors =>
  oval(45, 70, 40, 9, '#4f8c35', { opacity: 0.35 }) +
  rows([18, 66, 34], [70, 67, 38], [45, 72, 47], [32, 74, 28], [60, 75, 30])
    .map(([x, y, size], n) =>
      place(things.tuft(22, '#58a23c') + things.flower(size, colors[n % colors.length]), { at: [x, y] }),
    )
    .join('');

const gnome =
  oval(76, 120, 52, 9, '#2d5a1e', { opacity: 0.25 }) +
  oval(54, 114, 19, 9, '#6b4a2f') +
  oval(98, 114, 19, 9, '#6b4a2f') +
  shape('M36 112 Q34 66 76 62 Q118 66 116 112 Q76 122 36 112Z', gradient(['#4f93d8', '#3a76b8'])) +
  box(36, 92, 80, 10, '#6b4a2f', { round: 4 }) +
  box(68, 89, 16, 16, '#ffcf3f', { round: 4 }) +
  circle(76, 56, 25, '#ffd9b8') +
  shape('M48 54 Q50 104 76 106 Q102 104 104 54 Q92 70 76 66 Q60 70 48 54Z', '#ffffff', {
    stroke: '#d8dfe8',
    'stroke-width': 2,
  }) +
  oval(76, 60, 8, 6, '#f5a98f') +
  circle(66, 50, 3.4, '#3a2a20') +
  circle(86, 50, 3.4, '#3a2a20') +
  shape('M44 46 Q58 10 84 2 Q98 18 108 46 Q76 34 44 46Z', gradient(['#f0604f', '#d2402f'])) +
  line('M44 46 Q76 34 108 46', '#ffffff', 7);

const mower =
  oval(75, 100, 66, 84, '#2d5a1e', { opacity: 0.18 }) +
  line('M40 110 L52 206 H98 L110 110', '#4c5a6e', 9) +
  line('M50 206 H100', '#e4574c', 13) +
  rows([12, 30], [120, 30], [12, 92], [120, 92])
    .map(([x, y]) => box(x, y, 18, 40, '#39414f', { round: 8 }) + box(x + 5, y + 7, 8, 26, '#ffcf3f', { round: 4 }))
    .join('') +
  box(24, 14, 102, 128, gradient(['#ff7b62', '#d8452f']), { round: 24, stroke: '#a83226', 'stroke-width': 4 }) +
  box(42, 34, 66, 66, '#5b6678', { round: 20, stroke: '#39414f', 'stroke-width': 4 }) +
  circle(75, 67, 19, '#8a97ab') +
  rows([0], [60], [120])
    .map(([turn]) => place(line('M-14 0 H14', '#5b6678', 5), { at: [75, 67], turn }))
    .join('') +
  line('M44 124 H106', '#ffd0c4', 6, { opacity: 0.8 });

const jug =
  oval(55, 120, 38, 8, '#2d5a1e', { opacity: 0.25 }) +
  line('M78 40 Q112 44 96 76 Q90 86 80 86', '#b4602f', 10) +
  shape(
    'M38 14 H72 Q66 34 78 48 Q100 78 78 110 Q72 120 55 120 Q38 120 32 110 Q10 78 32 48 Q44 34 38 14Z',
    gradient(['#e99a5c', '#c8713a']),
    { stroke: '#a3552a', 'stroke-width': 3 },
  ) +
  oval(55, 14, 20, 7, '#8a4522') +
  line('M24 66 Q55 78 86 66', '#fff0d2', 6) +
  rows([36, 84], [55, 88], [74, 84])
    .map(([x, y]) => circle(x, y, 4.5, '#fff0d2'))
    .join('');

const sand =
  oval(70, 84, 64, 12, '#4f8c35', { opacity: 0.3 }) +
  shape('M8 82 Q34 36 62 30 Q92 28 132 82 Q70 96 8 82Z', gradient(['#fbe6ac', '#e6c070'])) +
  place(props.bucket(46, '#f2637a', '#fbe6ac'), { at: [46, 58], turn: -18 }) +
  place(box(-3, -38, 6, 34, '#c98a4a') + shape('M-10 -6 H10 L8 16 Q0 24 -8 16Z', '#4fa3e3'), {
    at: [98, 52],
    turn: 20,
  });

const stone = (width, color) => place(things.rock(width, color), { at: [35, 44] });

// --- the bowl ------------------------------------------------------------------------------------------------------
const bowl =
  oval(110, 176, 84, 16, '#2d5a1e', { opacity: 0.28 }) +
  shape('M8 78 Q14 176 70 182 H150 Q206 176 212 78Z', gradient(['#6cc4f5', '#3a8fd0'])) +
  oval(110, 78, 103, 52, '#2f7fbf') +
  oval(110, 80, 93, 43, gradient(['#1f5f96', '#3a8fd0'])) +
  clip(
    'M8 78 Q14 176 70 182 H150 Q206 176 212 78 Q200 132 110 132 Q20 132 8 78Z',
    line('M20 142 Q110 178 200 142', '#ffffff', 13, { opacity: 0.75 }),
  ) +
  oval(74, 116, 30, 5, '#ffffff', { opacity: 0.35 });
const one = (name, size, art) => picture(`${folder}${name}.png`, { size, art });
export default [
  // Large and soft, so it can do with fewer pixels.
  ...[622, 516, 590].map((wide, n) =>
    picture(`${folder}grass${n + 1}.png`, { size: [wide, 300], art: turf(wide, `lawn ${n + 1}`), density: 1.5 }),
  ),
  ...[0, 1].map(n => picture(`sprites/spr_cat_road_${n}.png`, { size: side, art: unlit(path_tile(`path ${n}`)) })),
  one('bush', [200, 190], hedge),
  one('flower1', [90, 80], bed(['#ff8fab', '#ffffff', '#ffb3c7'])),
  one('flower2', [90, 80], bed(['#ffd257', '#c59cf0', '#ffffff'])),
  one('gnome', [140, 130], gnome),
  one('lawnmower', [150, 215], mower),
  one('jug', [110, 130], jug),
  one('sand', [140, 100], sand),
  one('stone1', [70, 50], stone(62, '#b8b3a8')),
  one('stone2', [70, 50], stone(52, '#a9b4bd')),
  one('stone3', [70, 50], stone(58, '#c9b79c')),
  one('bowl_0', [220, 200], bowl),
  ...['#ff9d4d', '#5fc3d8', '#f2748c'].map((color, n) =>
    one(`fish_${n}`, [110, 70], place(props.fish(110, color), { at: [55, 35] })),
  ),
];
