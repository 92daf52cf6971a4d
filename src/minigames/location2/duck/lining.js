// A nest full of ducklings, and what makes it soft.
import { backdrop, darker, lighter, line, picture, place, props, scene, shape, skeleton } from '#workshop';
import { also_as, bird, birds, looks, stage } from '#puppets';

const chick = color => bird(looks[color], 'upright');
const family = [
  [-168, 1],
  [-58, 1.15],
  [58, 1.15],
  [168, 1],
];
const little = look =>
  Object.fromEntries(
    family.map(([x, scale], n) => [
      n,
      { name: `duckling_${n}`, figure: chick(look), at: [320 + x, 262 - Math.abs(x) * 0.1], scale },
    ]),
  );
const tuft = (x, y, seed) => place(props.straws(140, seed, 20), { at: [x, y] });
const rag = (x, y, color, turn) =>
  place(
    shape('M-70 -14 Q-30 -30 0 -18 T70 -20 Q80 20 62 34 Q30 22 0 32 T-66 34 Q-80 8 -70 -14Z', color, {
      stroke: darker(color, 0.16),
      'stroke-width': 2.5,
    }) + line('M-50 0 q24 -8 46 0 t48 -2 M-46 18 q24 -8 46 0 t40 -2', lighter(color, 0.4), 3),
    { at: [x, y], turn },
  );
/// The straw lies where its slot says; two attachments are put crosswise by the game, so that each lies right in either.
const hay_places = {
  grass_1_1: [180, 268],
  grass_1_2: [320, 284],
  grass_1_3: [460, 268],
  grass_1_4: [240, 290],
  grass_1_5: [400, 290],
  grass_1_6: [320, 262],
};
function ducklings() {
  const joyful = n => ({
    ...birds.joy({ frames: 60 }),
    pose: (t, rig, frame) => birds.joy({ frames: 60 }).pose((t + n * 0.23) % 1, rig, frame),
  });
  const build = look =>
    stage({
      size: [640, 340],
      acts: { idle_0: 150, action_0: 120 },
      cast: Object.values(little(look)).map((one, n) => ({
        ...one,
        does: { idle_0: n % 2 ? birds.idle({ frames: 150 }) : birds.sad({ frames: 150 }), action_0: joyful(n) },
      })),
    });
  const all = also_as(build('duckling'), 'skin', build('duckling_wild'));
  const basin =
    shape('M20 246 C40 318 140 336 320 336 C500 336 600 318 620 246 Q320 300 20 246Z', '#b98a4a', {
      stroke: '#8f6630',
      'stroke-width': 3,
    }) +
    line(
      'M60 284 q120 40 240 38 M340 322 q140 -2 240 -40 M110 306 q100 26 200 24 M90 272 q110 32 220 34 M330 306 q120 0 230 -34',
      '#94692f',
      5,
    ) +
    line('M40 262 q130 44 280 44 t280 -44', '#d9ac66', 6);
  const beds = Object.entries(hay_places).map(([slot, [x, y]]) => ({
    slot,
    bone: 'root',
    svg: tuft(x, y, slot),
    at_rest: false,
  }));
  const crosswise = { grass_1_4: 'grass_1_5', grass_1_5: 'grass_1_6', grass_1_6: 'grass_1_4' };
  return {
    ...all,
    parts: [
      ...all.parts,
      { slot: 'basin', bone: 'root', svg: basin },
      ...beds,
      ...Object.entries(crosswise).map(([slot, attachment]) => ({
        slot,
        attachment,
        bone: 'root',
        svg: tuft(...hay_places[attachment], attachment),
        at_rest: false,
      })),
      { slot: 'flap_blu', bone: 'root', svg: rag(190, 306, '#6fb1f0', 8), at_rest: false },
      { slot: 'flap_red', bone: 'root', svg: rag(450, 306, '#f2707a', -8), at_rest: false },
    ],
  };
}

export const lining = [
  backdrop('games/tesk_2/duck/rm_duck_game2.png', scene('barn')),
  skeleton('games/tesk_2/duck/mini2/duckling.json', ducklings()),
  picture('sprites/obj_duck_hey.png', { size: [150, 70], art: tuft(75, 40, 'hay') }),
  picture('sprites/spr_duck_mini2_rag_red.png', { size: [160, 74], art: rag(80, 34, '#f2707a', 0) }),
  picture('sprites/spr_duck_mini2_rag_blu.png', { size: [160, 74], art: rag(80, 34, '#6fb1f0', 0) }),
];
