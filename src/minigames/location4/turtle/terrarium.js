// The turtles' home in the two games where they walk about.
import { darker, gradient, lighter, line, oval, place, scene, shape } from '#workshop';
import { both_views, turtle } from '#puppets';

/// Seen from the front and from behind, facing left.
export const turtle_views = given =>
  both_views(seen => turtle(seen), { scale: 1.08, size: [230, 140], feet: [122, 122], ...given });

// --- furniture, standing on (0, 0) ---------------------------------------------------------------------------------
export const cave = (width, color) =>
  place(
    oval(0, 0, 112, 12, '#000000', { opacity: 0.14 }) +
      shape('M-104 0 C-112 -70 -70 -114 -14 -112 C50 -116 104 -80 104 0Z', gradient([lighter(color, 0.3), color]), {
        stroke: darker(color, 0.25),
        'stroke-width': 4,
      }) +
      shape('M-46 0 C-46 -44 -24 -62 2 -62 C30 -62 48 -42 48 0Z', '#6b5c4c') +
      line('M-66 -64 q18 -26 46 -28 M52 -76 q20 10 28 34', darker(color, 0.15), 4) +
      [
        [-84, 10],
        [-70, 7],
        [86, 10],
        [72, 7],
      ]
        .map(([x, size]) => oval(x, -6, size * 1.7, size, '#7fc95f'))
        .join(''),
    { scale: width / 208 },
  );
export const fern = size =>
  place(
    [-66, -42, -20, 2, 24, 46, 68]
      .map((turn, n) =>
        place(
          shape('M0 0 C-17 -40 -11 -94 0 -112 C11 -94 17 -40 0 0Z', n % 2 ? '#4fae48' : '#6fc45c', {
            stroke: '#3b8a38',
            'stroke-width': 2.5,
          }),
          { turn },
        ),
      )
      .join(''),
    { scale: size / 112 },
  );
/// The beach of their film.
const beach = scene('beach sun@590 clouds palms', { land: 'jungle', horizon: 196 });
