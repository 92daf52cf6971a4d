// The chameleon's film: it takes on the look of its sofa, and a butterfly lands on it. It is not the only one on there.
import { icon, place, scene } from '#workshop';
import { chameleon, chameleon_colors, crawlers, drift, film, watch, wave } from '#puppets';
import { sofa } from './hiding.js';

const seat = [512, 440];
const [sees, hides, lands, laughs, second, third] = [70, 120, 235, 320, 400, 460];

/// Something tickles its head, but a sofa must not laugh.
const tickled = {
  frames: 30,
  every: 1,
  pose: t => ({ body: { turn: 2 * wave(t, 4) }, look: { move: [0, -5] }, show: { mouth: 'open' } }),
};
const sleeps = { frames: 60, pose: () => ({ show: { lids: 'shut' } }) };
const glad = crawlers.joy({ frames: 54, height: 10 });

/// Sits there all the time and changes from one look to the next; all of them make the same moves.
const sitter = (name, member, does, dresses) =>
  dresses.map(([colors, from, to], n) => ({
    ...member,
    name: `${name}_${n}`,
    figure: chameleon('upright', colors),
    scale: 1.35,
    there: [from, to],
    does,
  }));
const sofa_blue = { skin: '#86ade9', light: '#a5c4f2', spots: '#6b95d8' };
const half_way = { skin: '#68b5ba', light: '#b4d9bd', spots: '#b8a793' };
const pink = { skin: '#f08fb0', light: '#ffe3d6', spots: '#b964f2' };
const orange = { skin: '#f5a348', light: '#fff0c2', spots: '#e2604a' };

const friend = (name, x, colors, shows_up) =>
  sitter(
    name,
    { at: [x, seat[1] + 6], size: 0.62 },
    [
      [shows_up - 34, sleeps],
      [shows_up, watch(0, -1)],
      [900, glad],
    ],
    [
      [sofa_blue, 0, shows_up],
      [colors, shows_up, 900],
    ],
  );

export const sofa_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('nursery window@170', { land: 'jungle', add: icon('potted-plant', { at: [900, 340], size: 230 }) }),
  cast: [
    { name: 'sofa', svg: place(sofa, { scale: 1.9 }), at: [seat[0], 490] },
    ...friend('left', 372, pink, second),
    ...friend('right', 652, orange, third),
    ...sitter(
      'star',
      { at: seat },
      [
        [sees, glad],
        [hides, watch(-1, -1, { mouth: 'open' })],
        [lands, sleeps],
        [laughs, tickled],
        [second, glad],
        [second + 40, watch(1, 1, { mouth: 'open' })],
        [third + 40, watch(-1, 1, { mouth: 'open' })],
        [900, glad],
      ],
      [
        [chameleon_colors, 0, hides],
        [half_way, hides, hides + 10],
        [sofa_blue, hides + 10, laughs],
        [half_way, laughs, laughs + 8],
        [chameleon_colors, laughs + 8, 900],
      ],
    ),
    {
      name: 'butterfly',
      svg: icon('monarch-butterfly', { size: 84 }),
      at: [1270, 120],
      does: [
        [25],
        [
          lands,
          drift([
            [860, 200],
            [700, 130],
            [560, 110],
            [400, 150],
            [430, 80],
            [528, 184],
          ]),
          crawlers.flutter(),
        ],
        [laughs, crawlers.flutter({ frames: 50, wide: 0.25 })],
        [
          second + 20,
          drift([
            [600, 90],
            [450, 80],
            [380, 240],
          ]),
          crawlers.flutter(),
        ],
        [
          third + 20,
          drift([
            [450, 130],
            [600, 120],
            [645, 240],
          ]),
          crawlers.flutter(),
        ],
        [
          900,
          drift([
            [560, 90],
            [450, 80],
            [560, 70],
            [450, 80],
            [560, 90],
            [460, 80],
            [540, 90],
          ]),
          crawlers.flutter(),
        ],
      ],
    },
  ],
});
