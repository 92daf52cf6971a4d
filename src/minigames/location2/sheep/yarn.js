// A ball of yarn, in any colour.
import { circle, darker, gradient, lighter, line } from '#workshop';

export const yarn = (color, r) =>
  circle(0, 0, r, gradient([lighter(color, 0.2), color]), { stroke: darker(color, 0.22), 'stroke-width': 2.5 }) +
  [-0.5, -0.1, 0.3]
    .map(y =>
      line(`M${-r * 0.86} ${r * y} Q0 ${r * (y - 0.5)} ${r * 0.86} ${r * (y + 0.1)}`, darker(color, 0.16), r * 0.07),
    )
    .join('') +
  line(
    `M${-r * 0.3} ${-r * 0.9} Q${r * 0.2} 0 ${-r * 0.2} ${r * 0.9} M${r * 0.2} ${-r * 0.94} Q${r * 0.7} 0 ${r * 0.3} ${r * 0.9}`,
    lighter(color, 0.35),
    r * 0.07,
  );
