// The strip on which an animal's look is chosen. The heads on it are drawn together with the animals.
import { box, gradient, picture, ui_colors } from '#workshop';

export default [
  picture('sprites/spr_skin_panel.png', {
    size: [115, 58],
    origin: [0, 29],
    art:
      box(1, 3, 113, 54, '#1d3a10', { round: 20, opacity: 0.2 }) +
      box(1, 1, 113, 54, ui_colors.orange, { round: 20 }) +
      box(5, 5, 105, 46, gradient(['#ffffff', '#fffaf0']), { round: 16 }),
  }),
  picture('sprites/spr_skin_panel_selector.png', {
    size: [50, 46],
    art: box(2, 2, 46, 42, '#c8efa0', { round: 14, stroke: ui_colors.green, 'stroke-width': 4 }),
  }),
];
