// The cat's wheel: the cat turns it for a fish, and it picks the card that is won.
import {
  backdrop,
  box,
  circle,
  darker,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  rows,
  scene,
  shape,
  signs,
  text,
  things,
  ui_colors,
  unlit,
} from '#workshop';

const file = name => `games/daily_rewards/roulette/${name}.png`;
const wood = '#d9a05c';

// --- the wheel: its arrow points to the right ----------------------------------------------------------------------
const around = (n, draw) => Array.from({ length: n }, (_, i) => place(draw(i), { turn: (i * 360) / n })).join('');
const slice = 'M0 0 L113 -46.8 A122 122 0 0 1 113 46.8Z';
const slices = ['#ffd24a', '#ff8fa0', '#7cc9f2', '#9bd668'];
const arrow = shape('M60 -24 L106 -24 L106 -40 L142 0 L106 40 L106 24 L60 24Z', gradient(['#ff6b5e', '#e0453a']), {
  stroke: '#ffffff',
  'stroke-width': 6,
  'stroke-linejoin': 'round',
});
const wheel =
  circle(0, 0, 134, gradient([lighter(wood, 0.25), darker(wood, 0.12)])) +
  circle(0, 0, 122, '#ffffff') +
  around(8, i => shape(slice, slices[i % 4], { stroke: '#ffffff', 'stroke-width': 4 })) +
  around(8, () => place(circle(128, 0, 5, '#fff4dc'), { turn: 22.5 })) +
  arrow +
  circle(0, 0, 52, '#ffffff') +
  circle(0, 0, 45, ui_colors.orange) +
  place(signs.star('#ffffff'), { scale: 1.7 });
const leg = side =>
  place(box(-14, -170, 28, 320, gradient([lighter(wood, 0.2), darker(wood, 0.1)], 90), { round: 12 }), {
    at: [side * 62, 4],
    turn: side * -22,
  });
const legs =
  box(-98, 96, 196, 20, darker(wood, 0.12), { round: 8 }) +
  rows(-1, 1).map(leg).join('') +
  circle(0, -116, 30, darker(wood, 0.2));

// --- the bag of fish ------------------------------------------------------------------------------------------------
const cloth = '#c99a62';
/// Low in front, so that the fish can look out.
const bag =
  shape(
    'M-84 -44 Q0 -22 84 -44 C74 -30 86 -8 96 24 C108 78 88 112 0 112 C-88 112 -108 78 -96 24 C-86 -8 -74 -30 -84 -44Z',
    gradient([lighter(cloth, 0.3), cloth, darker(cloth, 0.12)]),
  ) +
  line('M-84 -44 Q0 -22 84 -44', lighter(cloth, 0.5), 12) +
  line('M-76 -16 Q0 6 76 -16', '#e4574c', 9) +
  circle(16, 27, 42, lighter(cloth, 0.45));

const number = n =>
  picture(file(`number_${n}`), {
    size: 60,
    art: circle(30, 30, 29, '#ffffff') + circle(30, 30, 24, ui_colors.orange) + text(String(n), 30, 30, 36, '#ffffff'),
  });

export default [
  backdrop(
    'games/daily_rewards/roulette/spr_roulette_bg.png',
    scene('meadow cat_house@190 fence clouds trees flowers'),
  ),
  picture(file('spr_roulette'), { size: [284, 286], origin: [142, 143], art: unlit(place(wheel, { at: [142, 143] })) }),
  picture(file('spr_roulette_legs'), { size: [360, 330], art: place(legs, { at: [180, 165] }) }),
  picture(file('spr_roulette_legs_sh'), { size: [380, 60], art: oval(190, 30, 180, 24, '#5a2e0a', { opacity: 0.18 }) }),
  picture(file('bag'), { size: [220, 250], art: place(bag, { at: [110, 125] }) }),
  picture(file('fish'), {
    size: [150, 90],
    art: place(props.fish(140), { at: [75, 45], mirror: true }),
  }),
  picture(file('hay'), {
    size: [300, 190],
    art: place(things.hay(290), { at: [150, 176] }),
  }),
  ...rows(1, 2, 3, 4, 5).map(number),
];
