// A splash of paint, and the grain in which it dissolves.
import { box, circle, picture, random, strip } from '#workshop';

const grey = share => {
  const part = Math.round(share * 255);
  return `rgb(${part},${part},${part})`;
};
const cloud = n => {
  const any = random(`cloud ${n}`);
  const grains = Array.from({ length: 160 }, () => circle(any() * 60, any() * 60, 2 + any() * 5, grey(any())));
  return box(0, 0, 60, 60, grey(0.5)) + grains.join('');
};
const drops = Array.from({ length: 9 }, (_, n) => {
  const [angle, far] = [n * 0.7, 34 + (n % 3) * 10];
  return circle(60 + Math.cos(angle) * far, 60 + Math.sin(angle) * far, 13 - (n % 3) * 3, '#ffffff');
});

export default [
  strip('sprites/spr_double_gun_noise.png', { size: 60, frames: [cloud(0), cloud(1), cloud(2)] }),
  picture('sprites/spr_paint_splash.png', { size: 120, art: circle(60, 60, 36, '#ffffff') + drops.join('') }),
];
