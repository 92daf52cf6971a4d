// The ostrich's film: she runs so fast that her children are lost. They have found something better.
import { icon, rows, scene } from '#workshop';
import { bird, birds, looks, short_film } from '#puppets';

const ostrich = {
  figure: bird(looks.ostrich),
  scale: 1.05,
  gait: speed => (speed > 4 ? birds.run : birds.walk)({ speed }),
};
const still = birds.idle();
const amazed = birds.idle({ face: { mouth: 'open' } });

/// Runs after the big one, there and back, and stops at the melon.
const child = (n, late, place, looks_to) => ({
  ...ostrich,
  name: `child_${n}`,
  size: 0.45,
  ground: 462 + 8 * n,
  from: 1180,
  does: [
    [70 + late, still],
    [240 + late, -160],
    [330 + late, still],
    [420 + late, place],
    [800, birds.peck({ frames: 80 }), looks_to],
    [860, birds.joy()],
    [1060, birds.peck({ frames: 80 })],
    [1250, birds.joy()],
    [1250 + late / 2, still, -1],
    [1350 + late / 2, 1200],
    [1500, still],
  ],
});

export const too_fast = short_film(new URL('./film.json', import.meta.url), {
  scene: scene('savanna sun clouds acacias'),
  cast: [
    {
      ...ostrich,
      name: 'star',
      ground: 440,
      from: 1250,
      does: [
        [30, still],
        [130, -250],
        [270, still],
        [370, 1250],
        [500, still],
        [570, 760],
        [640, still],
        [710, amazed, -1],
        [780, amazed, 1],
        [800, birds.call({ frames: 20, times: 1 })],
        [860, 530],
        [1060, birds.peck({ frames: 90 })],
        [1270, birds.joy()],
        [1300, still, -1],
        [1384, 1260],
        [1500, still],
      ],
    },
    {
      name: 'melon',
      svg: icon('watermelon', { size: 100 }),
      goes: rows([0, 370, 435]),
      shows: rows([0, 1], [860, 1], [1050, 0.3], [1060, 0]),
    },
    child(1, 0, 280, -1),
    child(2, 35, 145, -1),
  ],
});
