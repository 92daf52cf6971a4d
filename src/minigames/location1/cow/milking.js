// The cow from the side, so close that her udder fills the middle of the room, and the things around her.
import { clip, darker, gradient, line, oval, place, shape } from '#workshop';
import { animals, animate, blinking, head, hold } from '#puppets';

const { skin: white, shade } = animals.cow;
const black = '#4a4543';
const pink = '#ffb3b0';
/// Where the game expects the four teats, from the cow's position. A wide screen stretches her a little beyond that.
const teats = [-150, -65, 41, 121];

const leg = (x, color, low = 168, thigh = 60) =>
  shape(
    `M${x - thigh} -60 C${x - thigh} -150 ${x + thigh} -150 ${x + thigh} -60 C${x + thigh} 0 ${x + 38} 50 ${x + 36} ${low - 38} ` +
      `L${x - 36} ${low - 38} C${x - 38} 50 ${x - thigh} 0 ${x - thigh} -60Z`,
    color,
  ) +
  shape(
    `M${x - 37} ${low - 44} L${x + 37} ${low - 44} L${x + 44} ${low - 10} Q${x + 44} ${low} ${x + 34} ${low} ` +
      `L${x - 34} ${low} Q${x - 44} ${low} ${x - 44} ${low - 10}Z`,
    '#6b5448',
  );
/// The neck rises from a deep chest to the head; the belly rises to the hind legs, and the udder hangs before these.
const trunk =
  'M-150 -400 C-190 -300 -270 -250 -318 -180 C-340 -130 -336 -70 -348 -36 C-376 30 -340 66 -280 62 C-220 58 -214 0 -170 -14 ' +
  'C-60 -34 -60 -60 180 -50 C230 -40 280 10 360 10 C470 10 506 -90 484 -190 C440 -400 300 -400 -150 -400Z';
const patches = oval(30, -250, 140, 105, black) + oval(430, -250, 110, 100, black);
const thigh = line('M290 -12 C256 -46 260 -136 300 -186', darker(white, 0.14), 3);
const shoulder = line('M-118 -140 C-112 -100 -124 -64 -158 -36', darker(white, 0.1), 3);
/// What can be seen of the neck below her chin, and the collar from one side of it to the other.
const neck =
  'M-336 -110 C-336 -70 -338 -60 -348 -36 C-360 0 -350 40 -280 40 C-210 40 -186 10 -200 -24 C-212 -54 -214 -70 -214 -110Z';
const around_neck = 'M-362 -58 Q-280 24 -190 -58';
const collar =
  line('M-214 -110 C-214 -70 -212 -54 -200 -24', darker(white, 0.14), 3) +
  clip(
    neck,
    place(line(around_neck, darker(white, 0.1), 20), { at: [0, 7] }) +
      line(around_neck, '#a83c30', 25) +
      line(around_neck, '#e2604a', 18),
  ) +
  place(
    shape('M-24 38 C-18 22 -20 0 0 0 C20 0 18 22 24 38Z', '#ffcf4d', {
      stroke: darker('#ffcf4d', 0.25),
      'stroke-width': 4,
    }) + oval(0, 42, 7, 6, darker('#ffcf4d', 0.4)),
    { at: [-278, -10] },
  );

const teat = x =>
  shape(
    `M${x - 26} 4 C${x - 26} 30 ${x - 19} 60 ${x - 15} 78 Q${x} 98 ${x + 15} 78 ` +
      `C${x + 19} 60 ${x + 26} 30 ${x + 26} 4 Q${x} -14 ${x - 26} 4Z`,
    gradient(['#ffb3b0', '#ff9a9b']),
    { stroke: '#f08488', 'stroke-width': 3 },
  ) +
  line(`M${x - 12} 22 q2 24 6 38`, '#ffd6d2', 6) +
  oval(x, 88, 5, 2.5, '#e0696f');
/// Two full halves, each with two teats.
const udder =
  shape(
    'M-176 -70 C-206 -20 -186 34 -112 34 C-70 34 -50 28 -16 26 C20 28 40 34 84 34 ' +
      'C158 34 176 -20 146 -70 C80 -110 -110 -110 -176 -70Z',
    gradient(['#ffd8d2', pink]),
    { stroke: '#f59c9c', 'stroke-width': 3 },
  ) +
  line('M-16 24 q-5 -16 -2 -34', '#f59c9c', 4) +
  line('M-158 -10 q-6 16 8 26', '#fff0ed', 9);

/// Squeezed from above: thin and long, then back with a wobble.
const squeeze = number => ({
  frames: 26,
  every: 1,
  pose: (t, rig, frame) => {
    const pull =
      frame < 14 ? Math.sin(((Math.PI / 2) * frame) / 14) : (Math.cos((7 * (frame - 14)) / 12) * (26 - frame)) / 12;
    return {
      [`teat_${number}`]: { scale: [1 - 0.18 * pull, 1 + 0.26 * pull] },
      udder: { scale: [1 + 0.008 * pull, 1 + 0.03 * pull] },
      head: { turn: -3 * pull, move: [0, 3 * pull] },
      ear_right: { turn: -12 * pull },
      show: { lids: 'happy', mouth: 'laugh' },
    };
  },
});

function cow() {
  const face = head({ ...animals.cow, head: { ...animals.cow.head, size: 1.55 } }, [-280, -126], [-254, -196], 'front');
  return {
    size: [1023, 520],
    origin: [0, 0],
    corner: [-511.5, -345],
    canvas: [-600, -380, 1160, 580],
    bones: {
      neck: { at: [-360, -300] },
      ...face.bones,
      udder: { at: [-10, -70] },
      ...Object.fromEntries(teats.map((x, n) => [`teat_${n + 1}`, { parent: 'udder', at: [x, 4] }])),
    },
    parts: [
      { slot: 'far_fore', bone: 'root', svg: place(leg(0, shade, 154, 30), { at: [-310, 0], scale: [0.84, 1] }) },
      { slot: 'far_hind', bone: 'root', svg: leg(236, shade, 154) },
      ...teats.map((x, n) => ({ slot: `teat_${n + 1}`, bone: `teat_${n + 1}`, svg: teat(x) })),
      { slot: 'udder', bone: 'udder', svg: udder },
      {
        slot: 'trunk',
        bone: 'root',
        svg: shape(trunk, white, { stroke: darker(white, 0.14), 'stroke-width': 3 }) + clip(trunk, patches) + thigh,
      },
      { slot: 'near_fore', bone: 'root', svg: leg(-256, white) },
      { slot: 'near_hind', bone: 'root', svg: leg(350, white) },
      { slot: 'collar', bone: 'root', svg: shoulder + collar },
      ...face.parts,
    ],
    rig: { followers: { ear_left: { hang: [-70, 0], stiff: 0.12 }, ear_right: { hang: [70, 0], stiff: 0.12 } } },
  };
}

/// She looks round at who is milking her.
const breathing = {
  frames: 150,
  pose: (t, rig, frame) => {
    const calm = Math.sin(4 * Math.PI * t);
    const round = hold(t, 0.3, 0.36, 0.78, 0.84);
    return {
      head: { turn: 2.5 * Math.sin(2 * Math.PI * t) - 4 * round, move: [4 * round, 2 * calm] },
      look: { move: [6 * round, 3 * round] },
      ear_right: { turn: -10 * round },
      udder: { scale: [1, 1 + 0.008 * calm] },
      ...blinking(frame, 46, 118),
    };
  },
};
/// Her head goes up, and what hangs below her swings.
const moo = {
  frames: 56,
  pose: t => {
    const up = hold(t, 0, 0.2, 0.7, 1);
    const swing = Math.sin(6 * Math.PI * t) * (1 - t);
    return {
      head: { turn: -7 * up + 3 * swing, move: [4 * up, -7 * up] },
      ear_left: { turn: 14 * up },
      ear_right: { turn: -14 * up },
      udder: { turn: 2.5 * swing, scale: [1 - 0.02 * swing, 1 + 0.05 * swing] },
      ...Object.fromEntries(teats.map((_, n) => [`teat_${n + 1}`, { turn: 9 * swing }])),
      show: { mouth: t > 0.1 && t < 0.75 ? 'open' : 'smile' },
    };
  },
};
export const milked_cow = () =>
  animate(cow(), { Idle: breathing, Moo: moo, ...Object.fromEntries(teats.map((_, n) => [n + 1, squeeze(n + 1)])) });

/// Hangs in from the top, with its root outside the view, and swings with a lazy flick at the end.
export function tail() {
  const joints = [0, 70, 140, 205].map((y, n) => [`tail_${n}`, [8 * Math.sin(n), y - 20]]);
  const piece = (n, from, to, width) => ({
    slot: `tail_${n}`,
    bone: `tail_${n}`,
    svg: line(`M${joints[n][1]} L${to}`, '#f1ece4', width),
  });
  const figure = {
    size: [120, 300],
    origin: [0, 0],
    corner: [-60, 0],
    canvas: [-160, -60, 320, 440],
    bones: Object.fromEntries(joints.map(([name, at], n) => [name, { at, ...(n && { parent: joints[n - 1][0] }) }])),
    parts: [
      {
        slot: 'tuft',
        bone: 'tail_3',
        svg: place(
          shape('M-11 -14 C-34 30 -28 66 2 92 C32 62 30 24 11 -14 C4 -20 -4 -20 -11 -14Z', black) +
            line('M-10 20 q-4 24 6 44 M8 14 q6 22 2 40', '#6b645f', 4),
          { at: joints[3][1] },
        ),
      },
      piece(2, joints[2][1], joints[3][1], 22),
      piece(1, joints[1][1], joints[2][1], 25),
      piece(0, joints[0][1], joints[1][1], 28),
    ],
  };
  const swing = (t, n) =>
    7 * Math.sin(2 * Math.PI * (t * 2 - n * 0.09)) +
    (n > 1 ? 12 : 4) * Math.sin(2 * Math.PI * (t * 3 - n * 0.13)) * Math.sin(Math.PI * t) ** 2;
  return animate(figure, {
    idle: { frames: 180, pose: t => Object.fromEntries(joints.map(([name], n) => [name, { turn: swing(t, n) }])) },
  });
}
