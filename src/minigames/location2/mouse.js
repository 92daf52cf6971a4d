// The mouse of the barn: the cat plays with it, and it helps the ox.
import { circle, darker, lighter, line, oval } from '#workshop';
import { eye, pupil } from '#puppets';

/// A mouse's head and paws around (0, 0).
export const mouse = fur => {
  const rim = { stroke: darker(fur, 0.18), 'stroke-width': 2 },
    eyes = [
      [-10, -4, 6.4, darker(fur, 0.14), fur],
      [9, -4, 6.8, darker(fur, 0.14), fur],
    ];
  return (
    [-22, 22].map(x => circle(x, -24, 16, fur, rim) + circle(x, -23, 10, '#ffb9c6')).join('') +
    oval(0, 2, 27, 25, fur, rim) +
    eyes.map(eye).join('') +
    eyes.map(pupil).join('') +
    oval(0, 8, 5, 4, '#ff7f9d') +
    line('M-4 14 q4 4 8 0', '#6b4a3a', 2) +
    line('M12 8 l16 -3 M12 11 l16 3 M-12 8 l-16 -3 M-12 11 l-16 3', '#ffffff', 1.6) +
    [-14, 14].map(x => oval(x, 30, 8, 6, lighter(fur, 0.3), rim)).join('')
  );
};
