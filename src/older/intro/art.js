// The opening cartoon: the farm, the hive, the ox, the cow, and finally everybody where the main menu begins.
import { backdrop, box, gradient, oval, picture, place, rows, scene, shape, skeleton, things } from '#workshop';
import { alive, animals, bee, crawlers, curtains, dance, four_legged, greet, idle, run, stage, thing } from '#puppets';

const folder = 'sprites/animation/menu_intro/',
  length = 600,
  [farm, hive, ox, cow, menu] = rows([0, 150], [151, 244], [245, 340], [341, 435], [436, 599]);

/// Visible only during its part.
const during = ([from, to]) => rows([0, from ? 0 : 1, 'step'], ...(from ? [[from, 1, 'step']] : []), [to + 1, 0]);
/// One layer of the cartoon. It is drawn around the middle of the room, unless `origin` says otherwise.
const layer = (name, cast, { origin, density, bones = {}, moves = {}, parts = [] } = {}) => {
  const acting = stage({ size: [1024, 575], origin, acts: { idle: length }, cast });
  acting.animations.idle.bones = { ...acting.animations.idle.bones, ...moves };
  return skeleton(
    `${folder}${name}.json`,
    { ...acting, bones: { ...acting.bones, ...bones }, parts: [...parts, ...acting.parts] },
    { density },
  );
};
const middle = [512, 287];
/// The picture behind a part slowly comes nearer.
const nears = ([from, to]) => ({ scale: rows([0, 1, 1], [from, 1, 1], [to, 1.1, 1.1]) });

/// Runs in from one side and says hello.
const comes = (name, at, part, { from = -700, after = 0, scale = 1.2, then = greet() } = {}) => ({
  name,
  at,
  scale,
  figure: four_legged(animals[name], 'upright'),
  does: {
    idle: [
      [part[0] + after + 40, run()],
      [length, then],
    ],
  },
  goes: { idle: rows([part[0] + after, from, 0, 'out'], [part[0] + after + 40, 0, 0]) },
  shows: { idle: during(part) },
});

const wooden_hive = (() => {
  const ring = (y, width) =>
    shape(
      `M${-width} ${y} h${2 * width} q24 22 0 44 h${-2 * width} q-24 -22 0 -44Z`,
      gradient(['#ffd97a', '#f0a93c']),
      { stroke: '#c97f24', 'stroke-width': 4 },
    );
  return (
    ring(-176, 44) +
    ring(-134, 76) +
    ring(-92, 92) +
    ring(-50, 84) +
    oval(0, -62, 24, 22, '#7a4a1c') +
    box(-110, -8, 220, 18, '#a9713f', { round: 8 })
  );
})();

/// Leaves sweep over the screen between two parts.
const wall = [-2, -1, 0, 1, 2]
  .flatMap(column =>
    [-1, 0, 1].map(row => [column * 330, row * 330 + (column % 2 ? 60 : -40), Math.abs(column + row) % 3]),
  )
  .map(([x, y, kind]) => place(curtains.bushes.kinds[kind], { at: [x, y], scale: 1.15 }))
  .join('');
const passes = [farm, hive, ox, cow].flatMap(([, cut]) =>
  rows([cut - 15, 2300, 0], [cut + 16, -2300, 0, 'step'], [cut + 17, 2300, 0]),
);

export default [
  backdrop('sprites/bg/spr_intro_bg_tesk.png', scene('meadow sun clouds barn_house fence flowers')),
  backdrop('sprites/bg/rm_bee_game1.png', scene('meadow sun clouds trees flowers', { horizon: 290 })),
  backdrop('sprites/bg/spr_intro_bg_vol.png', scene('meadow clouds trees fence', { seed: 'ox' })),
  backdrop('sprites/bg/cow_intro_bg.png', scene('meadow sun clouds flowers trees', { seed: 'cow' })),
  // Shown twelve times as wide and seven times as high.
  picture(`${folder}menu_bg_0.png`, { size: 120, art: box(0, 0, 120, 120, gradient(['#7fd0f7', '#d6f2fd'])) }),
  picture(`${folder}menu_bg_1.png`, {
    size: [1400, 500],
    density: 1,
    art:
      shape('M0 190 Q230 30 480 150 T960 120 T1400 170 V500 H0Z', gradient(['#a9dd84', '#7cc259'])) +
      rows([150, 150], [560, 170], [880, 150], [1240, 150]).map(([x, y]) => place(things.tree(150), { at: [x, y] })),
  }),
  picture(`${folder}menu_bg_2.png`, {
    size: [1400, 400],
    density: 1,
    art: shape('M0 70 Q350 0 720 60 T1400 50 V400 H0Z', gradient(['#93d462', '#5fae3f'])),
  }),

  layer(
    'tesk',
    [
      comes('horse', [250, 470], farm, { after: 8 }),
      comes('sheep', [780, 470], farm, { from: 700, after: 24 }),
      comes('dog', [512, 520], farm, { after: 44 }),
    ],
    { parts: [{ slot: 'bg_0', bone: 'bg_0' }], bones: { bg_0: { at: middle } }, moves: { bg_0: nears(farm) } },
  ),
  layer(
    'hive',
    [
      {
        name: 'home',
        at: [300, 480],
        scale: 1.5,
        figure: thing(wooden_hive, [300, 400]),
        shows: { idle: during(hive) },
      },
    ],
    { bones: { bg_1: { at: middle } }, moves: { bg_1: nears(hive) } },
  ),
  layer('bee', [
    {
      name: 'bee',
      at: [650, 430],
      scale: 1.5,
      figure: alive(bee('upright'), {}),
      does: { idle: crawlers.hover() },
      goes: { idle: rows([hive[0] + 8, -350, -30, 'out'], [hive[0] + 45, 40, -130, 'smooth'], [hive[0] + 70, 0, 0]) },
      shows: { idle: rows([0, 0, 'step'], [hive[0] + 8, 0.1, 'out'], [hive[0] + 45, 1, 'step'], [hive[1] + 1, 0]) },
    },
  ]),
  layer('vol', [comes('ox', [512, 500], ox, { from: 800, scale: 1.9 })], {
    bones: { bg_2: { at: middle } },
    moves: { bg_2: nears(ox) },
  }),
  // Its place in the room is (557, 437).
  layer('cow', [comes('cow', [512, 500], cow, { scale: 1.9 })], {
    origin: [557, 437],
    bones: { bg_3: { at: middle } },
  }),
  layer(
    'menu',
    [
      comes('goat', [130, 400], menu, { after: 30, scale: 0.9, then: dance() }),
      comes('cow', [330, 430], menu, { after: 18, scale: 1.1, then: dance() }),
      comes('donkey', [900, 400], menu, { from: 700, after: 30, scale: 0.9, then: dance() }),
      comes('ox', [700, 430], menu, { from: 700, after: 18, scale: 1.1, then: dance() }),
      comes('cat', [512, 470], menu, { after: 44, then: dance() }),
    ],
    {
      bones: { bg_4: { at: middle }, osnova_1: { at: [512, 390] }, osnova_2: { at: [512, 520] } },
      moves: {
        osnova_1: { move: rows([menu[0], 0, 160, 'out'], [menu[0] + 50, 0, 0]) },
        osnova_2: { move: rows([menu[0], 0, 260, 'out'], [menu[0] + 50, 0, 0]) },
      },
    },
  ),
  layer(
    'bushes',
    [{ name: 'wall', at: middle, figure: thing(wall, [2200, 1500]), goes: { idle: rows([0, 2300, 0], ...passes) } }],
    { density: 0.7 },
  ),
];
