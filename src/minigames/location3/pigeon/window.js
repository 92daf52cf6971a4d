// The workshop's open window: what is seen through it, and its frame. Both are drawn around (0, 0).
import { box, clip, gradient, icon, line, oval, place, props } from '#workshop';

const pane = 'M-118 -113 H118 V108 H-118Z';
export const outside = clip(
  pane,
  box(-120, -115, 240, 230, gradient(['#6fc3f0', '#d5f1fb'])) +
    place(icon('cloud', { size: 100 }), { at: [-40, -46] }) +
    oval(-50, 116, 130, 56, '#8fce6a') +
    oval(70, 120, 120, 50, '#7cc254'),
);
/// The hole that the wall leaves for it, in the room.
export const [middle_x, middle_y] = [829, 174];
export const opening = [-108, -103, 108, 98];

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
