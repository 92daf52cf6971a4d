// Goats to the meadow: the pen that they leave, plants that they like and plants that they don't.
import { backdrop, box, circle, icon, line, outline, oval, picture, place, props, scene, things } from '#workshop';
import { fork } from './barn.js';

// --- the pen, drawn in the room's coordinates ------------------------------------------------------------------------
const post = (x, y, high = 64) => props.plank(x - 8, y - high, 16, high + 4, '#d9a566', 8);
/// From post to post along a line, two rails high.
const fence = (points, posts) => {
  const rail = up => `M${points.map(([x, y]) => `${x} ${y - up}`).join(' L')}`;
  const all = [];
  for (let n = 0; n + 1 < points.length; n++)
    for (let part = 0; part <= posts[n]; part++)
      all.push(points[n].map((from, axis) => from + ((points[n + 1][axis] - from) * part) / posts[n]));
  return (
    [46, 22].map(up => line(rail(up), '#a87740', 13) + line(rail(up), '#f0cb94', 9)).join('') +
    all.map(([x, y]) => post(x, y)).join('')
  );
};
const corner = [345, 204],
  hinge = [318, 294],
  gate = [262, 478];
const pen_back = fence([[-250, 204], corner, hinge], [9, 2]),
  pen_front = fence([[-250, 478], gate], [8]);
/// The gate stands wide open, and a path leads out to a sunny clearing with flowers around it.
const painted = { round: 7, stroke: '#b23a2a', 'stroke-width': 3 };
const open_gate =
  oval(396, 300, 80, 8, '#22420f', { opacity: 0.2 }) +
  line('M322 290 L458 242', '#b23a2a', 15) +
  line('M322 290 L458 242', '#ff8f7d', 9) +
  [328, 360, 392, 424, 456].map(x => box(x - 10, 226, 20, 72, '#f4695b', painted)).join('') +
  [246, 278].map(y => box(318, y - 7, 148, 14, '#fff3dc', painted)).join('');
const way_out = 'M-240 408 H250 C390 410 520 400 590 338';
const clearing =
  oval(640, 462, 290, 84, '#c5ee74', { opacity: 0.5 }) +
  oval(640, 462, 230, 62, '#d9f78e', { opacity: 0.5 }) +
  line(way_out, '#c9b873', 70) +
  line(`${way_out} L640 304`, '#ecd79c', 61) +
  Array.from({ length: 15 }, (_, n) => {
    const turn = (n / 14) * Math.PI;
    return place(things.flower(24, ['#ffffff', '#ff8fb3', '#ffd23f'][n % 3]), {
      at: [640 + 310 * Math.cos(turn), 462 + 92 * Math.sin(turn)],
    });
  }).join('');
/// `at` is where the game puts it in the room.
const piece = (art, at, [left, top, width, height]) => ({
  size: [width, height],
  origin: [at[0] - left, at[1] - top],
  art: place(art, { at: [-left, -top] }),
});

// --- the plants, standing on (62, 98) --------------------------------------------------------------------------------
const thistle =
  line('M0 0 Q3 -26 0 -46 M0 -14 L-18 -26 M0 -14 L18 -28 M-9 -20 L-20 -14 M9 -21 L22 -16', '#6f8f4a', 6) +
  Array.from({ length: 9 }, (_, n) =>
    place(line('M0 -8 V-25', '#9b5fc4', 5), { at: [0, -48], turn: n * 20 - 80 }),
  ).join('') +
  circle(0, -46, 12, '#6f8f4a') +
  line('M-8 -50 l4 6 M0 -54 v8 M8 -50 l-4 6', '#4f6b33', 3);
const grows = (name, size) => icon(name, { at: [0, -size / 2 + 3], size });
const good = [grows('four-leaf-clover', 68), grows('leafy-green', 70), grows('sunflower', 72)],
  bad = [grows('cactus', 70), grows('mushroom', 62), place(thistle, { scale: 0.9 })];
const plant = art => ({
  size: [124, 112],
  origin: [62, 98],
  art: place(oval(0, 0, 40, 8, '#22420f', { opacity: 0.25 }) + outline(place(art, { scale: 1.24 }), 2.5, '#fffbe8'), {
    at: [62, 98],
  }),
});

const folder = 'games/goat/mini4/sprites/';
export const grazing_game = [
  backdrop(
    'games/goat/rm_goat_game4.png',
    scene('mountains trees clouds chalet@470 goat_house@640', {
      horizon: 150,
      add: place(things.hay(190), { at: [250, 184] }) + clearing + open_gate,
    }),
  ),
  picture(`${folder}zabor_back.png`, piece(pen_back, [370, 175], [-200, 120, 570, 370])),
  picture(`${folder}zabor_front.png`, piece(pen_front, [275, 475], [-200, 400, 490, 90])),
  picture(`${folder}goat_kust122.png`, {
    size: [200, 130],
    art: place(things.bush(180, '#5fae4a'), { at: [100, 122] }),
  }),
  picture(`${folder}goat_mini1_vilu.png`, { size: [80, 190], art: place(fork, { at: [36, 100] }) }),
  picture(`${folder}goat_mini1_basket.png`, {
    size: [190, 130],
    art: place(props.basket_front(170), { at: [95, 120] }),
  }),
  [good, bad].flatMap((kinds, n) => kinds.map((art, kind) => picture(`${folder}plant_${kind}_${n}.png`, plant(art)))),
];
