import { drip, folder, mix, plop, rustle, splash, struck, thud, water } from '#sounds';

export default folder('games/fish/', {
  'mini1/sounds/snd_fish_drop': () => mix([0, plop(520)], [0.08, splash(0.3), 0.4]),
  'mini1/sounds/snd_finger_in_water': () => mix([0, drip(760)], [0.04, splash(0.15), 0.4]),
  'mini2/sounds/snd_feed_drop': () => drip(1100),
  'mini3/sounds/snd_fish_net': () => mix([0, splash(0.5)], [0.15, water(0.5, { rate: 60 }), 0.3]),
  'mini3/sounds/snd_fish_drop_aquarium': () => mix([0, plop(430)], [0.1, splash(0.4), 0.5]),
  'mini3/sounds/snd_fish_drop_in_lake': () => splash(0.7),
  'mini3/sounds/snd_tire_in_the_trash': () => mix([0, thud(105, 0.25)], [0.25, thud(125, 0.15), 0.5]),
  'mini3/sounds/snd_plastic_bottle_in_the_trash': () =>
    mix([0, struck('plastic', 520, 0.5)], [0.16, struck('plastic', 640, 0.4), 0.5]),
  'mini3/sounds/snd_tin_in_the_trash': () => mix([0, struck('tin', 880, 0.7)], [0.15, struck('tin', 960, 0.6), 0.5]),
  'mini3/sounds/snd_glass_bottle_in_the_trash': () =>
    mix([0, struck('glass', 1400, 0.4)], [0.18, struck('glass', 1520, 0.3), 0.4]),
  'mini3/sounds/snd_bag_in_the_trash': () =>
    mix([0, rustle(0.45, { pitch: 3300, crumb: 0.012 })], [0.2, thud(110, 0.1), 0.3]),
  'mini3/sounds/snd_pumping_out': () =>
    mix(
      [
        0,
        water(0.5, {
          pitch: [
            [0, 400],
            [0.5, 700],
          ],
          rate: 90,
        }),
      ],
      [0, struck('wood', 220, 0.3), 0.4],
    ),
  'mini3/sounds/snd_pour_water': () => water(1.4, { pitch: 1000, rate: 200, spray: 0.2 }).loop().softer(2),
});
