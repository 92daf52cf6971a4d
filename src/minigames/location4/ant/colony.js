// The ants' home: a slab of earth with chambers and tunnels, and a glass box of sand in front of it. All hollows are
// drawn where colony.json lets the ants walk.
import { readFileSync } from 'node:fs';
import {
  backdrop,
  box,
  darker,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  random,
  rows,
  scene,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { pieces } from '#puppets';

const { zones, tunnels, arena } = JSON.parse(readFileSync(new URL('./colony.json', import.meta.url)));
const path = points => 'M' + points.map(point => point.join(' ')).join(' L');
const chambers = zones.filter((_, n) => n !== arena).map(({ floor }) => path(floor) + 'Z');
/// An ant is drawn upwards from the point where it walks, so the hollows are moved up, too.
const head_room = 13;
const hollows = (color, rim) =>
  place(
    chambers.map(way => shape(way, color, { stroke: color, 'stroke-width': 32 + rim, 'stroke-linejoin': 'round' })) +
      tunnels.map(way => line(path(way), color, 32 + rim)).join(''),
    { at: [0, -head_room] },
  );

const earth = '#cf9460',
  tunnel = '#ffe7b4',
  sand = '#ffe09a',
  glass = '#cfeefb';

// --- the slab --------------------------------------------------------------------------------------------------------
/// Takes art in room coordinates and puts it into a picture of the given size and middle; `more` is how much further it
/// reaches up. It is a place, not a body, so it stays flat.
const part = (name, [width, height], [x, y], art, more = 0) =>
  picture(`games/tesk_4/ant/${name}.png`, {
    size: [width, height + more],
    origin: [width / 2, height / 2 + more],
    art: unlit(place(art, { at: [width / 2 - x, height / 2 + more - y] })),
  });

/// The earth begins above the feelers of the ants in the highest chambers.
const top = 120;
const wood = gradient(['#f7c67d', '#dc9a4f']);
const frame =
  box(199, top - 13, 676, 542 - top, wood, { round: 30, stroke: '#b5762f', 'stroke-width': 4 }) +
  box(214, top, 646, 524 - top, darker(earth, 0.3), { round: 20 });

const pebbles = (() => {
  const next = random('pebbles of the ants');
  return Array.from({ length: 60 }, () =>
    oval(225 + next() * 620, 160 + next() * 250, 4 + next() * 7, 3 + next() * 4, next() > 0.5 ? '#e3b07c' : '#b57a48', {
      opacity: 0.7,
    }),
  ).join('');
})();
const grains = (() => {
  const next = random('sand of the ants');
  return Array.from({ length: 90 }, () =>
    oval(222 + next() * 628, 456 + next() * 70, 2.6, 1.6, next() > 0.5 ? '#fff3c9' : '#e3b963'),
  ).join('');
})();
/// A holder in the earth for a flask.
const holder = x =>
  box(x - 31, top + 4, 62, 280 - top, darker(earth, 0.26), { round: 16 }) +
  box(x - 25, top + 4, 50, 274 - top, darker(earth, 0.4), { round: 12 });
const slab =
  box(214, top, 646, 520 - top, gradient([lighter(earth, 0.12), earth, darker(earth, 0.06)]), { round: 20 }) +
  pebbles +
  holder(275) +
  holder(797) +
  hollows(darker(earth, 0.3), 8) +
  hollows(darker(tunnel, 0.16), 0) +
  place(hollows(tunnel, -7), { at: [0, 3] }) +
  shape('M214 432 H860 V504 Q860 526 840 526 H234 Q214 526 214 504Z', gradient(['#c98f55', '#e3b06c'])) +
  shape('M527 432 Q530 404 561 404 Q592 404 595 432 L604 458 H518Z', tunnel) +
  shape(
    'M214 454 Q380 446 540 453 T860 452 V504 Q860 526 840 526 H234 Q214 526 214 504Z',
    gradient([lighter(sand, 0.25), sand]),
  ) +
  grains;

/// Pebbles along the near rim of a chamber. They cover the feet of the ants there, but must not cover the heads of the
/// ants in the chamber below.
const extent = floor => {
  const [xs, ys] = [0, 1].map(axis => floor.map(point => point[axis]));
  return { left: Math.min(...xs), right: Math.max(...xs), top: Math.min(...ys), bottom: Math.max(...ys) };
};
const rooms = zones.filter((_, n) => n !== arena).map(({ floor }) => extent(floor));
const rim_of = ({ left, right, bottom }) =>
  [0.2, 0.45, 0.75]
    .map((share, n) => oval(left + (right - left) * share, bottom + 7, 9 - n * 2, 4, n % 2 ? '#f6d09a' : '#d29d5c'))
    .join('');
const has_room_below = ({ left, right, bottom }) =>
  !rooms.some(room => room.top > bottom && room.top < bottom + 60 && room.left < right && room.right > left);
const rims = rooms.filter(has_room_below).map(rim_of).join('');
const rims_behind = rooms
  .filter(room => !has_room_below(room))
  .map(rim_of)
  .join('');

// --- the glass box ---------------------------------------------------------------------------------------------------
const back_rim =
  line('M222 345 H852', glass, 5, { opacity: 0.75 }) +
  line('M222 345 L205 376 M852 345 L869 376', glass, 5, { opacity: 0.75 });
const front =
  box(204, 376, 668, 151, glass, { round: 14, opacity: 0.13 }) +
  box(204, 376, 668, 151, 'none', { round: 14, stroke: glass, 'stroke-width': 5, opacity: 0.85 }) +
  line('M206 378 H870', '#ffffff', 5, { opacity: 0.8 }) +
  line('M236 398 L226 470 M256 398 L250 432', '#ffffff', 7, { opacity: 0.55 }) +
  line('M842 470 L848 400', '#ffffff', 6, { opacity: 0.4 });

/// Thin and clear: the ants and their ways show through it.
const lid_art =
  shape('M-292 -22 H348 L366 6 Q367 20 352 20 H-298 Q-312 20 -310 6Z', '#bfe9fb', {
    'fill-opacity': 0.14,
    stroke: '#bfe9fb',
    'stroke-width': 3,
    'stroke-linejoin': 'round',
  }) + line('M-304 13 H360', '#bfe9fb', 5, { opacity: 0.6 });
/// On the front edge, where it hides nothing.
const handle = (colors, rim) =>
  shape('M-22 10 C-22 46 78 46 78 10 L60 10 C60 26 -4 26 -4 10Z', gradient(colors), {
    stroke: rim,
    'stroke-width': 4,
    'stroke-linejoin': 'round',
  });
const fades = attachment => ({
  attachment: [[0, attachment]],
  color: [
    [0, 'ffffffff'],
    [34, 'ffffffff'],
    [60, 'ffffff00'],
  ],
});
/// Only the skin "opens" makes the handle stand out.
const lid = pieces({
  size: [730, 150],
  origin: [0, 0],
  corner: [-340, -80],
  canvas: [-360, -330, 770, 420],
  pieces: {
    lid: { svg: lid_art, at: [360, 10] },
    handle: { svg: handle(['#d3f0fc', '#a3d9f0'], '#5fb3d9'), bone: 'lid' },
  },
  parts: [
    {
      slot: 'handle',
      bone: 'lid',
      svg: handle(['#ffcf66', '#f29a2e'], '#c97818'),
      attachment: 'handle',
      skin: 'opens',
    },
  ],
  animations: {
    action: {
      frames: 60,
      moves: {
        lid: {
          turn: [
            [0, 0, 'smooth'],
            [14, 3, 'smooth'],
            [60, 30],
          ],
          move: [
            [0, 0, 0, 'in'],
            [60, 160, -240],
          ],
        },
      },
      slots: { lid: fades('lid'), handle: fades('handle') },
    },
  },
});

/// A table with its far edge at this height.
export const table = (y, color = '#e0a96c') =>
  box(-188, y, 1400, 850 - y, gradient([lighter(color, 0.12), darker(color, 0.06)])) +
  box(-188, y, 1400, 10, lighter(color, 0.4));
/// The checks of a picnic cloth.
const checks = Array.from({ length: 18 }, (_, n) => box(-180 + n * 80, 516, 40, 340, '#ffffff', { opacity: 0.3 })).join(
  '',
);
/// Strings of party flags.
const pennants =
  line('M-188 30 Q60 130 300 62 T780 62 T1212 30', '#b98456', 4) +
  rows([-120, 50], [-50, 70], [20, 84], [90, 88], [160, 84], [230, 74], [300, 58], [370, 44], [440, 37], [510, 38])
    .concat(rows([580, 46], [650, 60], [720, 70], [790, 66], [860, 64], [930, 60], [1000, 56], [1070, 48], [1140, 42]))
    .map(([x, y], n) =>
      shape(`M${x - 20} ${y} H${x + 20} L${x} ${y + 42}Z`, ['#f2917f', '#ffd05c', '#7cc6e8', '#8ed07a'][n % 4]),
    )
    .join('');
const under_home = oval(536, 536, 360, 16, '#7a4a24', { opacity: 0.28 });

export const colony = [
  // Each game has its own table.
  backdrop(
    'games/tesk_4/ant/rm_ant_game1.png',
    scene('nursery window@130 plant@968', { land: 'jungle', wall: '#bfe3f5', add: table(506) + under_home }),
  ),
  backdrop(
    'games/tesk_4/ant/rm_ant_game2.png',
    scene('jungle palms clouds ant_house@930', { add: table(506, '#e88f7a') + checks + under_home }),
  ),
  backdrop(
    'games/tesk_4/ant/rm_ant_game3.png',
    scene('room', { land: 'jungle', wall: '#cfe8f2', add: pennants + table(506, '#8fc6a0') + under_home }),
  ),
  backdrop(
    'games/tesk_4/ant/rm_ant_game4.png',
    scene('workshop window@900', { land: 'jungle', add: table(506, '#b9cdd8') + under_home }),
  ),
  part('formicarium_7', [680, 400], [537, 331], frame, 30),
  part('form', [660, 380], [535, 340], unlit(slab, rims_behind), 30),
  part('form_up', [660, 380], [535, 340], unlit(rims)),
  part('form_glass_back_2', [680, 210], [537, 424], back_rim),
  part('form_glass_front_2', [680, 170], [538, 443], front),
  skeleton('games/tesk_4/ant/form_top.json', lid),
];
