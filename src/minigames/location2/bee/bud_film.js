// The bee's film: one flower after the other gives her its nectar, only the last bud stays shut. She waters it, and it
// opens, larger than all others, with a ladybird inside.
import { circle, icon, oval, scene } from '#workshop';
import { bee, crawlers, tale, thing } from '#puppets';

const ground = 500;
const stem = height =>
  `<path d="M0 0Q8 ${-height / 2} 0 ${-height}" stroke="#4c9a3b" stroke-width="9" fill="none" stroke-linecap="round"/>` +
  oval(-20, -26, 20, 8, '#66b84c') +
  oval(20, -38, 20, 8, '#66b84c');
const flower = (name, x, kind) => ({
  name,
  figure: thing(stem(96) + icon(kind, { at: [0, -112], size: 88 }), [120, 200]),
  at: [x, ground],
  scale: 1.4,
});
const bud = oval(0, -112, 19, 29, '#f58fb0') + oval(-7, -108, 9, 24, '#ffb3ca') + oval(0, -90, 17, 11, '#66b84c');

const at_work = crawlers.gather();
const hums = crawlers.hover();
const glad = crawlers.hover({ frames: 60, high: 34, face: { lids: 'happy', mouth: 'laugh' } });
const opens = 590;

/// In the air nobody throws the shadow that lies on a meadow.
const whole = bee();
const figure = { ...whole, parts: whole.parts.filter(({ slot }) => slot !== 'shadow') };

const star = {
  name: 'star',
  figure,
  at: [512, 365],
  scale: 1.25,
  does: [
    [0, hums],
    [110, at_work],
    [210, hums],
    [300, at_work],
    [385, hums],
    [440, crawlers.hover({ face: { lids: 'sad', mouth: 'sad' } })],
    [520, hums],
    [opens + 10, glad],
    [700, at_work],
    [800, glad],
  ],
  goes: [
    [0, 760, -90, 'smooth'],
    [100, 350, 0, 'smooth'],
    [210, 350, 0, 'smooth'],
    [250, 240, -60, 'smooth'],
    [295, 140, 0, 'smooth'],
    [385, 140, 0, 'smooth'],
    [435, -100, 0, 'smooth'],
    [515, -100, 0, 'smooth'],
    [545, -150, -80, 'smooth'],
    [opens, -150, -80, 'smooth'],
    [640, -20, -60, 'smooth'],
    [690, -70, -20, 'smooth'],
    [800, -70, -20, 'smooth'],
    [860, 200, -70, 'smooth'],
    [950, 220, -20, 'smooth'],
  ],
  faces: [
    [0, 1],
    [803, -1],
    [870, 1],
  ],
};
/// Her young ones come to see the wonder.
const young = (name, from, to, comes, side) => ({
  name,
  figure,
  at: [to, 330],
  scale: 0.7,
  does: [[0, glad]],
  goes: [
    [0, from, -60],
    [comes, from, -60, 'smooth'],
    [comes + 90, 0, 0],
  ],
  faces: [[0, side]],
});
const drops = [0, 1, 2, 3].map(n => ({
  name: `drop_${n}`,
  figure: thing(circle(0, 0, 8, '#5ab8ee') + circle(-2, -3, 3, '#ffffff')),
  at: [285 + (n % 2) * 14, 210],
  goes: [
    [0, 0, 0],
    [540 + n * 10, 0, 0, 'in'],
    [562 + n * 10, 0, 100],
  ],
  shows: [
    [0, 0],
    [539 + n * 10, 0],
    [543 + n * 10, 1],
    [561 + n * 10, 1],
    [565 + n * 10, 0],
  ],
}));

export const bud_film = tale(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds trees'),
  cast: [
    flower('first', 800, 'sunflower'),
    flower('second', 590, 'blossom'),
    { name: 'stem', figure: thing(stem(92), [120, 200]), at: [290, ground], scale: 1.4 },
    {
      name: 'bud',
      figure: thing(bud, [120, 200]),
      at: [290, ground],
      scale: 1.4,
      shows: [
        [0, 1],
        [opens - 14, 1],
        [opens - 4, 1.25],
        [opens + 6, 0],
      ],
    },
    {
      name: 'bloom',
      figure: thing(icon('hibiscus', { size: 190 }), [200, 200]),
      at: [290, ground - 165],
      shows: [
        [0, 0],
        [opens - 4, 0, 'out'],
        [opens + 16, 1.18, 'smooth'],
        [opens + 30, 1],
      ],
    },
    {
      name: 'ladybird',
      figure: thing(icon('lady-beetle', { size: 74 })),
      at: [290, ground - 170],
      shows: [
        [0, 0],
        [opens + 30, 0, 'out'],
        [opens + 48, 1],
      ],
      goes: [
        [0, 0, 0],
        [opens + 70, 0, 0, 'out'],
        [opens + 84, 0, -26, 'in'],
        [opens + 98, 0, 0],
        [opens + 170, 0, 0, 'out'],
        [opens + 184, 0, -26, 'in'],
        [opens + 198, 0, 0],
        [opens + 270, 0, 0, 'out'],
        [opens + 284, 0, -26, 'in'],
        [opens + 298, 0, 0],
      ],
    },
    ...drops,
    young('child_1', -500, 110, 690, -1),
    young('child_2', 500, 935, 760, 1),
    star,
  ],
});
