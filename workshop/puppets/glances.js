// Where somebody looks who has nothing to do: at the child, at what lies ahead, and where something rustles.
import { together } from './rig.js';
import { hold } from './timing.js';

/// [from, to, towards what is ahead, down]; in between it looks at the child.
const calmly = [
  [0.16, 0.32, 1, 0.9],
  [0.62, 0.71, 0.7, -0.4],
];

/// Eyes, ears and face go together, and no further than the pupils stay whole: a face that keeps still while its eyes are
/// in their corners looks sly. `ahead` is that of the rig; `at` are other glances; the head turns within `slow`, and tilts by
/// `tilt` degrees.
export const looking = (t, ahead, { calm = 1, at = calmly, slow = 0.05, tilt = 5 } = {}) =>
  together(
    ...at.map(([from, to, on, down]) => {
      const aside = calm * on * (ahead || 1);
      const eyes = calm * hold(t, from, from + 0.025, to, to + 0.025);
      const head = calm * hold(t, from, from + slow, to, to + slow);
      return {
        look: { move: [1.8 * aside * eyes, 0.7 * down * eyes] },
        muzzle: { move: [3 * aside * head, 1.2 * down * head] },
        head: { move: [3 * aside * head, 2.5 * down * head], turn: tilt * aside * head },
        ear_left: { turn: 8 * aside * eyes },
        ear_right: { turn: 8 * aside * eyes },
      };
    }),
  );
