// Buttons that every screen shares.
import { box, circle, gradient, icon, picture, shadow } from '#workshop';

const round = face => shadow(circle(48, 46, 42, gradient(['#ffc95c', '#ff9d2e'])) + circle(48, 46, 35, '#fff')) + face;

export default [
  picture('ui/home_button.png', { size: 96, art: round(icon('house-with-garden', { at: [48, 45], size: 50 })) }),
];
