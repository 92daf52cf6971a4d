// The animals that the spider meets: larvae that crawl by, and a beetle, a centipede and a flytrap on the branches.
import { circle, darker, gradient, lighter, line, oval, place, shape } from '#workshop';
import { animate, arc, between, eye, hold, pupil, wave } from '#puppets';

const rim = color => ({ stroke: darker(color, 0.2), 'stroke-width': 2.5 });
const face = (eyes, at) => place(eyes.map(eye).join(''), { at });

/// Seven balls that hump along to the right, with its head in front.
export function larva({ color = '#ffb52e' } = {}) {
  const balls = Array.from({ length: 6 }, (_, n) => ({ name: `ball_${n}`, x: -56 + n * 19, r: 15 + Math.min(n, 3) })),
    head = { x: 56, r: 23 };
  const eyes = [
      [-4, -4, 6.4, darker(color, 0.12), color],
      [11, -4, 7, darker(color, 0.12), color],
    ],
    at = [head.x, -22];
  return {
    origin: [0, 0],
    size: [164, 60],
    corner: [-78, -50],
    canvas: [-90, -80, 180, 100],
    bones: { ...Object.fromEntries(balls.map(({ name, x }) => [name, { at: [x, 0] }])), head: { at: [head.x, 0] } },
    parts: [
      ...balls.map(({ name, x, r }, n) => ({
        slot: name,
        bone: name,
        svg:
          line(`M${x - 4} -6 v8 M${x + 5} -6 v8`, '#c9603c', 5) +
          circle(x, -r, r, n % 2 ? lighter(color, 0.18) : color, rim(color)) +
          circle(x, -r * 1.3, 4.4, '#fffbe0'),
      })),
      {
        slot: 'head',
        bone: 'head',
        svg:
          line(`M${head.x - 6} -42 q-4 -12 -10 -13 M${head.x + 8} -42 q2 -12 8 -13`, darker(color, 0.5), 4.5) +
          circle(head.x - 16, -55, 4.5, '#e2604a') +
          circle(head.x + 16, -55, 4.5, '#e2604a') +
          circle(head.x, -22, head.r, color, rim(color)) +
          face(eyes, at) +
          place(eyes.map(pupil).join(''), { at }) +
          line(`M${head.x} -12 q5 5 10 0`, darker(color, 0.6), 2.6) +
          oval(head.x - 12, -13, 4, 3, '#ff8f8f', { opacity: 0.6 }),
      },
    ],
    rig: {},
    crawl: {
      frames: 60,
      every: 2,
      pose: t => ({
        ...Object.fromEntries(
          balls.map(({ name }, n) => [
            name,
            { move: [5 * wave(t, -1, n * 0.16), -9 * Math.max(0, wave(t, -1, n * 0.16 + 0.25))] },
          ]),
        ),
        head: { move: [5 * wave(t, -1, 0.96), -3 * Math.max(0, wave(t, -1, 1.2))], turn: 4 * wave(t) },
      }),
    },
  };
}

/// The strike lands at frame 20: back a little, then forward with its whole body.
const strike = frame => -0.35 * arc(between(frame, 0, 15)) + hold(frame, 12, 20, 25, 40);
const framed = { size: [240, 150], origin: [120, 75], feet: [120, 118] };
const on_branch = (figure, motions) => ({
  ...animate({ ...figure, origin: [0, 0], rig: {} }, motions),
  size: framed.size,
  corner: [-120, -75],
  canvas: [-220, -150, 400, 260],
});
/// Raised brows and a broad grin: they are up to mischief, and want to catch the spider at tag.
const brows = (eyes, [x, y], color) =>
  line(
    eyes
      .map(([ex, ey, r], n) => {
        const [from, to] = n ? [-1.45, -1.75] : [-1.75, -1.45];
        return `M${x + ex - 0.9 * r} ${y + ey + from * r} Q${x + ex} ${y + ey - 2.1 * r} ${x + ex + 0.9 * r} ${y + ey + to * r}`;
      })
      .join(' '),
    color,
    4.5,
  );
const grin = ([x, y], wide, color) =>
  shape(
    `M${x - wide} ${y - 3} Q${x} ${y + 3} ${x + wide} ${y - 4} C${x + wide} ${y + 15} ${x - wide} ${y + 15} ${x - wide} ${y - 3}Z`,
    '#8c2f4a',
    {
      stroke: color,
      'stroke-width': 2.5,
    },
  ) + oval(x, y + 7, wide * 0.5, 3, '#ff8fa3');
/// Eyes with pupils on bones that the game moves.
const looking = (eyes, at, names) => ({
  whites: face(eyes, at),
  pupils: eyes.map((one, n) => ({ slot: `pupil_${n}`, bone: names[n] ?? names[0], svg: place(pupil(one), { at }) })),
  bones: Object.fromEntries(
    names.map((name, n) => [name, { parent: 'head', at: [at[0] + eyes[n][0], at[1] + eyes[n][1]] }]),
  ),
});

export function beetle() {
  const shell = '#7a68c9',
    skin = '#55488f',
    head_at = [-62, 8],
    eyes = [
      [-10, -8, 10, '#3f3570', skin],
      [12, -10, 11, '#3f3570', skin],
    ],
    seen = looking(eyes, head_at, ['bone30']);
  const horn = side =>
    line(
      `M${-70 + side * 4} ${-8 + side * 4} C${-104} ${-26 + side * 6} ${-112} ${-50 + side * 10} ${-92 + side * 4} ${-62 + side * 12}`,
      '#3f3570',
      10,
    );
  return on_branch(
    {
      bones: {
        body: { at: [20, 30] },
        head: { parent: 'body', at: [-36, 16] },
        horns: { parent: 'head', at: [-66, -4] },
        ...seen.bones,
      },
      parts: [
        ...[-30, 4, 40].map((x, n) => ({
          slot: `leg_${n}`,
          bone: 'body',
          svg: line(`M${x} 26 l-10 12 l-4 10`, '#3f3570', 8),
        })),
        {
          slot: 'shell',
          bone: 'body',
          svg:
            shape(
              'M-38 30 C-44 -28 -4 -48 34 -44 C76 -40 96 -4 92 30 Q28 44 -38 30Z',
              gradient([lighter(shell, 0.25), shell]),
              rim(shell),
            ) +
            line('M-10 -34 Q22 -6 24 36', darker(shell, 0.25), 3) +
            [
              [14, -22, 8],
              [52, -20, 9],
              [70, 8, 8],
              [42, 12, 7],
            ]
              .map(([x, y, r]) => circle(x, y, r, '#ffd34d'))
              .join(''),
        },
        { slot: 'horns', bone: 'horns', svg: horn(0) + horn(1) },
        {
          slot: 'head',
          bone: 'head',
          svg:
            oval(...head_at, 33, 30, skin, rim(skin)) +
            seen.whites +
            brows(eyes, head_at, '#2b2450') +
            grin([-64, 20], 13, '#2b2450') +
            oval(-40, 18, 7, 5, '#ff8fb0', { opacity: 0.7 }),
        },
        ...seen.pupils,
      ],
    },
    {
      idle: {
        frames: 90,
        pose: t => ({
          body: { scale: [1, 1 + 0.02 * wave(t, 2)] },
          head: { turn: 3 * wave(t) },
          horns: { turn: 6 * wave(t, 2) },
        }),
      },
      hit: {
        frames: 50,
        every: 1,
        events: [[20, 'hit']],
        pose: (t, rig, frame) => ({
          body: { move: [-46 * strike(frame), -4 * strike(frame)], turn: -7 * strike(frame) },
          head: { move: [-5 * strike(frame), 0] },
          horns: { turn: 26 * strike(frame) },
        }),
      },
    },
  );
}

export function centipede() {
  const skin = '#f08a4b',
    count = 7,
    at = n => [88 - n * 22, 22 - Math.max(0, n - 3) ** 1.7 * 6],
    top = at(count),
    head_at = [top[0] - 6, top[1] - 6],
    eyes = [
      [-12, -6, 9.4, darker(skin, 0.14), skin],
      [10, -8, 10, darker(skin, 0.14), skin],
    ];
  const seen = looking(eyes, head_at, ['bone58', 'bone61']),
    links = Array.from({ length: count }, (_, n) => n);
  return on_branch(
    {
      bones: {
        ...Object.fromEntries(links.map(n => [`link_${n}`, { ...(n && { parent: `link_${n - 1}` }), at: at(n) }])),
        head: { parent: `link_${count - 1}`, at: [top[0] + 10, top[1] + 6] },
        ...seen.bones,
      },
      parts: [
        ...links.map(n => {
          const [x, y] = at(n);
          return {
            slot: `link_${n}`,
            bone: `link_${n}`,
            svg:
              line(`M${x - 5} ${y + 12} l-6 16 M${x + 7} ${y + 12} l4 16`, '#b5552a', 6) +
              oval(x, y, 19, 17, n % 2 ? lighter(skin, 0.22) : skin, rim(skin)),
          };
        }),
        {
          slot: 'head',
          bone: 'head',
          svg:
            line(
              `M${head_at[0] - 10} ${head_at[1] - 24} q-10 -22 -26 -20 M${head_at[0] + 8} ${head_at[1] - 26} q4 -22 20 -22`,
              '#b5552a',
              5,
            ) +
            oval(...head_at, 30, 27, skin, rim(skin)) +
            seen.whites +
            brows(eyes, head_at, '#8a3a1a') +
            grin([head_at[0] - 3, head_at[1] + 12], 11, '#8a3a1a') +
            oval(head_at[0] + 20, head_at[1] + 8, 6, 4.5, '#ff6f6f', { opacity: 0.6 }),
        },
        ...seen.pupils,
      ],
    },
    {
      idle: {
        frames: 90,
        pose: t => ({
          ...Object.fromEntries(links.slice(1).map(n => [`link_${n}`, { turn: 3 * wave(t, 1, n * 0.12) }])),
          head: { turn: 5 * wave(t, 1, 0.9) },
        }),
      },
      hit: {
        frames: 50,
        every: 1,
        events: [[20, 'hit']],
        pose: (t, rig, frame) => ({
          // All of it stretches, so that its head stays on its shoulders.
          ...Object.fromEntries(
            links
              .slice(1)
              .map(n => [`link_${n}`, { turn: n < 3 ? 0 : -9 * strike(frame), move: [-4 * strike(frame), 0] }]),
          ),
          head: { turn: 30 * strike(frame) },
        }),
      },
    },
  );
}

export function flytrap() {
  const green = '#6fbf48',
    pink = '#ff9db3';
  const jaw = way =>
    shape(
      `M-18 -14 C-30 ${-14 + way * 46} -92 ${-14 + way * 44} -106 ${-14 + way * 8} Q-60 ${-14 - way * 2} -18 -14Z`,
      gradient(way < 0 ? [lighter(green, 0.2), green] : [green, darker(green, 0.1)]),
      rim(green),
    ) +
    shape(
      `M-24 -14 C-40 ${-14 + way * 20} -84 ${-14 + way * 20} -98 ${-14 + way * 5} Q-60 ${-14 - way} -24 -14Z`,
      pink,
    );
  const leaf = (turn, size) =>
    place(shape('M0 0 C-16 -20 -14 -56 0 -70 C14 -56 16 -20 0 0Z', green, rim(green)), {
      at: [44, 68],
      turn,
      scale: size,
    });
  return on_branch(
    {
      bones: {
        stem: { at: [44, 68] },
        low: { parent: 'stem', at: [-18, -14] },
        up: { parent: 'stem', at: [-18, -14] },
      },
      parts: [
        { slot: 'leaves', bone: 'root', svg: leaf(-76, 0.9) + leaf(70, 1) + leaf(36, 0.8) },
        {
          slot: 'stem',
          bone: 'stem',
          svg:
            line('M44 68 C74 14 20 14 -16 -12', darker(green, 0.2), 17) +
            line('M44 68 C74 14 20 14 -16 -12', green, 12),
        },
        // It laughs and has no teeth: nobody gets bitten here.
        { slot: 'mouth', bone: 'stem', svg: oval(-52, -14, 27, 17, '#f0718f') },
        { slot: 'low', bone: 'low', svg: jaw(1) + oval(-62, -13, 25, 8, '#ffc2cf') },
        {
          slot: 'up',
          bone: 'up',
          svg:
            jaw(-1) +
            face(
              [
                [-58, -44, 10, darker(green, 0.14), green],
                [-35, -42, 11, darker(green, 0.14), green],
              ],
              [0, 0],
            ) +
            [
              [-58, -44, 10],
              [-35, -42, 11],
            ]
              .map(pupil)
              .join(''),
        },
      ],
    },
    {
      idle: {
        frames: 90,
        pose: t => ({
          stem: { turn: 3 * wave(t) },
          up: { turn: 11 + 3 * wave(t, 2) },
          low: { turn: -9 - 3 * wave(t, 2) },
        }),
      },
      hit: {
        frames: 50,
        every: 1,
        events: [[20, 'hit']],
        pose: (t, rig, frame) => {
          const shut = hold(frame, 15, 20, 30, 46);
          return {
            stem: { turn: -16 * strike(frame), move: [-14 * strike(frame), 0] },
            up: { turn: 11 + 7 * hold(frame, 2, 12, 14, 20) - 12 * shut },
            low: { turn: -9 - 5 * hold(frame, 2, 12, 14, 20) + 10 * shut },
          };
        },
      },
    },
  );
}
