// The donkey's film: the apples hang too high, however she leaps. Her foal asks to ride, and from her back it reaches
// the tree: apples for both.
import { icon, line, oval, scene } from '#workshop';
import { animals, call, four_legged, graze, idle, jump, tale, thing, walk } from '#puppets';

const donkey = four_legged(animals.donkey);
const ground = 500;
const falls = 610;

const crown = [
  [0, 0, 190, 84],
  [-120, 26, 110, 58],
  [120, 22, 130, 62],
]
  .map(
    ([x, y, wide, high]) => oval(x, y, wide, high, '#5cae3f') + oval(x - 16, y - 14, wide * 0.8, high * 0.7, '#74c352'),
  )
  .join('');
const trunk = line('M0 0 Q-16 -200 20 -420', '#8a5f3a', 46) + line('M-8 0 Q-24 -200 10 -420', '#a97a4e', 16);

const star = {
  name: 'star',
  figure: donkey,
  at: [790, ground],
  scale: 1.2,
  does: [
    [0, walk({ speed: 3.4 })],
    [140, idle()],
    [190, jump({ frames: 55, height: 40 })],
    [300, jump({ frames: 55, height: 54 })],
    [355, idle({ face: { lids: 'sad', mouth: 'sad' } })],
    [480, idle()],
    [falls + 60, graze()],
    [falls + 190, idle({ face: { lids: 'happy', mouth: 'laugh' } })],
  ],
  goes: [
    [0, 476, 0],
    [140, 0, 0],
  ],
};
const back = -136;
const foal = {
  name: 'foal',
  figure: donkey,
  at: [330, ground],
  scale: 0.62,
  does: [
    [0, walk({ speed: 3.6 })],
    [370, call()],
    [440, walk({ speed: 3.6 })],
    [500, jump({ frames: 50, height: 20 })],
    [550, idle({ face: { mouth: 'laugh' } })],
    [580, jump({ frames: 50, height: 115 })],
    [630, idle({ face: { lids: 'happy', mouth: 'laugh' } })],
  ],
  goes: [
    [0, -560, 0],
    [215, -560, 0],
    [370, 0, 0],
    [440, 0, 0],
    [500, 216, 0],
    [510, 216, 0, 'out'],
    [528, 400, back - 70, 'in'],
    [542, 490, back],
  ],
  faces: [[0, -1]],
};
const apples = [
  [570, 585, 0],
  [612, 622, 10],
  [528, 330, 4],
  [895, 945, 14],
  [486, 250, 18],
].map(([x, lands, late], n) => ({
  name: `apple_${n}`,
  figure: thing(icon('red-apple', { size: 52 })),
  at: [x, 108 + (n % 3) * 14],
  goes: [
    [0, 0, 0],
    [falls + late, 0, 0, 'in'],
    [falls + late + 26, (lands - x) * 0.7, 372 - (n % 3) * 14, 'out'],
    [falls + late + 36, (lands - x) * 0.9, 340 - (n % 3) * 14, 'in'],
    [falls + late + 46, lands - x, 372 - (n % 3) * 14],
  ],
}));

export const apple_film = tale(new URL('./film.json', import.meta.url), {
  scene: scene('yard sun clouds barn_house fence'),
  cast: [
    { name: 'trunk', figure: thing(trunk, [200, 460]), at: [990, 440] },
    { name: 'crown', figure: thing(crown, [520, 200]), at: [760, 52], scale: 1.25 },
    foal, // it leaps up behind her head, not before her face
    star,
    ...apples,
  ],
});
