// The yard in the evening: a meadow, and the pen with the hen house on its right.
import { backdrop, box, circle, darker, gradient, lighter, oval, place, props, scene, shape, things } from '#workshop';

const wood = '#e9c08a',
  dark = darker(wood, 0.28);

/// Posts that come toward the viewer, each larger than the one behind it, with a gap where the hens go in.
const post =
  oval(0, 0, 16, 5, '#3b2a14', { opacity: 0.2 }) +
  box(-9, -66, 18, 67, gradient([lighter(wood, 0.2), wood], 90), { round: 8, stroke: dark, 'stroke-width': 2.5 });
const near_fence = [0, 0.07, 0.14, 0.21, 0.5, 0.58, 0.66, 0.74, 0.82, 0.9, 0.98]
  .map(near => place(post, { at: [824 - 70 * near, 206 + 400 * near + 120 * near ** 2], scale: 1 + 0.5 * near }))
  .join('');

const sand = shape('M822 196 L1212 196 V838 H738 L754 726Z', gradient(['#f2dcae', '#e8cb94', '#dfbd80']));

const house =
  oval(0, 2, 92, 10, '#3b2a14', { opacity: 0.2 }) +
  place(props.boards(150, 92, '#f0b46a', 6), { at: [0, -46] }) +
  shape('M-24 0 V-34 A24 24 0 0 1 24 -34 V0Z', '#6b4226', { stroke: '#fff3dc', 'stroke-width': 5 }) +
  circle(52, -52, 11, '#6b4226', { stroke: '#fff3dc', 'stroke-width': 4 }) +
  circle(-52, -52, 11, '#6b4226', { stroke: '#fff3dc', 'stroke-width': 4 }) +
  place(props.roof(200, 56), { at: [0, -112] });

const evening = box(-188, -263, 1400, 560, gradient(['#f08a63', '#f9ad72', '#ffd591', '#fff0c9']));

export const pen = backdrop(
  'sprites/bg/rm_chicken_game3.png',
  evening +
    scene('meadow trees clouds flowers', {
      horizon: 150,
      sky: false,
      add:
        sand +
        place(things.fence(822, 1212), { at: [0, 200] }) +
        place(house, { at: [908, 232], scale: 0.9 }) +
        near_fence,
    }),
  { shown: 0.9 },
);
