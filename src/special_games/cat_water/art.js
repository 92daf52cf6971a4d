// The cat that runs up the path under its umbrella, seen from behind.
import { darker, line, shape, skeleton } from '#workshop';
import { adding, also, animals, arc, ease, jog, puppet, rest, shake, wave } from '#puppets';
import garden from './garden.js';
import water from './water.js';

const drop = (x, y, size) =>
  shape(
    `M${x} ${y - size * 1.5} q${size} ${size * 1.3} ${size * 0.9} ${size * 1.9} a${size * 0.9} ${size * 0.9} 0 0 1 ${-size * 1.8} 0 q-${size * 0.1} -${size * 0.6} ${size * 0.9} -${size * 1.9}Z`,
    '#8fd3f5',
    { stroke: '#5fb4e8', 'stroke-width': 1 },
  );
/// Wet fur: darker streaks, drops that run down, and a puddle under its feet.
function wettable(figure) {
  const [x, y] = figure.bones.look.at,
    [bx, by] = figure.bones.torso.at;
  const streaks = [-22, -6, 10, 24]
    .map((dx, n) => line(`M${bx + dx} ${by - 46 + (n % 2) * 12} q-4 16 2 30`, '#c97f2f', 5, { opacity: 0.7 }))
    .join('');
  return adding(
    adding(figure, 'body', [
      {
        slot: 'wet',
        bone: 'torso',
        at_rest: false,
        svg: streaks + drop(bx - 30, by - 8, 5) + drop(bx + 32, by - 20, 5) + drop(bx + 4, by + 4, 4),
      },
    ]),
    'skull',
    [
      {
        slot: 'wet_head',
        bone: 'head',
        at_rest: false,
        svg:
          [
            [-34, 8],
            [30, 14],
            [-8, 26],
          ]
            .map(([dx, dy]) => drop(x + dx, y + dy, 5))
            .join('') +
          line(`M${x - 24} ${y - 20} q-4 14 0 24 M${x + 18} ${y - 24} q4 14 0 24`, '#c97f2f', 5, { opacity: 0.7 }),
      },
    ],
  );
}
/// The left arm is held out for the umbrella. The game draws the stick from the bone `grip`, and the paw over it.
function holding(figure) {
  const [x, y] = figure.bones.neck.at;
  const grip = [x - 66, y - 14];
  const bent = `M${x - 18} ${y + 16} Q${x - 58} ${y + 26} ${grip}`;
  const arm = line(bent, darker(animals.cat.skin, 0.2), 20.5) + line(bent, animals.cat.skin, 17);
  const one_armed = { ...figure, parts: figure.parts.filter(({ slot }) => !slot.startsWith('front_far')) };
  return adding(one_armed, 'shadow', [{ slot: 'arm', bone: 'body', svg: arm }], { grip: { parent: 'body', at: grip } });
}
const soaked = { show: { wet: 'wet', wet_head: 'wet_head' } },
  wet = motion => also(motion, soaked);
/// Stretches to the bowl in front of it and chews.
const eating = also(rest({ frames: 40 }), t => ({
  body: { move: [0, -7 * arc(t)] },
  head: { move: [0, -9 * arc(t)], turn: 7 * wave(t, 2) },
  tail: { turn: 18 * wave(t, 2) },
  ear_left: { turn: 10 * arc(t) },
  ear_right: { turn: -10 * arc(t) },
}));
const startled = also(jog({ frames: 36 }), (t, rig, frame) => ({
  body: { move: [0, -16 * arc(t * 1.5)] },
  ear_left: { turn: -26 * arc(t) },
  ear_right: { turn: 26 * arc(t) },
  ...(frame > 8 ? soaked : {}),
}));
const slowing = also(jog({ frames: 36 }), t => ({ body: { move: [0, 4 * ease(t)] }, ...soaked }));
const sprint = also(jog({ frames: 36 }), t => ({ body: { turn: 4 * arc(t), move: [0, 5 * arc(t)] } }));
// The game plays this three times as fast.
const drying = also(shake({ frames: 240 }), t => (t < 0.6 ? soaked : {}));
const cues = { eating: 20, wet_eating: 20 };

const cat = puppet('cat', 'behind', {
  dress: figure => holding(wettable(figure)),
  motions: {
    dry_run: jog(),
    gets_wet: startled,
    wet_run: wet(jog({ frames: 34 })),
    stops: slowing,
    dries: drying,
    starts_to_run: sprint,
    eating,
    wet_eating: wet(eating),
    dry_stands: rest(),
    wet_stends: wet(rest()),
  },
});
for (const [name, frame] of Object.entries(cues)) cat.animations[name].events = [[frame, 'eat']];

/// The cat runs along a winding path, so it leans about its middle.
const middle = [cat.origin[0], cat.origin[1] - 100];

export default [
  ...garden,
  ...water,
  skeleton('games/cat_water/anim/cat_jet_water.json', {
    ...cat,
    origin: middle,
    mixes: [{ from: 'wet_run', to: 'stops', seconds: 1 }],
  }),
];
