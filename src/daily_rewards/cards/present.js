// The present: closed (the pig carries it like this, too) and opening.
import { box, circle, darker, glow, gradient, lighter, oval, place, rows, shape } from '#workshop';

/// Drawn around its middle: the box, and the lid with its bow, which comes off.
const ribbon = color => gradient([lighter(color, 0.35), color], 90);
const body = (color, band) =>
  oval(0, 74, 84, 10, '#000', { opacity: 0.12 }) +
  box(-70, -30, 140, 104, gradient([color, darker(color, 0.16)]), { round: 12 }) +
  rows([-46, 6], [-46, 50], [46, 6], [46, 50])
    .map(([x, y]) => circle(x, y, 6, lighter(color, 0.35)))
    .join('') +
  box(-15, -30, 30, 104, ribbon(band));
const bow = band =>
  rows(-1, 1)
    .map(side =>
      place(
        shape('M0 0 C14 -40 62 -44 60 -16 C58 8 22 8 0 0Z', gradient([lighter(band, 0.4), band])) +
          shape('M8 -4 C20 -22 42 -26 44 -15 C44 -4 22 -2 8 -4Z', darker(band, 0.2), { opacity: 0.45 }),
        { mirror: side < 0 },
      ),
    )
    .join('') + circle(0, -3, 12, lighter(band, 0.15));
const lid = (color, band) =>
  box(-80, -52, 160, 34, gradient([lighter(color, 0.3), color]), { round: 10 }) +
  box(-16, -52, 32, 34, ribbon(band)) +
  place(bow(band), { at: [0, -52] });
const inside = color =>
  box(-70, -30, 140, 30, darker(color, 0.5), { round: 10 }) + oval(0, -18, 58, 11, glow(['#fffbe0', '#ffe27a']));

const wraps = {
  red_2: ['#f4695b', '#ffd24a'],
  blue: ['#4fa6e8', '#ff8fb0'],
  red: ['#ef5d68', '#ffffff'],
  yellow: ['#ffc531', '#4fa6e8'],
};
/// The present on the pig's back.
export const closed_present = look => body(...wraps[look]) + lid(...wraps[look]);

const rays = Array.from({ length: 12 }, (_, n) =>
  place(shape('M-7 -34 L0 -190 L7 -34Z', '#fff3b0', { opacity: 0.75 }), { turn: n * 30 }),
).join('');
const in_each_wrap = (slot, draw) =>
  Object.entries({ default: wraps.red_2, ...wraps }).map(([skin, colors]) => ({
    slot,
    bone: slot,
    svg: draw(...colors),
    skin,
  }));

export const present = {
  size: [170, 190],
  origin: [0, 0],
  corner: [-85, -112],
  canvas: [-210, -290, 420, 390],
  bones: {
    whole: { at: [0, 74] },
    light: { parent: 'whole', at: [0, -30] },
    inside: { parent: 'whole', at: [0, 0] },
    body: { parent: 'whole', at: [0, 0] },
    lid: { parent: 'whole', at: [0, -30] },
  },
  parts: [
    {
      slot: 'light',
      bone: 'light',
      svg: place(circle(0, 0, 120, glow(['#fff6c4', '#ffe27a00'])) + rays, { at: [0, -30] }),
    },
    ...in_each_wrap('inside', inside),
    ...in_each_wrap('body', body),
    ...in_each_wrap('lid', lid),
  ],
  animations: {
    idle: {
      frames: 90,
      bones: {
        light: { scale: [[0, 0.01, 0.01]] },
        whole: {
          scale: rows([0, 1, 1, 'smooth'], [20, 1.04, 0.95, 'smooth'], [34, 0.97, 1.05, 'smooth'], [48, 1, 1]),
          turn: rows([0, 0], [50, 0, 'smooth'], [56, -3, 'smooth'], [64, 3, 'smooth'], [72, 0]),
        },
        lid: { move: rows([0, 0, 0], [28, 0, 0, 'smooth'], [36, 0, -9, 'smooth'], [44, 0, 0]) },
      },
    },
    action: {
      frames: 48,
      bones: {
        whole: {
          scale: rows([0, 1, 1, 'smooth'], [14, 1.14, 0.82, 'smooth'], [22, 0.9, 1.16, 'smooth'], [34, 1, 1]),
        },
        lid: {
          move: rows([0, 0, 0], [16, 0, 0, 'out'], [34, 70, -230, 'in'], [48, 150, -190]),
          turn: rows([0, 0], [16, 0], [48, 130]),
          scale: rows([0, 1, 1], [34, 1, 1], [46, 0.01, 0.01]),
        },
        light: {
          scale: rows([0, 0.01, 0.01], [16, 0.01, 0.01, 'out'], [30, 1.1, 1.1, 'smooth'], [48, 0.95, 0.95]),
          turn: rows([0, 0], [48, 25]),
        },
      },
    },
  },
};
