import {
  call,
  creak,
  folder,
  mix,
  numbered,
  plop,
  pop,
  puff,
  rustle,
  slurp,
  song,
  squeak,
  struck,
  thud,
  tune,
} from '#sounds';

// The snake charmer's tune; its three notes are the ones that fall from the sky.
const charmer = song({
  tempo: 96,
  chords: { A: 'Dm | Dm | Gm Dm | A7 Dm' },
  players: {
    oboe: { A: 'd5 [e5 f5] [e5 d5] a4 | [d5 e5] f5 [g5 f5] e5 | [g5 f5] [e5 d5] f5 - | [e5 c#5] [e5 g5] d5 -' },
    pizzicato: { pattern: '1 5 8 5', from: 'd3', loud: -6 },
    drums: { plays: 'drums', pattern: 'conga [. conga] tambourine .', loud: -12 },
  },
});

export default folder('games/tesk_4/snake/', {
  ...numbered('mini1/snd_snake_game1_inst', 1, 9, n =>
    mix([0, struck(['wood', 'stone', 'plastic'][n % 3], 220 + 22 * n, 0.4)], [0.1, rustle(0.25, { pitch: 2200 }), 0.3]),
  ),
  'mini2/paket': () => rustle(0.5, { pitch: 3300, crumb: 0.012 }),
  'mini2/up': () => pop(400, 0.09),
  'mini2/down': () => pop(300, 0.1),
  'mini2/knock': () => mix([0, struck('glass', 620, 0.3)], [0.13, struck('glass', 660, 0.3), 0.8]).softer(4),
  'mini2/snd_snake_game2_landing': () => thud(120, 0.16),
  'mini2/snd_snake_game2_eating': () => mix([0, slurp(0.4, 600)], [0.45, plop(260), 0.7]),
  'mini3/melody': () => {
    const [left, right] = charmer();
    return left.add(right).softer(7);
  },
  'mini3/drum': () => mix([0, thud(150, 0.2)], [0.16, thud(210, 0.14), 0.8], [0.28, thud(210, 0.14), 0.7]),
  'mini3/radio': () => tune('[d5 f5] [a5 d6]', 'accordion', { tempo: 150 }),
  'mini3/snd_snake_game3_lid': () => mix([0, creak(0.4, { pitch: 760 }), 0.5], [0.35, struck('wood', 320, 0.3)]),
  ...numbered('mini3/snd_snake_game3_note_', 0, 2, n => tune(['d5', 'f5', 'a5'][n], 'kalimba')),
  'mini4/snd_snake_game4_squeak': () =>
    mix([0, squeak(900, 0.2)], [0.3, squeak(1050, 0.2), 0.8])
      .last(1)
      .softer(5),
  'mini4/snd_snake_game4_hatching_smoke': () => mix([0, puff(0.5, 2000)], [0.3, call('snake', 1.3), 0.4]),
});
