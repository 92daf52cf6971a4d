// The sheep: grazing, wishing for jewels, being washed and shorn.
import { circle, clip, oval, picture, place, skeleton, unlit } from '#workshop';
import {
  adding,
  also,
  animals,
  curl,
  eat,
  four_legged,
  graze,
  idle,
  into,
  joy,
  out_of,
  pose_svg,
  puppet,
  run,
  sad,
  seat,
  shake,
  stage,
  two_views,
  walk,
  wave,
  woollen,
} from '#puppets';
import { heap_of_wool } from './film.js';
import { dressing, jewels, outline_of } from './jewels.js';
import { knitting } from './knitting.js';
import { sowing } from './sowing.js';
import { spinning } from './spinning.js';
import { washing } from './washing.js';

// --- on the field: every pace begins and ends softly ---------------------------------------------------------------
const paces = { walk: walk({ speed: 2 }), run: run({ speed: 4.5 }), eat: graze({ frames: 45, chews: 3 }) };
const field = two_views('sheep', {
  scale: 0.86,
  motions: {
    idle: idle(),
    ...Object.fromEntries(
      Object.entries(paces).flatMap(([name, motion]) => [
        [`${name}_0`, into(motion)],
        [name, motion],
        [`${name}_1`, out_of(motion)],
      ]),
    ),
  },
});

// --- jewels --------------------------------------------------------------------------------------------------------
/// In the skin jewelry_k it wears jewel k; in contour_k a thought shows the jewel's outline.
function wishing(figure) {
  const [x, y] = figure.bones.look.at,
    cloud = [x + 128, y - 62];
  const bubble =
    circle(x + 60, y - 22, 6, '#ffffff') +
    circle(x + 74, y - 36, 9, '#ffffff') +
    [
      [-30, 0, 26],
      [30, 0, 26],
      [-14, -20, 26],
      [16, -20, 26],
      [0, 14, 28],
    ]
      .map(([dx, dy, r]) => circle(cloud[0] + dx, cloud[1] + dy, r, '#ffffff'))
      .join('');
  const worn = (n, [art, high, size]) => ({
    slot: high < 0 ? 'necklace' : 'jewel',
    bone: 'head',
    skin: `jewelry_${n}`,
    svg: place(art, { at: [x - 2, y - high], scale: size }),
  });
  const all = jewels.map((jewel, n) => worn(n, jewel)),
    wishes = jewels.map((jewel, n) => ({
      slot: 'wish',
      bone: 'body',
      skin: `contour_${n}`,
      svg: unlit(bubble, place(outline_of(jewel), { at: cloud, scale: 0.72 })),
    }));
  // Necklaces go behind the head.
  const with_necklaces = adding(
    figure,
    'body',
    all.filter(({ slot }) => slot === 'necklace'),
  );
  return adding(with_necklaces, 'top', [...all.filter(({ slot }) => slot === 'jewel'), ...wishes]);
}
const vain_sheep = stage({
  size: [480, 480],
  origin: [0, 0],
  acts: { input: 110, idle: 150, sadness: 72, care: 90, walking: 60 },
  cast: [
    {
      name: 'sheep',
      at: [-6, 130],
      scale: 1.9,
      figure: wishing(four_legged(animals.sheep)),
      does: {
        input: [
          [96, also(walk({ speed: 10.25 }), { show: { wish: null } })], // it thinks once it stands
          [14, idle()],
        ],
        idle: idle(),
        sadness: sad(),
        care: joy({ height: 12 }), // a hat stays in the picture
        walking: walk({ speed: 8 }),
      },
      goes: {
        input: [
          [0, 984, 0],
          [96, 0, 0],
        ],
      },
    },
  ],
});

// --- wash and shear ------------------------------------------------------------------------------------------------
const curls = Array.from({ length: 24 }, (_, n) => `kudr_${n + 1}`),
  naked = {
    ...animals.sheep,
    skin: '#ffe3d3',
    body: { length: 132, height: 84 },
    marks: () => '',
    tail: oval(6, 2, 8, 7, '#ffd2be'),
  };
const woolly = () => {
  const sheep = woollen(four_legged(naked), { names: curls, width: 152, height: 90, size: 1.06 }),
    [x, y] = sheep.bones.tail.at;
  return {
    ...sheep,
    bones: { ...sheep.bones, hvost: { parent: 'tail', at: [x + 8, y + 2] } },
    parts: [...sheep.parts, { slot: 'hvost', bone: 'hvost', svg: place(curl(), { at: [x + 8, y + 2] }) }],
  };
};
const washed_sheep = stage({
  size: [500, 420],
  origin: [0, 0],
  acts: { action_0: 120, idle_0: 180, idle_1: 180, idle_2: 180, idle_3: 180, action_2: 90, walks: 120 },
  cast: [
    {
      name: 'sheep',
      at: [10, 160],
      scale: 2.1,
      keeps: /^(kudr_|hvost)/,
      figure: woolly(),
      does: {
        action_0: [
          [100, walk({ speed: 10 })],
          [20, idle()],
        ],
        idle_0: idle(),
        idle_1: idle({ face: { mouth: 'laugh' } }),
        idle_2: idle({ face: { lids: 'happy' } }),
        idle_3: idle(),
        action_2: shake({ frames: 90 }),
        walks: walk({ speed: 8 }),
      },
      goes: {
        action_0: [
          [0, 1000, 0],
          [100, 0, 0],
        ],
      },
    },
  ],
});
/// The part of the sheep that may be soaped: its wool, with the cap on its head. Its middle is 55 to the left of the
/// sheep's.
const wool = washed_sheep.parts.map(part =>
  /^(kudr|hvost|sheep_body|sheep_neck|sheep_top)/.test(part.slot) ? part : { ...part, svg: '' },
);
const all_but_the_face = 'M0 0 H480 V400 H0Z M53 160 a115 114 0 1 0 230 0 a115 114 0 1 0 -230 0Z';
const shape_of_sheep = clip(
  all_but_the_face,
  place(pose_svg({ ...washed_sheep, parts: wool }, 'idle_0'), { at: [295, 200] }),
);

/// Sits and watches while something is made of its wool.
const watching = puppet('sheep', 'upright', {
  scale: 1.05,
  size: [220, 260],
  feet: [110, 246],
  origin: [110, 246],
  motions: {
    idle: also(seat({ frames: 160 }), t => ({
      head: { turn: 7 * wave(t, 1, 0.1) },
      look: { move: [3 + wave(t, 2), 0] },
    })),
    glad: also(seat({ frames: 70 }), t => ({
      body: { move: [0, -12 * Math.abs(wave(t, 2))] },
      show: { lids: 'happy', mouth: 'laugh' },
    })),
  },
});

export default [
  sowing,
  dressing,
  washing,
  spinning,
  knitting,
  skeleton('sprites/obj_sheep.json', field),
  skeleton('games/tesk_2/sheep/mini2/jewelry.json', { ...vain_sheep, corner: [-240, -300] }),
  skeleton('games/tesk_2/sheep/mini3/sheep.json', { ...washed_sheep, corner: [-305, -210] }),
  ...[...curls, 'hvost'].map(name =>
    picture(`sprites/spr_${name}.png`, { size: 84, art: place(curl(), { at: [42, 42], scale: 2.2 }) }),
  ),
  skeleton('games/tesk_2/sheep/watching.json', watching),
  picture('sprites/obj_just_sheep.png', { size: [480, 400], art: shape_of_sheep, density: 1 }),
  heap_of_wool,
];
