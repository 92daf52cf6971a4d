// The rabbit's film: a carrot that peeps out of one bush, then out of the other. Who is holding it?
import { icon, rows, scene, things } from '#workshop';
import { animals, call, eat, four_legged, idle, joy, jump, short_film } from '#puppets';

const rabbit = {
  figure: four_legged(animals.rabbit),
  scale: 1.6,
  gait: () => jump({ frames: 28, height: 36, face: {} }),
};
const carrot = icon('carrot', { size: 100, turn: -45 });
const amazed = idle({ frames: 90, face: { mouth: 'open' } });
const [left, right] = [140, 905];

/// Hides behind a bush until the game is up, shares the carrot, and hides again.
const child = (name, bush, place, looks) => ({
  ...rabbit,
  name,
  size: 0.5,
  ground: 452,
  from: bush,
  looks,
  does: [
    [530, idle()],
    [586, place],
    [620, joy()],
    [800, eat({ frames: 90 })],
    [944, joy()],
    [990, bush],
    [1100, idle()],
  ],
});
/// Peeps out of its bush, is gone, and flies out at last.
const peeping = (bush, up, down, lands) => {
  const hidden = [bush, 395];
  const peeps = [bush, 318];
  return rows(
    [0, ...hidden],
    [up, ...hidden, 'out'],
    [up + 14, ...peeps],
    [down, ...peeps, 'in'],
    [down + 8, ...hidden],
    [520, ...hidden, 'out'],
    [540, (bush + lands) / 2, 190, 'in'],
    [562, lands, 425, 'out'],
    [570, lands, 400, 'in'],
    [578, lands, 425],
  );
};
const tipping = turn => rows([0, 0], [520, 0], [562, turn]);
const eaten = rows([0, 1], [640, 1], [790, 0.2], [800, 0]);

export const hide_and_seek = short_film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds trees flowers'),
  cast: [
    { name: 'carrot_left', svg: carrot, goes: peeping(left, 110, 236, 428), turns: tipping(70), shows: eaten },
    { name: 'carrot_right', svg: carrot, goes: peeping(right, 310, 430, 692), turns: tipping(-70), shows: eaten },
    {
      ...rabbit,
      name: 'star',
      ground: 440,
      from: 1200,
      does: [
        [112, 600],
        [160, idle()],
        [180, call({ frames: 50 })],
        [236, 400],
        [326, amazed],
        [350, idle(), -1],
        [434, 640],
        [520, amazed],
        [540, idle(), 1],
        [596, 575],
        [640, joy()],
        [800, eat({ frames: 80 })],
        [940, joy()],
        [996, right],
        [1100, idle()],
      ],
    },
    child('child_1', left, 325, -1),
    child('child_2', right, 765, 1),
    { name: 'bush_left', svg: things.bush(245), goes: [[0, left, 470]] },
    { name: 'bush_right', svg: things.bush(245), goes: [[0, right, 470]] },
  ],
});
