// The pigeon's film: the wind plays with a letter, until it has brought it to the right one.
import { icon, rows, scene } from '#workshop';
import { bird, birds, looks, short_film } from '#puppets';

const pigeon = {
  figure: bird(looks.pigeon),
  scale: 1.6,
  gait: speed => (speed > 4 ? birds.run : birds.walk)({ speed }),
};
const still = birds.idle();
const amazed = birds.idle({ face: { mouth: 'open' } });
const pecking = birds.peck({ frames: 80 });
const letter = icon('love-letter', { size: 74 });

const child = (n, place) => ({
  ...pigeon,
  name: `child_${n}`,
  size: 0.5,
  ground: 450,
  from: 1160 + 90 * n,
  does: [
    [760, still],
    [900, place],
    [930, still],
    [990, n === 1 ? pecking : still],
    [1130, birds.joy()],
    [1450, n === 1 ? pecking : still],
    [1640, birds.joy()],
    [1890, still],
    [1950, birds.peck({ frames: 60, times: 2 })],
    [2200, birds.joy()],
  ],
});
/// The heart that is in every letter.
const heart = (n, x, opens) => ({
  name: `heart_${n}`,
  svg: icon('red-heart', { size: 70 }),
  goes: rows([0, x, 420], [opens, x, 420, 'out'], [opens + 90, x, 190]),
  shows: rows([0, 0], [opens, 0], [opens + 20, 1], [opens + 70, 1], [opens + 90, 0]),
});
const another_letter = (n, x, falls, drift) => ({
  name: `letter_${n}`,
  svg: letter,
  goes: rows(
    [0, x, -90],
    [falls, x, -90, 'smooth'],
    [falls + 40, x + 150 * drift, 120, 'smooth'],
    [falls + 80, x + 80 * drift, 290, 'smooth'],
    [falls + 115, x, 435],
  ),
  turns: rows([0, 0], [falls, 0], [falls + 40, 16], [falls + 80, -16], [falls + 115, 0]),
  shows: rows([0, 1], [1945, 1], [1955, 0]),
});

export const windy_post = short_film(new URL('./film.json', import.meta.url), {
  scene: scene('yard sun clouds trees fence'),
  cast: [
    {
      ...pigeon,
      name: 'star',
      ground: 435,
      from: -200,
      looks: -1,
      does: [
        [130, 290],
        [260, still],
        [340, 510],
        [440, amazed],
        [490, 730],
        [545, amazed],
        [620, amazed, 1],
        [710, 310],
        [780, amazed],
        [900, birds.sad(), -1],
        [980, still],
        [1040, birds.call()],
        [1130, 590],
        [1450, pecking],
        [1640, birds.joy()],
        [1740, 230],
        [1890, still, -1],
        [1950, birds.peck({ frames: 60, times: 2 })],
        [2200, birds.joy()],
      ],
    },
    child(1, 815),
    child(2, 905),
    {
      name: 'pretzel',
      svg: icon('pretzel', { size: 90 }),
      goes: rows([0, 712, 425]),
      shows: rows([0, 0], [985, 0], [1005, 1.1], [1015, 1], [1150, 1], [1440, 0.25], [1450, 0]),
    },
    {
      name: 'letter',
      svg: letter,
      goes: rows(
        [0, 880, -90],
        [90, 880, -90, 'smooth'],
        [130, 700, 90, 'smooth'],
        [175, 760, 260, 'smooth'],
        [225, 640, 435],
        [345, 640, 435, 'smooth'],
        [385, 730, 230, 'smooth'],
        [430, 880, 435],
        [492, 880, 435, 'smooth'],
        [530, 800, 110, 'smooth'],
        [575, 420, 120, 'smooth'],
        [625, 170, 435],
        [705, 170, 435, 'smooth'],
        [745, 250, 110, 'smooth'],
        [820, 560, 90, 'smooth'],
        [860, 640, 250, 'smooth'],
        [900, 712, 435],
      ),
      turns: rows(
        [0, 0],
        [130, 18],
        [175, -18],
        [225, 0],
        [345, 0],
        [385, -24],
        [430, 0],
        [492, 0],
        [530, 24],
        [575, -20],
        [625, 0],
        [705, 0],
        [745, 24],
        [820, -18],
        [900, 0],
      ),
      shows: rows([0, 1], [980, 1], [990, 0]),
    },
    heart(1, 712, 985),
    another_letter(1, 350, 1760, 1),
    another_letter(2, 725, 1775, -1),
    heart(2, 410, 1950),
    heart(3, 690, 1950),
  ],
});
