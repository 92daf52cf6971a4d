// On the ox's field and in its shed: furrows, a scarecrow, the hayfork and the growing hay.
import { circle, darker, icon, line, oval, place, props, shape, skeleton } from '#workshop';
import { pieces } from '#puppets';

// --- the field -----------------------------------------------------------------------------------------------------
const soil = (tone, seed) =>
  shape('M10 66 C16 34 60 30 120 32 C180 30 224 34 230 66 C226 90 180 94 120 94 C60 94 14 90 10 66Z', tone, {
    stroke: darker(tone, 0.2),
    'stroke-width': 3,
  }) +
  [0, 1, 2, 3, 4, 5, 6]
    .map(n => oval(34 + n * 29, 50 + ((n * 7 + seed * 5) % 26), 13, 7, n % 2 ? darker(tone, 0.12) : '#b98a5c'))
    .join('') +
  line('M26 64 q46 -16 94 0 t94 0', darker(tone, 0.16), 5);
const shoots = [44, 90, 136, 182]
  .map(
    x =>
      line(`M${x} 66 v-26`, '#5fa638', 5) +
      place(shape('M0 0 C-14 -2 -18 -16 -14 -20 C-2 -18 2 -8 0 0Z', '#8fd35a'), { at: [x, 44] }) +
      place(shape('M0 0 C-14 -2 -18 -16 -14 -20 C-2 -18 2 -8 0 0Z', '#7cc84a'), { at: [x, 44], mirror: true }),
  )
  .join('');
const furrow = (() => {
  const tones = ['#9a6a40', '#94633a', '#a07048', '#8f6038', '#9c6c44', '#966640', '#a2744a', '#8a5c36', '#9e6e42'];
  const made = pieces({
    size: [240, 110],
    pieces: { soil: { svg: soil(tones[0], 0) }, shoots: { svg: shoots, at: [120, 66] } },
    animations: { idle_0: { has: ['soil'] }, action_0: { has: ['soil'], comes: { shoots: 4 }, frames: 40 } },
  });
  return {
    ...made,
    parts: [
      ...made.parts,
      ...tones.map((tone, n) => ({
        slot: 'soil',
        bone: 'soil',
        attachment: 'soil',
        skin: `skin_${n + 1}`,
        svg: soil(tone, n),
      })),
    ],
  };
})();
const straw = (x, y, turn) =>
  place([-8, 0, 8].map(dx => line(`M0 0 L${dx} 22`, '#e8c25e', 5)).join(''), { at: [x, y], turn });
const scarecrow =
  line('M0 20 V-90', '#94643a', 13) +
  line('M-66 -132 H66', '#94643a', 11) +
  straw(-66, -132, 70) +
  straw(66, -132, -70) +
  shape('M-58 -148 L58 -148 L54 -116 L34 -118 L40 -44 H-40 L-34 -118 L-54 -116Z', '#4fa3e3', {
    stroke: '#2f7fc0',
    'stroke-width': 3.5,
    'stroke-linejoin': 'round',
  }) +
  [-92, -70].map(y => circle(0, y, 5, '#ffd34d')).join('') +
  place(shape('M-12 -8 H12 V12 H-12Z', '#ff9f4a'), { at: [20, -62], turn: 8 }) +
  circle(0, -178, 33, '#f6d9a4', { stroke: '#c9a060', 'stroke-width': 3 }) +
  [-12, 12].map(x => circle(x, -182, 5, '#3a2a24')).join('') +
  shape('M-4 -174 L18 -168 L-4 -164Z', '#ff8a3d') +
  line('M-14 -160 q14 10 26 -2', '#8a4a2a', 3.5) +
  shape('M-56 -196 Q0 -214 56 -196 L50 -188 Q0 -204 -50 -188Z', '#c98f50', { stroke: '#94643a', 'stroke-width': 3 }) +
  shape('M-28 -200 C-26 -236 26 -236 28 -200 Q0 -208 -28 -200Z', '#d9a55c', { stroke: '#94643a', 'stroke-width': 3 }) +
  straw(-22, -194, 20) +
  straw(24, -194, -20) +
  place(icon('bird', { size: 40 }), { at: [50, -160] });
/// It stands in the middle of the field, below and right of the room's middle.
const guard = pieces({
  size: [1024, 575],
  canvas: [770, -40, 240, 340],
  pieces: { scarecrow: { svg: place(scarecrow, { at: [900, 280] }), at: [900, 290] } },
  animations: {
    idle: {
      frames: 80,
      moves: {
        scarecrow: {
          turn: [
            [0, 0, 'smooth'],
            [14, 9, 'smooth'],
            [32, -8, 'smooth'],
            [50, 5, 'smooth'],
            [66, -2, 'smooth'],
            [80, 0],
          ],
        },
      },
    },
  },
});

// --- the shed ------------------------------------------------------------------------------------------------------
const fork =
  line('M-84 14 L84 -120', '#94643a', 15) +
  line('M-84 14 L84 -120', '#c98f50', 9) +
  [-1, 0, 1]
    .map(n => line(`M-70 2 Q${-92 + n * 14} ${0 + n * 12} ${-104 + n * 18} ${18 + n * 16}`, '#8a9bab', 7))
    .join('');
const load = place(
  shape('M-50 10 C-52 -24 -20 -36 4 -32 C34 -36 52 -10 46 12 Q0 26 -50 10Z', '#e8c25e') +
    place(props.straws(96, 'fork', 20), { at: [0, -4] }),
  { at: [-84, 2] },
);
const pitchfork = (() => {
  const made = pieces({
    size: [210, 190],
    origin: [0, 0],
    corner: [-110, -160],
    canvas: [-160, -190, 310, 260],
    pieces: { load: { svg: load, at: [-84, 2] }, fork: { svg: fork, at: [60, -90] } },
    animations: {
      vili_1: {
        frames: 30,
        moves: {
          fork: {
            turn: [
              [0, 0, 'smooth'],
              [30, 8],
            ],
          },
          load: {
            move: [
              [0, 0, 0, 'smooth'],
              [30, -6, -20],
            ],
          },
        },
      },
      idle: {
        moves: {
          fork: {
            turn: [
              [0, 8, 'smooth'],
              [30, 10, 'smooth'],
              [60, 8],
            ],
          },
          load: {
            move: [
              [0, -6, -20, 'smooth'],
              [30, -7, -24, 'smooth'],
              [60, -6, -20],
            ],
          },
        },
      },
      vili_2: {
        frames: 30,
        moves: {
          fork: {
            turn: [
              [0, 8, 'smooth'],
              [30, 0],
            ],
          },
          load: {
            move: [
              [0, -6, -20, 'smooth'],
              [30, 0, 0],
            ],
          },
        },
      },
    },
  });
  // Coming back from a throw it is empty: the skin of that name says so, and the loaded one is called "skin".
  return {
    ...made,
    parts: made.parts.flatMap(part =>
      part.slot === 'load' ? [{ ...part, skin: 'skin' }] : [part, { ...part, skin: 'skin' }],
    ),
  };
})();
/// Six heaps in the loft at the room's right; each throw brings its own fork and makes the next one.
const heap = n => {
  const wide = 90 + n * 40,
    high = 26 + n * 20;
  return (
    shape(
      `M${700 - wide / 2} 246 C${700 - wide * 0.46} ${246 - high} ${700 - wide * 0.2} ${246 - high * 1.2} 700 ${246 - high * 1.15} C${700 + wide * 0.2} ${246 - high * 1.2} ${700 + wide * 0.46} ${246 - high} ${700 + wide / 2} 246Z`,
      '#e8c25e',
      { stroke: '#c99a34', 'stroke-width': 3 },
    ) + place(props.straws(wide * 0.86, `loft ${n}`, 12 + n * 4), { at: [700, 236 - high * 0.45] })
  );
};
const loft = pieces({
  size: [1024, 575],
  canvas: [470, 40, 430, 280],
  pieces: {
    ...Object.fromEntries([1, 2, 3, 4, 5, 6].map(n => [`heap_${n}`, { svg: heap(n), at: [700, 246] }])),
    load: { svg: place(load, { at: [640, 250] }), at: [556, 252] },
    fork: { svg: place(fork, { at: [640, 250] }), at: [700, 160] },
  },
  animations: {
    ...Object.fromEntries([1, 2, 3, 4, 5, 6].map(n => [`idle_${n}`, { has: [`heap_${n}`] }])),
    ...Object.fromEntries(
      [2, 3, 4, 5, 6].map(n => [
        `vili_${n}`,
        {
          frames: 60,
          has: ['fork'],
          slots: {
            load: {
              attachment: [
                [0, 'load'],
                [32, null],
              ],
            },
            [`heap_${n - 1}`]: {
              attachment: [
                [0, `heap_${n - 1}`],
                [32, null],
              ],
            },
            [`heap_${n}`]: {
              attachment: [
                [0, null],
                [32, `heap_${n}`],
              ],
            },
            fork: {
              attachment: [
                [0, 'fork'],
                [56, null],
              ],
            },
          },
          moves: {
            fork: {
              turn: [
                [0, 0, 'smooth'],
                [14, -14, 'smooth'],
                [30, 26, 'smooth'],
                [56, 0],
              ],
            },
            load: {
              move: [
                [0, 0, 0, 'smooth'],
                [14, -10, 14, 'smooth'],
                [32, 130, -60 - n * 12],
              ],
            },
            [`heap_${n}`]: {
              scale: [
                [32, 1.08, 0.84, 'smooth'],
                [42, 0.97, 1.07, 'smooth'],
                [52, 1, 1],
              ],
            },
          },
        },
      ]),
    ),
  },
});

export default [
  skeleton('sprites/obj_ox_earth.json', furrow),
  skeleton('sprites/obj_ox1_scarecrow.json', guard),
  skeleton('games/tesk_2/ox/mini3/spr_ox_mini3_pitchfork.json', pitchfork),
  skeleton('games/tesk_2/ox/mini3/spr_ox_mini3_hay_stack.json', loft),
];
