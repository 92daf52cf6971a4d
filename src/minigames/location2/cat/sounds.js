import {
  boing,
  call,
  folder,
  hammer,
  mix,
  pop,
  purr,
  repeat,
  rustle,
  splash,
  steps,
  stroke,
  struck,
  tune,
  water,
  whoosh,
} from '#sounds';

const lick = () => repeat(3, 0.32, () => stroke(0.2, { pitch: 1700, bristles: 55 })).last(0.96);
const glad = mood => mix([0, purr(1.2), 0.6], [0.1, call('cat', mood)]);

export default {
  ...folder('game/tesk_2/cat/', {
    'mini_game1/brush': () => mix([0, stroke(0.3)], [0.2, pop(480, 0.08), 0.7]),
    'mini_game1/stroke': () => stroke(0.25).softer(3),
    'mini_game1/vuchesuvaem_kisu_idle': () => purr(3.2).loop().softer(6),
    'mini_game1/vuchesuvaem_kisu_action_0': () => glad(1),
    'mini_game1/vuchesuvaem_kisu_action_1': () => glad(1.12),
    'mini_game1/vuchesuvaem_kisu_action_2': () =>
      mix([0, glad(1.2)], [0.9, tune('[c6 e6] g6', 'glockenspiel', { tempo: 200 }), 0.4]),
    'mini_game2/mini_game2': () =>
      mix([0, whoosh(0.25, 1300)], [0.2, steps('paws', 2, 0.08)], [0.3, call('mouse'), 0.4]),
    'mini_game2/mini_game3': () => steps('paws', 4, 0.16),
    'mini_game2/mini_game4': () => mix([0, pop(620, 0.08), 0.6], [0.08, call('mouse')]),
    'mini_game2/mini_game5': () => mix([0, struck('wood', 520), 0.6], [0.12, struck('metal', 1500, 0.3), 0.4]),
    'mini_game2/mini_game6': () => call('cat'),
    'mini_game3/kity_3_action_1': () => call('kitten'),
    'mini_game3/kity_3_action_3': () => call('kitten', 1.12),
    'mini_game3/kity_3_action_4': () => call('kitten', 0.92),
    'mini_game3/kity_3_idle': () => call('kitten', 1.05).last(2.5).softer(6),
    'mini_game3/mommy_1_action_0': () => glad(0.95),
    'mini_game3/mommy_1_action_1': () => lick(),
    'mini_game3/mommy_1_action_2': () => glad(1.05),
    'mini_game3/mommy_1_idle': () => purr(2.4).softer(8),
    'mini_game4/a_cat': () => call('cat', 1.05).last(3).softer(5),
    'mini_game4/pulled': () => mix([0, whoosh(0.3, 1100)], [0.4, boing(300, 0.25), 0.5]),
    'mini_game4/cat_0_action_1': () => mix([0, glad(1.1)], [1, call('kitten'), 0.5]),
  }),
  ...folder('games/tesk_2/cat/mini3_alt/sound/', {
    snd_mommy_worried: () =>
      mix([0.2, call('cat', 0.85)], [2.6, call('cat', 0.95), 0.7])
        .last(5)
        .loop(0.05)
        .softer(7),
    snd_jump_cat: () => mix([0, boing(260, 0.25), 0.5], [0, whoosh(0.3, 1200)], [0.28, steps('paws', 2, 0.07)]),
    snd_lick_tail: lick,
    snd_lick_paw: lick,
    snd_catch_cat_empty_bucket: () => struck('tin', 620, 0.5),
    snd_catch_cat_hay: () => rustle(0.5, { pitch: 2600 }),
    snd_catch_cat_water_bucket: () => mix([0, struck('tin', 480, 0.3), 0.6], [0.05, splash(0.4)]),
    snd_catch_cat_watering_can: () => mix([0, struck('tin', 820, 0.4)], [0.1, water(0.4, { pitch: 800 }), 0.4]),
    snd_catch_cat_box_apples: () =>
      mix(
        [0, struck('wood', 260, 0.4)],
        ...[0.1, 0.22, 0.31, 0.45].map(at => [at, struck('wood', 340 + 300 * at, 0.15), 0.5]),
      ),
    snd_catch_cat_toolbox: () =>
      mix([0, struck('tin', 540, 0.7)], [0.12, hammer(1300), 0.3], [0.2, struck('metal', 1900, 0.5), 0.3]),
    snd_mistake: () => tune('[g5 e5 c5]', 'marimba', { tempo: 150 }).softer(4),
  }),
};
