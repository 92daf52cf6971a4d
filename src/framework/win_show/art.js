// The animals that dance when a level is won.
import { skeleton } from '#workshop';
import { dancer, with_skin } from '#puppets';

const dance = 'sprites/animation/reward_animal/spr_reward_';
/// Those of the second farm are drawn at half their size, the others as they are.
const rows = [
  [`${dance}cow`, 'cow'], [`${dance}pigs`, 'pig'],
  ['games/tesk_2/sheep/reward_6', 'sheep', 660], ['games/tesk_2/ox/reward_7', 'ox', 660], ['games/tesk_2/donkey/reward_8', 'donkey', 660], ['games/tesk_2/cat/reward_11', 'cat', 660],
  ['games/lama/reward_14', 'lama'], ['games/goat/reward_16', 'goat'], ['games/rabbit/reward_17', 'rabbit'],
];

export default [
  ...rows.map(([file, name, height]) => skeleton(`${file}.json`, dancer(name, height))),
  skeleton(`${dance}horse.json`, with_skin(dancer('horse'), 'skin', { grey: .8, light: .45 })),
  skeleton(`${dance}dog.json`, with_skin(dancer('dog'), 'skin', { grey: .75, light: .1 })),
];
