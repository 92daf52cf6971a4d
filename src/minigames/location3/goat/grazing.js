// Goats to the meadow: the pen that they leave, plants that they like and plants that they don't.
import { backdrop, circle, icon, line, outline, oval, picture, place, props, scene, things } from '#workshop';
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
  gate = [262, 478];
const pen_back = fence([[-250, 204], corner, gate], [9, 5]),
  pen_front = fence([[-250, 478], gate], [8]);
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
    scene('mountains trees clouds goat_house@640', { horizon: 150, add: place(things.hay(190), { at: [250, 184] }) }),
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
