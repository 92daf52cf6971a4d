// The horseshoe that hangs on walls and lies on the hoof.
import { circle, line } from '#workshop';

const arch = 'M-34 50 C-66 -6 -44 -52 0 -52 C44 -52 66 -6 34 50';

/// Open at the bottom, 120 high, around (0, 0).
export const horseshoe =
  line(arch, '#4f5d68', 30) +
  line(arch, '#a9bac6', 23) +
  line('M-41 20 C-52 -14 -34 -45 0 -45', '#dbe6ed', 6) +
  [
    [-46, 14],
    [-40, -22],
    [40, -22],
    [46, 14],
  ]
    .map(([x, y]) => circle(x, y, 4.5, '#5c6b77'))
    .join('');
