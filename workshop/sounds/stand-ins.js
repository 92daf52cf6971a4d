// A sound for every name without a recipe, chosen by the words in the name.
import { song } from '../music/players.js';
import { breath, call, animals_with_a_call } from './calls.js';
import { boing, creak, drink, munch, plop, pop, rustle, steps, stroke, water, whoosh } from './kit.js';

const by_word = [
  [/eat|chew|feed|food/, () => munch(3)],
  [/drink/, () => drink()],
  [/walk|step|run|going|move/, () => steps('grass', 4)],
  [/jump|hop/, () => boing()],
  [/water|pour|wash|shower|fill/, () => water()],
  [/drop|splash|dive/, () => plop()],
  [/brush|comb|rub|sponge|rag/, () => stroke()],
  [/fly|wind|throw|launch/, () => whoosh()],
  [/open|door|lid|cage/, () => creak()],
  [/hay|leaf|leaves|grass|paper|bag/, () => rustle()],
  [/idle|ambient|breath/, () => breath().softer(8)],
];
const lullaby = { tempo: 80, chords: { A: 'C | F | G | C' }, players: { marimba: { pattern: '1 5 3 5', from: 'c4' } } };

export function stand_in(name, kind) {
  if (kind === 'music') return song(lullaby)();
  const animal = animals_with_a_call.find(animal => name.split('/').pop().includes(animal));
  return (by_word.find(([words]) => words.test(name))?.[1] ?? (animal ? () => call(animal) : () => pop()))();
}
