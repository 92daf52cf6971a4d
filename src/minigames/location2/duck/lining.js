// A nest full of ducklings, and what makes it soft.
import {
  backdrop,
  clip,
  darker,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  random,
  scene,
  shape,
  skeleton,
} from '#workshop';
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
      { name: `duckling_${n}`, figure: chick(look), at: [320 + x, 270 - Math.abs(x) * 0.1], scale },
    ]),
  );
/// An armful of hay around (0, 0).
const hay = (seed, width = 130) =>
  shape(
    `M${-width * 0.46} 16 C${-width * 0.52} -8 ${-width * 0.26} -22 0 -22 S${width * 0.52} -8 ${width * 0.46} 16 Q0 28 ${-width * 0.46} 16Z`,
    '#dba63a',
  ) +
  place(props.straws(width * 0.96, `${seed} foot`, 22), { at: [0, 14] }) +
  place(props.straws(width * 0.9, `${seed} low`, 22), { at: [0, 0] }) +
  place(props.straws(width * 0.6, seed, 16), { at: [0, -14] });
/// A checked blanket with fringes.
const blanket = 'M-64 -20 Q-20 -28 0 -22 T64 -22 L62 30 Q30 24 0 30 T-62 30Z';
const rag = (x, y, color, turn) =>
  place(
    [-18, -8, 2, 12, 22].map(at => line(`M-63 ${at} h-9 M63 ${at} h9`, lighter(color, 0.5), 4)).join('') +
      shape(blanket, color, { stroke: darker(color, 0.16), 'stroke-width': 2.5 }) +
      clip(
        blanket,
        [-42, -14, 14, 42].map(at => line(`M${at} -34 V40`, lighter(color, 0.45), 9, { opacity: 0.7 })).join('') +
          [-8, 16].map(at => line(`M-70 ${at} H70`, lighter(color, 0.45), 8, { opacity: 0.7 })).join(''),
      ),
    { at: [x, y], turn },
  );
/// Where the hay lies. Some slots show another slot's hay, so each heap has to look right in either place.
const hay_places = {
  grass_1_1: [112, 228],
  grass_1_2: [276, 242],
  grass_1_3: [528, 228],
  grass_1_4: [364, 242],
  grass_1_5: [196, 237],
  grass_1_6: [444, 237],
};
const bed = name => place(hay(name), { at: hay_places[name] });
/// The front of the nest rises before the ducklings' feet; its inside shows behind them.
const bark = '#b07d42',
  next = random('twigs'),
  inside = oval(320, 238, 290, 42, '#6f4a26'),
  bowl = 'M22 226 C14 300 120 336 320 336 C520 336 626 300 618 226 Q320 300 22 226Z',
  /// Twigs that stick out of the rim and cross the front at random.
  twigs = (count, from, to, color, width) =>
    Array.from({ length: count }, (_, n) => {
      const x = 26 + ((n + next() * 0.8) * 588) / count,
        sag = 37 * (1 - ((x - 320) / 298) ** 2),
        y = 226 + sag + from + next() * (to - from),
        lean = (x - 320) * 0.07;
      return line(`M${x - 30} ${y + 6 - lean} q30 ${next() * 10} 60 ${lean * 2 - 12 * next()}`, color, width);
    }).join(''),
  front =
    shape(bowl, bark, { stroke: darker(bark, 0.3), 'stroke-width': 4 }) +
    clip(bowl, twigs(40, 10, 70, darker(bark, 0.24), 6), twigs(34, 10, 70, lighter(bark, 0.28), 5)) +
    twigs(26, -4, 6, darker(bark, 0.3), 8) +
    twigs(24, -6, 4, lighter(bark, 0.3), 6);
function ducklings() {
  const joyful = n => ({
    ...birds.joy({ frames: 60 }),
    pose: (t, rig, frame) => birds.joy({ frames: 60 }).pose((t + n * 0.23) % 1, rig, frame),
  });
  const pleased = birds.idle({ frames: 80, face: { lids: 'happy', mouth: 'smile' } });
  const build = look =>
    stage({
      size: [640, 340],
      acts: { idle_0: 240, idle_1: 150, action_0: 240, action_1: 80 },
      cast: Object.values(little(look)).map((one, n) => ({
        ...one,
        does: {
          // Friendly at first sight; then the hard twigs tell.
          idle_0: [
            [150, birds.idle({ frames: 150 })],
            [90, birds.sad({ frames: 90 })],
          ],
          idle_1: birds.idle({ frames: 150 }), // it is getting soft
          action_0: [
            [120, joyful(n)],
            [120, birds.sleep({ frames: 120 })],
          ],
          action_1: pleased,
        },
      })),
    });
  const all = also_as(build('duckling'), 'skin', build('duckling_wild'));
  const lies = (slot, attachment) => ({ slot, attachment, bone: 'root', svg: bed(attachment), at_rest: false });
  const crosswise = { grass_1_4: 'grass_1_5', grass_1_5: 'grass_1_6', grass_1_6: 'grass_1_4' };
  return {
    ...all,
    parts: [
      { slot: 'inside', bone: 'root', svg: oval(320, 326, 280, 16, '#22420f', { opacity: 0.25 }) + inside },
      ...all.parts,
      ...Object.keys(hay_places).flatMap(slot => [
        lies(slot, slot),
        ...(crosswise[slot] ? [lies(slot, crosswise[slot])] : []),
      ]),
      { slot: 'front', bone: 'root', svg: front },
      { slot: 'flap_blu', bone: 'root', svg: rag(176, 268, '#6fb1f0', 12), at_rest: false },
      { slot: 'flap_red', bone: 'root', svg: rag(464, 268, '#f2707a', -12), at_rest: false },
    ],
  };
}

export const lining = [
  backdrop(
    'games/tesk_2/duck/rm_duck_game2.png',
    scene('meadow rain clouds rainbow@420 trees reeds duck_house@912', { horizon: 200 }),
  ),
  skeleton('games/tesk_2/duck/mini2/duckling.json', ducklings()),
  picture('sprites/obj_duck_hey.png', { size: [150, 80], art: place(hay('hay'), { at: [75, 40], scale: 0.82 }) }),
  picture('sprites/spr_duck_mini2_rag_red.png', { size: [160, 74], art: rag(80, 34, '#f2707a', 0) }),
  picture('sprites/spr_duck_mini2_rag_blu.png', { size: [160, 74], art: rag(80, 34, '#6fb1f0', 0) }),
];
