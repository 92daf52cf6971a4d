// The horse: hungry for hay, saddled and before the plough.
import { circle, gradient, icon, line, place, scene, shape, skeleton } from '#workshop';
import {
  adding,
  also,
  animals,
  blend,
  call,
  chew,
  eat,
  film,
  four_legged,
  idle,
  joy,
  puppet,
  renamed,
  together,
  walk,
  with_skin,
} from '#puppets';
import { bunch, hay } from './hay.js';
import { shoeing } from './shoeing.js';

const white_coat = { grey: 0.8, light: 0.45 };
const horse = { scale: 2.02, size: [480, 560], feet: [260, 530] };

/// Down to the feeder beside its feet; the mouth is in the hay at frame 18.
const bend = {
  frames: 40,
  every: 2,
  pose: (t, { graze, ahead }, frame) => {
    const down = frame < 18 ? Math.sin(((Math.PI / 2) * frame) / 18) : Math.cos(((Math.PI / 2) * (frame - 18)) / 22);
    return together(blend({}, graze, 0.82 * down), {
      tail: { turn: 8 * down },
      show: { ...(frame > 14 && frame < 26 && { mouth: 'open' }), ...(frame >= 18 && { hay: 'hay' }) },
    });
  },
};
const munch = rig => {
  const { pose, ...motion } = chew({ frames: 80, chews: 4 });
  return { ...motion, pose: t => together(pose(t, rig), t < 0.7 ? { show: { hay: 'hay' } } : {}) };
};
const with_hay = figure => {
  const [x, y] = figure.bones.muzzle.at;
  const hay = place(bunch(50, 24, 17, 'mouthful'), { at: [x, y + 20] });
  return adding(figure, 'mouth', [{ slot: 'hay', bone: 'muzzle', svg: hay, at_rest: false }]);
};
/// The code leans the head toward a handful by four bones in a row, from the neck to the muzzle.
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
const hungry = () =>
  leaning(
    renamed(
      puppet('horse', 'front', {
        ...horse,
        dress: with_hay,
        motions: { Idle: idle({ frames: 150 }), Beret: bend, Eat: munch },
      }),
      { neck: 'main47', head: 'main43' },
    ),
  );

/// Saddle, collar, and the plough behind: each shows in the animations that want it.
function harnessed(figure) {
  const [x, y] = figure.bones.torso.at,
    [nx, ny] = figure.bones.neck.at,
    hidden = (slot, bone, svg) => ({ slot, bone, svg, at_rest: false });
  const saddle =
    shape(
      `M${x - 32} ${y - 44} Q${x} ${y - 32} ${x + 34} ${y - 46} L${x + 30} ${y + 6} Q${x} ${y + 16} ${x - 26} ${y + 6}Z`,
      '#4f8fd0',
    ) +
    shape(
      `M${x - 28} ${y - 50} Q${x} ${y - 34} ${x + 32} ${y - 54} L${x + 22} ${y - 20} Q${x} ${y - 12} ${x - 20} ${y - 20}Z`,
      '#a5613a',
      { stroke: '#7d4526', 'stroke-width': 2.5 },
    ) +
    line(`M${x} ${y + 8} V${y + 36}`, '#7d4526', 6) +
    circle(x, y + 14, 6, '#f2c14e');
  const collar =
    shape(
      `M${nx - 34} ${ny - 30} C${nx - 10} ${ny - 48} ${nx + 26} ${ny - 34} ${nx + 24} ${ny} C${nx + 22} ${ny + 34} ${nx - 8} ${ny + 46} ${nx - 26} ${ny + 36} ` +
        `C${nx - 4} ${ny + 28} ${nx + 6} ${ny + 12} ${nx + 6} ${ny - 4} C${nx + 4} ${ny - 20} ${nx - 14} ${ny - 24} ${nx - 34} ${ny - 30}Z`,
      '#d9483b',
      { stroke: '#a8332a', 'stroke-width': 2.5 },
    ) + circle(nx - 10, ny + 38, 7, '#f2c14e');
  const plough =
    line(`M${x - 40} ${y + 14} L${x + 130} ${y + 34}`, '#b5793f', 8) +
    line(`M${x + 120} ${y + 34} L${x + 172} ${y - 12} M${x + 124} ${y + 34} L${x + 160} ${y + 96}`, '#9a6238', 9) +
    line(`M${x + 166} ${y - 14} h14`, '#7d4526', 8) +
    shape(
      `M${x + 134} ${y + 62} L${x + 176} ${y + 74} L${x + 150} ${y + 102} Q${x + 130} ${y + 92} ${x + 134} ${y + 62}Z`,
      gradient(['#c6d2da', '#8fa1ae']),
      { stroke: '#71838f', 'stroke-width': 2 },
    );
  return adding(
    adding(figure, 'body', [hidden('saddle', 'torso', saddle), hidden('plough', 'whole', plough)]),
    'mane',
    [hidden('collar', 'neck', collar)],
  );
}
const wearing = (motion, ...things) => also(motion, { show: Object.fromEntries(things.map(name => [name, name])) });
const at_work = () =>
  puppet('horse', 'front', {
    scale: 0.86,
    size: [386, 256],
    feet: [128, 243],
    dress: harnessed,
    motions: {
      Idle1: idle(),
      Idle2: wearing(idle(), 'saddle'),
      Idle5: wearing(idle(), 'collar'),
      Idle3: wearing(idle(), 'saddle', 'collar'),
      Idle4: wearing(idle(), 'saddle', 'collar', 'plough'),
      Walk: wearing(walk({ speed: 2 }), 'saddle', 'collar', 'plough'),
    },
  });

export default [
  hay,
  shoeing,
  skeleton('games/horse/mini1/spr_horse_mini1_horse.json', with_skin(hungry(), 'skin', white_coat)),
  skeleton('games/horse/mini3/spr_horse_mini3_horse.json', with_skin(at_work(), 'skin', white_coat)),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('meadow sun clouds fence hay flowers'),
    figure: four_legged(animals.horse),
    head: 190,
    reach: 82,
    scale: 1.2,
    treat: icon('red-apple', { at: [0, -32], size: 74 }),
    moves: { come: walk({ speed: 4.8 }), greet: call(), wait: idle(), eat: eat(), joy: joy() },
  }),
];
