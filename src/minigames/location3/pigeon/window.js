// The workshop's open window: the view through it, and its frame. Both are drawn around (0, 0).
import { box, clip, edges, gradient, line, oval, place, props, things } from '#workshop';

const pane = 'M-118 -113 H118 V108 H-118Z';
export const outside = clip(
  pane,
  box(-120, -115, 240, 230, gradient(['#6fc3f0', '#d5f1fb'])) +
    place(things.cloud(96), { at: [-36, -30] }) +
    oval(-50, 116, 130, 56, '#8fce6a') +
    oval(70, 120, 120, 50, '#7cc254'),
);

/// A room with a hole in its wall for the window, through which a pigeon flies.
export function around_window(room) {
  const [left, top, right, low] = [721, 71, 937, 272];
  return clip(
    `M${edges.left} ${edges.top} H${edges.right} V${edges.bottom} H${edges.left}Z M${left} ${top} V${low} H${right} V${top}Z`,
    room,
  );
}

const casement = side =>
  place(
    box(0, -112, 26, 222, '#d9f1fb', { opacity: 0.75 }) +
      box(0, -112, 26, 222, 'none', { round: 4, stroke: '#f6e6c8', 'stroke-width': 8 }) +
      line('M0 0 H26', '#f6e6c8', 7),
    { at: [side * 102, 0], mirror: side > 0 },
  );
export const frame =
  casement(-1) +
  casement(1) +
  box(-114, -110, 228, 216, 'none', { round: 8, stroke: '#d8b98a', 'stroke-width': 18 }) +
  box(-114, -110, 228, 216, 'none', { round: 8, stroke: '#f6e6c8', 'stroke-width': 13 }) +
  box(-126, 102, 252, 30, '#f6e6c8', { round: 5, stroke: '#d8b98a', 'stroke-width': 3 }) + // deep enough for a pigeon
  props.plank(-130, 130, 260, 12, '#e6c995');
