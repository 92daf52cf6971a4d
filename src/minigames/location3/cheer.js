// Somebody who looks on while the child works, for cheer.h: over a flower box at the window, or over a bush.
import { box, place, things } from '#workshop';
import { alive, arc, upper_half, wave } from '#puppets';

/// From a smile (0) to laughing and dancing (2).
const glad = much => ({
  frames: 48 + 24 * much,
  every: 2,
  pose: t => ({
    body: { move: [0, -4 * much * Math.abs(wave(t, much + 1))], turn: 2.5 * much * wave(t, much + 1) },
    head: { turn: (6 + 3 * much) * arc(t) * wave(t, much + 1), move: [0, 2 * much * wave(t, 2 * much + 2)] },
    ear_left: { turn: -8 * much * arc(t) },
    ear_right: { turn: 8 * much * arc(t) },
    show: { mouth: much ? 'laugh' : 'smile', lids: t > 0.08 && t < 0.92 ? 'happy' : null },
  }),
});
export const gladness = { glad_0: glad(0), glad_1: glad(1), glad_2: glad(2) };

const flower_box = width =>
  [-0.4, -0.2, 0, 0.2, 0.4]
    .map((share, n) =>
      place(things.flower(34, ['#ff9fc0', '#ffe27a', '#ffffff', '#c9b6ff', '#ffb27a'][n]), { at: [share * width, -8] }),
    )
    .join('') + box(-width / 2, -8, width, 34, '#e0915c', { round: 8, stroke: '#a8633c', 'stroke-width': 3 });

/// Only what is above `lowest` is seen. The skin says what is in front: 'window' or 'meadow'.
export const onlooker = (figure, { lowest, rests, scale }) => {
  const fronts = { window: flower_box(150), meadow: place(things.bush(210), { at: [0, 34] }) };
  const in_front = Object.entries(fronts).map(([skin, svg]) => ({
    slot: 'front',
    bone: 'root',
    skin,
    svg: place(svg, { at: [0, lowest - 8] }),
  }));
  return alive(upper_half(figure, lowest), {
    scale,
    motions: { idle: rests, ...gladness },
    // A bird's wings would hang out below.
    dress: half => ({ ...half, parts: [...half.parts.filter(({ slot }) => !/^wing_/.test(slot)), ...in_front] }),
  });
};
