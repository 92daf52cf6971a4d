// The bee's film: one flower after another gives her its nectar; only the last bud stays shut. A tear falls on it, and
// it opens, with a ladybird inside.
import { icon, oval, place, recolor, scene, things } from '#workshop';
import { bee, crawlers, drift, film, gone, grow, leap, pop, tremble } from '#puppets';

const ground = 510;
const stem =
  '<path d="M0 0Q8 -68 0 -136" stroke="#4c9a3b" stroke-width="12" fill="none" stroke-linecap="round"/>' +
  oval(-28, -36, 28, 11, '#66b84c') +
  oval(28, -53, 28, 11, '#66b84c') +
  oval(0, 3, 46, 8, '#3f7f2c', { opacity: 0.3 }) +
  [-24, 0, 24].map((x, n) => place(things.tuft(n % 2 ? 38 : 30, '#4c9a3b'), { at: [x, 6] })).join('');
const flower = (name, x, blossom, drinks) => ({
  name,
  svg: stem + place(blossom, { at: [0, -158] }),
  at: [x, ground],
  does: drinks.flatMap(([from, to]) => [[from], [to, tremble(4, 3)]]),
});
const bud = oval(0, 0, 27, 41, '#f58fb0') + oval(-10, 6, 13, 34, '#ffb3ca') + oval(0, 31, 24, 15, '#66b84c');
const yellow = icon('blossom', { size: 124 });
const [left, middle, right] = [225, 512, 775];
const top = ground - 160;
/// Where the ladybird sits, seen against the meadow.
const petal = [middle - 74, top - 46];

/// The bee flies too high to cast a shadow on the meadow.
const whole = bee();
const flies = {
  figure: { ...whole, parts: whole.parts.filter(({ slot }) => slot !== 'shadow') },
  scale: 1.25,
  gait: () => crawlers.hover(),
};
const drinks = crawlers.gather();
const sad = crawlers.hover({ face: { lids: 'sad', mouth: 'sad' } });
const amazed = crawlers.hover({ face: { mouth: 'open' } });
const glad = crawlers.hover({ frames: 60, high: 34, face: { lids: 'happy', mouth: 'laugh' } });
const [weeps, lands, opens] = [455, 545, 590];

const child = (name, from, x, comes, looks) => ({
  ...flies,
  name,
  size: 0.55,
  at: [from, 200],
  looks,
  does: [
    [comes],
    [
      comes + 80,
      drift([
        [(from + x) / 2, 330],
        [x, 400],
      ]),
      looks,
      glad,
    ],
    [950, drinks],
    [1100, glad],
  ],
});

export const bud_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow spring sun clouds trees bee_house@700'),
  cast: [
    flower('first', right, recolor(yellow, { hue: 235, light: 0.22 }), [
      [75, 140],
      [830, 950],
    ]),
    flower('second', left, yellow, [
      [215, 280],
      [870, 950],
    ]),
    { name: 'stem', svg: stem, at: [middle, ground] },
    {
      name: 'bud',
      svg: bud,
      at: [middle, top + 10],
      does: [[345], [385, tremble(8, 2)], [lands], [opens, tremble(14, 4), grow(1.35)], [opens + 8, gone(8)]],
    },
    {
      name: 'bloom',
      svg: icon('hibiscus', { size: 156 }),
      at: [middle, top],
      does: [[opens], [opens + 50, pop(44)]],
    },
    {
      name: 'ladybird',
      svg: icon('lady-beetle', { size: 84 }),
      at: [middle, top],
      does: [
        [opens + 50],
        [opens + 62, pop()],
        [opens + 98, leap(petal, 130)],
        ...[0, 1, 2, 3, 4, 5, 6, 7, 8].flatMap(n => [[opens + 110 + n * 40], [opens + 135 + n * 40, leap(petal, 24)]]),
      ],
    },
    child('child_1', 1290, right + 50, 755, 1),
    child('child_2', -280, left - 50, 790, -1),
    {
      ...flies,
      name: 'star',
      at: [960, 330],
      does: [
        [60, drift([[right + 105, 440]]), 1, crawlers.hover()],
        [140, drinks],
        [
          200,
          drift([
            [560, 300],
            [left + 105, 440],
          ]),
          crawlers.hover(),
        ],
        [280, drinks],
        [
          330,
          drift([
            [350, 330],
            [middle - 115, 440],
          ]),
          -1,
          crawlers.hover(),
        ],
        [385, amazed],
        [weeps - 15, sad],
        [weeps + 15, [middle - 66, 350], -1, sad],
        [opens, sad],
        [opens + 80, [middle - 130, 330], -1, amazed],
        [720, glad],
        [
          780,
          drift([
            [360, 260],
            [middle + 76, 345],
          ]),
          1,
          glad,
        ],
        [1100, glad],
      ],
    },
    {
      name: 'tear',
      svg: icon('droplet', { size: 56 }),
      at: [middle + 12, 225],
      does: [[weeps + 22], [weeps + 60, pop(30)], [lands, [middle, top - 10]], [lands + 6, gone(6)]],
    },
  ],
});
