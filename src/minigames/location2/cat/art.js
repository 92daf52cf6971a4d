// The cat and her kittens: brushed, hunting, looking after her own.
import { icon, scene, skeleton } from '#workshop';
import {
  also,
  animals,
  arc,
  call,
  clap,
  dance,
  eat,
  film,
  four_legged,
  greet,
  idle,
  joined_views,
  joy,
  jump,
  puppet,
  rest,
  run,
  seat,
  shake,
  stage,
  walk,
  wash,
  wave,
  with_skin,
} from '#puppets';

const folder = 'games/tesk_2/cat';
const sitting = four_legged(animals.cat, 'upright'),
  standing = four_legged(animals.cat, 'front');

// --- brushing: the tangles sit on nine bones all over her ----------------------------------------------------------
const coat = [
  [-34, -8],
  [-8, -16],
  [20, -14],
  [44, -4],
  [-20, 12],
  [8, 10],
  [34, 14],
  [-44, 6],
  [50, 12],
];
const fluffy = {
  ...standing,
  bones: {
    ...standing.bones,
    ...Object.fromEntries(
      coat.map(([x, y], n) => [
        `wool_${n + 1}`,
        { parent: 'torso', at: [standing.bones.torso.at[0] + x, standing.bones.torso.at[1] + y] },
      ]),
    ),
  },
};
const brushed = stage({
  size: [620, 440],
  origin: [0, 0],
  acts: { idle: 180, action_0: 120, action_1: 120, action_2: 120 },
  cast: [
    {
      name: 'cat',
      at: [30, 190],
      scale: 3.1,
      figure: fluffy,
      keeps: /^wool_/,
      does: {
        idle: idle(),
        action_0: joy(),
        action_1: wash(),
        action_2: also(shake({ frames: 120 }), { show: { lids: 'happy', mouth: 'laugh' } }),
      },
    },
  ],
});

// --- hunting: a leap to each of the six holes, paws on the mouse at frame 20 ---------------------------------------
const holes = [
    [125, 248],
    [238, 195],
    [252, 323],
    [573, 185],
    [795, 318],
    [939, 268],
  ].map(([x, y]) => [x - 512, y - 287.5]),
  home = [0, 235],
  cage = [-12, 90];
const leap = (from, to, high) => [
  [0, ...from, 'smooth'],
  [10, (from[0] + to[0]) / 2, Math.min(from[1], to[1]) - high, 'smooth'],
  [20, ...to],
  [40, ...to],
];
const from_home = ([x, y]) => [x - home[0], y + 34 - home[1]];
const hunting = stage({
  size: [300, 300],
  origin: [0, 0],
  acts: { idle: 180, ...Object.fromEntries(holes.map((_, n) => [`action_${n}`, 40])), action_7: 90 },
  cast: [
    {
      name: 'cat',
      at: home,
      scale: 1.15,
      figure: sitting,
      does: {
        idle: seat(),
        ...Object.fromEntries(holes.map((_, n) => [`action_${n}`, clap({ frames: 40 })])),
        action_7: [
          [40, greet()],
          [50, seat({ face: { lids: 'happy' } })],
        ],
      },
      goes: {
        ...Object.fromEntries(holes.map((hole, n) => [`action_${n}`, leap([0, 0], from_home(hole), 90)])),
        action_7: [
          [0, ...from_home(cage)],
          [44, ...from_home(cage), 'smooth'],
          [80, 0, 0],
        ],
      },
    },
  ],
});

// --- the mother and her kittens ------------------------------------------------------------------------------------
const mother = (scale, motions) => puppet('cat', 'upright', { scale, motions });
const startled = also(rest({ frames: 50 }), t => ({
  body: { move: [0, -26 * arc(t * 2)] },
  ear_left: { turn: -14 },
  ear_right: { turn: 14 },
  show: { mouth: 'open' },
}));
const worried = also(seat({ frames: 90 }), t => ({
  head: { turn: 12 * wave(t, 2) },
  look: { move: [3 * wave(t, 2), 0] },
  show: { lids: 'sad', mouth: 'sad' },
}));
const relieved = also(seat({ frames: 90 }), t => ({
  body: { move: [0, -8 * Math.abs(wave(t, 2))] },
  show: { lids: 'happy', mouth: 'laugh' },
}));

const coats = { skin_1: {}, skin_2: { grey: 0.85 }, skin_3: { hue: -8, light: 0.35 } };
const in_coats = figure => Object.entries(coats).reduce((cat, [skin, colors]) => with_skin(cat, skin, colors), figure);
const small = 0.62,
  hop = jump({ frames: 36, height: 40, face: { mouth: 'laugh' } });

/// One skeleton, three drawings: sitting, coming, going. Each animation shows one of them.
function kitten(colors) {
  const show = {
    idle: 'sits',
    action_0: 'comes',
    action_1: 'goes',
    action_2: 'comes',
    action_3: 'sits',
    action_4: 'sits',
  };
  const acts = { idle: 150, action_0: 36, action_1: 24, action_2: 24, action_3: 50, action_4: 60 };
  const seen = (name, figure, does) => ({
    name,
    figure,
    at: [0, 40],
    scale: small,
    does,
    shows: Object.fromEntries(Object.entries(show).map(([act, who]) => [act, [[0, who === name ? 1 : 0]]])),
  });
  const held = also(rest({ frames: 50 }), t => ({
    feet: { hind_near: { at: [3, 12 + 4 * wave(t, 2)] }, hind_far: { at: [-3, 12 - 4 * wave(t, 2)] } },
    body: { turn: 5 * wave(t) },
    show: { mouth: 'open' },
  }));
  const cat = stage({
    size: [130, 165],
    origin: [0, 0],
    acts,
    cast: [
      seen('goes', four_legged(animals.cat, 'back'), { action_1: walk({ speed: 3, frames: 24 }) }),
      seen('comes', standing, { action_0: hop, action_2: walk({ speed: 3, frames: 24 }) }),
      seen('sits', sitting, { idle: seat(), action_3: held, action_4: relieved }),
    ],
  });
  const tinted = with_skin(cat, 'coat', colors).parts.filter(({ skin }) => skin === 'coat'),
    own = new Map(tinted.map(part => [`${part.slot} ${part.attachment}`, part.svg]));
  return {
    ...cat,
    corner: [-65, -100],
    parts: cat.parts.map(part => ({ ...part, svg: own.get(`${part.slot} ${part.attachment}`) ?? part.svg })),
  };
}

const kitty = () => {
  const both = { jump: hop, run: run({ speed: 4 }) },
    lick = wash();
  const views = joined_views(
    puppet('cat', 'front', {
      scale: small,
      mirror: true,
      motions: {
        ...both,
        sits: idle(),
        paw: lick,
        tail: also(wash(), t => ({ head: { turn: -18 * arc(t) } })),
        home: run({ speed: 4, face: { mouth: 'laugh' } }),
      },
    }),
    puppet('cat', 'back', { scale: small, motions: both }),
  );
  const { o1_sits: idle_now, o1_paw: idle_1, o1_tail: idle_2, o1_home: go_mother, ...rest_of } = views.animations;
  return in_coats({ ...views, mixes: [], animations: { idle: idle_now, ...rest_of, idle_1, idle_2, go_mother } });
};

// --- tangled in wool -----------------------------------------------------------------------------------------------
const struggling = also(seat({ frames: 120 }), t => ({
  body: { turn: 4 * wave(t, 3) },
  head: { turn: 8 * wave(t, 3, 0.2) },
  feet: { front_near: { at: [10 * wave(t, 3), 0] }, front_far: { at: [10 * wave(t, 3), 0] } },
  show: { lids: 'sad', mouth: 'sad' },
}));
const tangled = stage({
  size: [620, 460],
  origin: [0, 0],
  acts: { action_0: 120, action_1: 120 },
  cast: [{ name: 'cat', at: [0, 205], scale: 1.9, figure: sitting, does: { action_0: struggling, action_1: dance() } }],
});

export default [
  skeleton(`${folder}/mini1/spr_cat_mini1_cat.json`, { ...brushed, corner: [-310, -220] }),
  skeleton(`${folder}/mini2/cat_0.json`, { ...hunting, corner: [-150, -60] }),
  skeleton(
    `${folder}/mini3/spr_cat_mini3_cat.json`,
    mother(1.25, { idle: seat(), action_0: startled, action_1: worried, action_2: relieved }),
  ),
  skeleton(`${folder}/mini3/spr_cat_mini3_minicat.json`, kitten({})),
  skeleton(`${folder}/mini3/spr_cat_mini3_minicat1.json`, kitten({ grey: 0.85 })),
  skeleton(`${folder}/mini3_alt/sprites/anim_kitty.json`, kitty()),
  skeleton(`${folder}/mini3_alt/sprites/mommy_1.json`, mother(1, { idle: seat(), action_1: worried })),
  skeleton(`${folder}/mini4/cat_0.json`, { ...tangled, corner: [-310, -230] }),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('room window rug shelf lamp'),
    figure: standing,
    head: 104,
    reach: 63,
    scale: 1.7,
    treat: icon('fish', { at: [0, -24], size: 80 }),
    moves: { come: walk({ speed: 4.8 }), greet: call(), wait: idle(), eat: eat(), joy: joy() },
  }),
];
