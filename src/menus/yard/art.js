// The first farm: five stables around a yard. The scene shows them empty; each animal has a picture of its own.
import {
  backdrop,
  box,
  darker,
  gradient,
  glow,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  things,
} from '#workshop';
import { still } from '#puppets';
import { house_of } from '../animals/art.js';

/// Where each stable stands and how wide it is; where the game puts its animal and its light; what the animal wishes
/// for, and on which side of its thought it stands.
const stables = [
  { name: 'horse', at: [250, 284], wide: 150, animal: [269, 326], light: [272, 327], wish: 'carrot', side: 1 },
  { name: 'cow', at: [402, 296], wide: 160, animal: [378, 301], light: [380, 298], wish: 'herb', side: -1 },
  { name: 'chicken', at: [832, 292], wide: 170, animal: [839, 307], light: [833, 306], wish: 'ear-of-corn', side: 1 },
  { name: 'pig', at: [652, 318], wide: 174, animal: [640, 337], light: [697, 322], wish: 'red-apple', side: 0 },
  { name: 'dog', at: [342, 484], wide: 172, animal: [332, 492], light: [336, 494], wish: 'bone', side: 1 },
].map((one, n) => ({ id: n + 1, ...one }));
const size = ({ wide }) => [wide, Math.round(wide * 0.93)];
/// The origin that centres a picture on its stable, though the game places it elsewhere.
const seen_from = (point, [wide, high], { at }) => [wide / 2 + point[0] - at[0], high / 2 + point[1] - at[1]];

const empty = stable => {
  const [wide, high] = size(stable);
  return place(still(house_of(stable.name), [wide, high], { animation: 'sad' }), {
    at: [stable.at[0] - wide / 2, stable.at[1] - high / 2],
  });
};
/// The flag flies from it.
const tower =
  box(276, 140, 62, 190, gradient(['#f3ead8', '#d9cdb4'], 90), { stroke: '#b8a98a', 'stroke-width': 2 }) +
  [180, 220, 260].map(y => line(`M277 ${y} H337`, '#c9bb9c', 3)).join('') +
  shape('M268 144 Q272 96 307 94 Q342 96 346 144Z', gradient(['#f08a7a', '#d9534a']), {
    stroke: darker('#d9534a', 0.2),
    'stroke-width': 2,
  });
const pond =
  oval(832, 486, 118, 40, '#d9bd84') +
  oval(832, 484, 108, 34, '#5fbfe9') +
  oval(806, 478, 40, 7, lighter('#5fbfe9', 0.35)) +
  place(things.reeds(64), { at: [922, 474] });

/// Bubbles rise to it from the animal that is thinking. The right third stays free for the sad mark.
const thought = ({ id, wish, side }) =>
  picture(`menu/img/think_${id}.png`, {
    size: [150, 132],
    art:
      place(props.thought(124), { at: [75 - 5 * side, 64], mirror: side < 0 }) +
      icon(wish, { at: [side < 0 ? 62 : 56, 60], size: 50 }),
  });
const light = stable =>
  picture(`menu/img/light_${stable.id}.png`, {
    size: [290, 270],
    origin: seen_from(stable.light, [290, 270], stable),
    art: oval(145, 135, 145, 135, glow(['#fffbd0', '#fff6b0', '#fff3a0b0', '#fff0a000'])),
  });
const inside = stable =>
  picture(`menu/img/inside_${stable.id}.png`, {
    size: size(stable),
    origin: seen_from(stable.animal, size(stable), stable),
    art: still(house_of(stable.name), size(stable), { animation: 'sad', skin: 'animal' }),
  });

export default [
  backdrop(
    'sprites/bg/rm_menu_1.png',
    scene('yard trees fence', { add: tower + pond + stables.map(empty).join(''), sky: false }),
    { shown: 0.9 },
  ),
  ...stables.flatMap(stable => [thought(stable), light(stable), inside(stable)]),
];
