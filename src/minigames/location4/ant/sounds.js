import { call, creak, folder, gurgle, mix, munch, plop, pop, rustle, struck, water } from '#sounds';

export default folder('games/tesk_4/ant/', {
  'mini1/snd_ants_game1_lid': () => mix([0, creak(0.3, { pitch: 900 }), 0.4], [0.25, struck('plastic', 420, 0.4)]),
  'mini1/snd_ants_game1_trash': () => mix([0, rustle(0.2), 0.5], [0.05, pop(480, 0.08)]),
  'mini1/snd_ants_game1_catch': () => call('ant'),
  'mini2/snd_ants_game2_feed': () => rustle(0.6, { pitch: 3400, crumb: 0.008 }),
  'mini2/snd_ants_game2_eat': () => munch(2, { crisp: 0.8, every: 0.1, pitch: 1.7 }).softer(3),
  'mini3/snd_ants_game3_toy': () => mix([0, struck('wood', 420, 0.35)], [0.08, pop(460, 0.08), 0.6]),
  'mini4/snd_ants_game4_flask': () => mix([0, struck('glass', 1500, 0.25), 0.6], [0, pop(400, 0.08)]),
  'mini4/snd_ants_game4_set_up': () => mix([0, struck('glass', 1250, 0.3)], [0.05, struck('wood', 330, 0.3), 0.5]),
  'mini4/snd_ants_game4_cork': () => mix([0, creak(0.2, { pitch: 1300 }), 0.4], [0.18, pop(360, 0.12)]),
  'mini4/snd_ants_game4_fill': () =>
    water(1.2, {
      pitch: [
        [0, 600],
        [1.2, 1500],
      ],
      rate: 110,
    }),
  'mini4/snd_ants_game4_cork_on': () => mix([0, creak(0.15, { pitch: 1100 }), 0.5], [0.12, plop(300), 0.7]),
  'mini4/snd_ants_game4_pipette': () => gurgle(0.6, 420),
});
