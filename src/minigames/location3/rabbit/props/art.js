// The rabbit's hutch, built from twelve parts.
import { box, circle, gradient, icon, line, oval, picture, place, props, shape, skeleton } from '#workshop';
import { as_built, built, chew, guest, in_hand, jump, puppet, sequence, step } from '#puppets';

const { plank, boards, barred } = props,
  wood = '#d99a5c';
const legs =
  [-210, 210].map(x => plank(x - 15, -46, 30, 92, '#b97f45')).join('') + plank(-236, -50, 472, 26, '#c98f50');
const hay =
  shape('M-90 22 C-84 -16 -40 -26 0 -24 C44 -28 86 -14 90 22Z', '#e8c25e') +
  place(props.straws(170, 'hutch', 26), { at: [0, -4] });
const bottle =
  box(-15, -46, 30, 70, gradient(['#c8eefb', '#6fcdf2']), { round: 12, stroke: '#4f9fc8', 'stroke-width': 3 }) +
  box(-12, -58, 24, 16, '#f4695b', { round: 5 }) +
  line('M0 24 V40 H-16', '#8a9bab', 7);
const bowl =
  shape('M-38 -8 H38 L28 20 H-28Z', '#8fb6ea', { stroke: '#4f7fc0', 'stroke-width': 3 }) +
  [-18, 0, 18].map(x => place(icon('carrot', { size: 30 }), { at: [x, -16], turn: x })).join('');
const bed = boards(126, 120, '#e3b274') + shape('M-34 60 V10 A34 34 0 0 1 34 10 V60Z', '#6b4a30');
const door = barred(120, 150, '#f7dfb4') + circle(-42, 6, 7, '#f2c14e', { stroke: '#c9922a', 'stroke-width': 2 });
const parts = [
  [legs, [280, 366], [480, 110]],
  [plank(-226, -22, 452, 44, wood), [280, 310], [456, 52]],
  [boards(430, 200, '#f0d3a0'), [280, 208], [434, 206]],
  [boards(30, 206, '#c98f50', 1), [70, 208], [40, 210]],
  [boards(30, 206, '#c98f50', 1), [490, 208], [40, 210]],
  [bed, [150, 246], [130, 126]],
  [hay, [330, 292], [190, 60]],
  [bowl, [300, 286], [90, 60]],
  [bottle, [446, 200], [50, 110]],
  [barred(268, 200, '#f3ddb6'), [218, 210], [272, 206]],
  [door, [418, 234], [124, 156]],
  [props.roof(520, 96), [280, 78], [530, 104]],
].map(one => step(...one));
const whole = { size: [560, 420], first: 1, order: [1, 2, 3, 6, 7, 8, 9, 4, 5, 10, 11, 12] };
export const small_hutch = as_built(parts, whole, 124);

/// When the hutch is done, the rabbit that waited beside it hops through the open door, sits down and nibbles until
/// the win is celebrated.
const rabbit = guest(
  'rabbit',
  puppet('rabbit', 'front', {
    scale: 0.8,
    motions: {
      moves_in: sequence([
        [175, jump({ frames: 35 })],
        [280, chew({ frames: 70 })],
      ]),
    },
  }),
);
const moving_in = rabbit.plays('moves_in');
const seen = Object.fromEntries(
  rabbit.parts
    .filter(({ at_rest }) => at_rest !== false)
    .map(({ slot, attachment = slot }) => [slot, { attachment: [[0, attachment]] }])
    .reverse(),
);
const hutch = (() => {
  const made = built({
    ...whole,
    canvas: [-150, -170, 880, 640],
    steps: parts,
    base: oval(280, 408, 240, 14, '#22420f', { opacity: 0.2 }),
    more: all => ({
      action: {
        has: all,
        frames: moving_in.frames,
        moves: {
          step_11: {
            scale: [
              [0, 1, 1, 'smooth'],
              [14, 0.15, 1],
            ],
          },
        },
      },
    }),
  });
  const parts_with = [...made.parts, ...rabbit.parts.map(part => ({ ...part, at_rest: false }))],
    { action } = made.animations;
  return {
    ...made,
    bones: { ...made.bones, ...rabbit.bones },
    parts: parts_with,
    animations: {
      ...made.animations,
      action: {
        ...action,
        bones: {
          ...action.bones,
          ...moving_in.bones,
          rabbit: {
            move: [
              [0, 628, 390, 'smooth'],
              [35, 628, 390, 'smooth'],
              [70, 596, 396, 'smooth'],
              [105, 560, 398, 'smooth'],
              [140, 515, 390, 'smooth'],
              [171, 424, 306],
            ],
            scale: [
              [0, 1, 1],
              [140, 1, 1, 'smooth'],
              [171, 0.9, 0.9],
            ],
          },
        },
        slots: { ...action.slots, ...seen, ...moving_in.slots },
      },
    },
  };
})();

export default [
  skeleton('games/rabbit/mini2/sprites/building_cage.json', hutch),
  parts.map((one, n) => picture(`games/rabbit/mini2/sprites/item_${n + 1}.png`, in_hand(one, n ? 1 : 0.7))),
];
