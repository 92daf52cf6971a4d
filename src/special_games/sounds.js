import { numbered, tune } from '#sounds';

// For something lost: two soft steps down that never sound like scolding.
const falling = ['g5 e5', 'f5 d5', 'e5 c5', 'd5 b4', 'c5 a4', 'b4 g4', 'a4 f4', 'g4 e4', 'f4 d4', 'e4 c4', 'd4 b3'];

export default numbered('regress/snd_regress_', 1, 11, n => tune(falling[n - 1], 'marimba', { tempo: 330 }).softer(3));
