// The chameleon's film: a fly looks for it, and finds a sofa with eyes.
import { icon, oval, place, scene } from '#workshop';
import { chameleon, chameleon_colors, crawlers, reel, thing } from '#puppets';
import { sofa } from './hiding.js';

const at = [560, 470];
const [sits, hides, gives_up, shows] = [150, 240, 420, 440];
const blue = { skin: '#7fa8e8', light: '#b9d3f7', spots: '#6b95d8' };

/// It turns its eyes, then its head.
const looks = (x, y, face = {}) => ({
  frames: 60,
  every: 2,
  pose: (t, _, frame) => ({
    look: { move: [x * Math.min(1, frame / 5), y * Math.min(1, frame / 5)] },
    head: { turn: -x * Math.min(1, Math.max(0, frame - 6) / 10) },
    show: face,
  }),
});
const frozen = (x, y) => ({ frames: 60, pose: () => ({ look: { move: [x, y] }, show: { mouth: 'smile' } }) });
const lying = { frames: 60, pose: () => ({}) };

const walks = {
  name: 'walker',
  figure: chameleon('front', chameleon_colors),
  at,
  scale: 1.5,
  does: {
    action: [
      [112, crawlers.plod({ frames: 36 })],
      [sits - 112, looks(-4, -3, { mouth: 'open' })],
      [400, lying],
    ],
  },
  goes: { action: [[0, 560, 0], [112, 60, 0, 'smooth'], [sits - 24, 60, 0, 'out'], [sits - 12, 30, -150, 'in'], [sits, 0, -78]] },
  shows: { action: [[0, 1], [sits - 1, 1], [sits, 0]] },
};
