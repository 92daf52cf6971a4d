// The hungry horse: it bends to the manger and chews with hay between its lips.
import { place } from '#workshop';
import {
  adding,
  arc,
  between,
  blend,
  chew,
  idle,
  jump,
  new_coats,
  puppet,
  renamed,
  together,
  wave,
  with_skin,
} from '#puppets';
import { bunch } from './straw.js';

const horse = { scale: 1.92, size: [480, 560], feet: [260, 530] };

/// Down to the manger beside its feet; the mouth is in the hay at frame 18.
const bend = {
  frames: 40,
  every: 2,
  pose: (t, { graze, ahead }, frame) => {
    const down = frame < 18 ? Math.sin(((Math.PI / 2) * frame) / 18) : Math.cos(((Math.PI / 2) * (frame - 18)) / 22);
    return together(blend({}, graze, down), {
      tail: { turn: 8 * down },
      show: { ...(frame > 14 && frame < 26 && { mouth: 'open' }), ...(frame >= 18 && { hay: 'hay' }) },
    });
  },
};
/// What it does besides chewing, the happier the more.
const joys = [
  () => ({}),
  t => ({ tail: { turn: 20 * wave(t, 3) }, ear_left: { turn: 14 * arc(between(t, 0.3, 0.6)) } }),
  (t, { step }) => {
    const stamp = arc(between(t, 0.3, 0.48)) + arc(between(t, 0.52, 0.7));
    return {
      tail: { turn: 20 * wave(t, 4) },
      head: { turn: 4 * wave(t, 2), move: [0, -4 * Math.abs(wave(t, 2))] },
      feet: { front_near: { at: [0, -step * 0.3 * stamp], turn: 20 * stamp } },
    };
  },
  (t, rig) => (t > 0.45 ? jump({ height: 13 }).pose(between(t, 0.45, 1), rig) : { tail: { turn: 20 * wave(t, 4) } }),
];
const munch = joy => rig => {
  const { pose, ...motion } = chew({ frames: 80, chews: 4 });
  return {
    ...motion,
    pose: t => together(pose(t, rig), joy(t, rig), t < 0.7 ? { show: { hay: 'hay' } } : {}),
  };
};
const with_hay = figure => {
  const [x, y] = figure.bones.muzzle.at;
  const hay = place(bunch(50, 24, 17, 'mouthful'), { at: [x, y + 20] });
  return adding(figure, 'mouth', [{ slot: 'hay', bone: 'muzzle', svg: hay, at_rest: false }]);
};
/// The game leans the head toward a handful by four bones in a row, from the neck to the muzzle.
const leaning = figure => {
  const { whole, body, main47: neck, main43: head, muzzle, ...others } = figure.bones;
  return {
    ...figure,
    bones: {
      whole,
      body,
      main47: neck,
      main48: { parent: 'main47', at: head.at },
      main43: { ...head, parent: 'main48' },
      main44: { parent: 'main43', at: muzzle.at },
      muzzle: { ...muzzle, parent: 'main44' },
      ...others,
    },
  };
};
const figure = leaning(
  renamed(
    puppet('horse', 'front', {
      ...horse,
      dress: with_hay,
      motions: {
        Idle: idle({ frames: 150 }),
        Beret: bend,
        ...Object.fromEntries(joys.map((joy, n) => [`Eat${n}`, munch(joy)])),
      },
    }),
    { neck: 'main47', head: 'main43' },
  ),
);
export const hungry_horse = with_skin(figure, 'skin', new_coats.horse);
