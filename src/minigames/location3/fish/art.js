// The fish: their pond, what its games need, and their film.
import { box, circle, darker, gradient, line, random, shape } from '#workshop';
import { cleaning_game } from './cleaning.js';
import { feeding_game } from './feeding.js';
import { pond_scene } from './pond.js';
import { who_lives_there } from './film.js';

// --- the film's scene: under water -----------------------------------------------------------------------------------
const weed = (x, high, color) =>
  [0, 16, -14]
    .map((dx, n) =>
      line(
        `M${x + dx} 640 q${n % 2 ? 26 : -26} ${-high * 0.25} 0 ${-high * 0.5} t${dx * 0.4} ${-high * (0.5 - n * 0.08)}`,
        n ? darker(color, 0.1) : color,
        15,
      ),
    )
    .join('');
const coral = (x, y, color) =>
  line(
    `M${x} ${y} v-70 M${x} ${y - 30} q-34 -6 -38 -46 M${x} ${y - 44} q32 -6 36 -44 M${x - 26} ${y - 54} q-22 2 -26 -18`,
    color,
    18,
  ) + line(`M${x - 4} ${y} v-66`, '#ffffff', 4, { opacity: 0.35 });
const under_water = (() => {
  const next = random('under water'),
    bubbles = Array.from({ length: 26 }, () => [next() * 1300 - 140, next() * 700 - 200, 5 + next() * 13])
      .map(
        ([x, y, r]) =>
          circle(x, y, r, '#ffffff', { opacity: 0.28 }) +
          circle(x - r * 0.3, y - r * 0.3, r * 0.25, '#ffffff', { opacity: 0.7 }),
      )
      .join('');
  const rays = [80, 360, 640, 900]
    .map(x => shape(`M${x} -263 L${x + 90} -263 L${x - 60} 560 L${x - 220} 560Z`, '#ffffff', { opacity: 0.07 }))
    .join('');
  return (
    box(-188, -263, 1400, 1101, gradient(['#8fe0f5', '#4bb4e6', '#2a86c9', '#2a7ab8'])) +
    rays +
    shape('M-188 470 Q60 400 300 452 T760 440 T1212 470 V838 H-188Z', '#5fa9c9') +
    weed(90, 330, '#3fae7a') +
    weed(930, 380, '#4bbb6a') +
    weed(1040, 260, '#3fae7a') +
    shape('M-188 560 Q100 500 420 540 T1212 530 V838 H-188Z', gradient(['#f6e2a8', '#e6c884'])) +
    coral(200, 560, '#ff8f8a') +
    coral(820, 556, '#ffb35c') +
    bubbles
  );
})();

export default [pond_scene, feeding_game, cleaning_game, who_lives_there(under_water)];
