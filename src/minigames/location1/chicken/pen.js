// The yard in the evening: a meadow, and the pen with the hen house on its right.
import {
  backdrop,
  circle,
  gradient,
  ground,
  inked,
  oval,
  picture,
  place,
  props,
  random,
  scene,
  shape,
  things,
} from '#workshop';

/// Stones along the pen's edge, larger toward the viewer, with a gap where the hens go in.
const stone = n =>
  ground(0, 8, 40, 9) + inked(oval(0, 0, 17 + (n % 3) * 3, 12 + (n % 2) * 2, ['#d6d0c4', '#c4bdaf', '#e0dbd0'][n % 3]));
const edge_stones = Array.from({ length: 24 }, (_, n) => n / 21)
  .filter(near => near < 0.24 || near > 0.48)
  .map((near, n) =>
    place(stone(n), { at: [774 - 70 * near, 206 + 400 * near + 120 * near ** 2], scale: 0.8 + 0.5 * near }),
  )
  .join('');

const sand = shape('M772 196 L1212 196 V838 H688 L704 726Z', gradient(['#f2dcae', '#e8cb94', '#dfbd80']));

const house =
  oval(0, 2, 92, 10, '#3b2a14', { opacity: 0.2 }) +
  place(props.boards(150, 92, '#f0b46a', 6), { at: [0, -46] }) +
  shape('M-24 0 V-34 A24 24 0 0 1 24 -34 V0Z', '#6b4226', { stroke: '#fff3dc', 'stroke-width': 5 }) +
  circle(52, -52, 11, '#6b4226', { stroke: '#fff3dc', 'stroke-width': 4 }) +
  circle(-52, -52, 11, '#6b4226', { stroke: '#fff3dc', 'stroke-width': 4 }) +
  place(props.roof(200, 56), { at: [0, -112] });

/// Their supper, heaped on a flat dish.
const next = random('supper');
const grain =
  ground(0, 10, 72) +
  oval(0, 6, 34, 12, '#b9794a') +
  oval(0, 2, 34, 12, '#d99a63') +
  oval(0, 1, 28, 9, '#a96d3a') +
  Array.from({ length: 40 }, () => [next() * 2 * Math.PI, Math.sqrt(next())])
    .map(([turn, far]) => [25 * far * Math.cos(turn), 6 * far * Math.sin(turn) - 8 * (1 - far)])
    .sort((a, b) => a[1] - b[1])
    .map(([x, y], n) => oval(x, y, 4.5, 3.4, ['#ffd76a', '#f5b93c', '#ffe59a'][n % 3]))
    .join('');

export const dish = picture('games/chicken/mini3/dish.png', { size: [90, 44], art: place(grain, { at: [45, 20] }) });

export const pen = backdrop(
  'sprites/bg/rm_chicken_game3.png',
  scene('meadow evening trees clouds flowers tractor@298', {
    horizon: 150,
    add:
      sand +
      place(things.fence(772, 1212), { at: [0, 200] }) +
      place(house, { at: [880, 232], scale: 0.9 }) +
      edge_stones,
  }),
  { shown: 0.9 },
);
