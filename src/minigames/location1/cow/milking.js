// The cow from the side, so near that her udder fills the middle of the room, and what hangs and stands around it.
import { clip, darker, gradient, line, oval, place, shape } from '#workshop';
import { animals, animate, blinking, head } from '#puppets';

const white = '#fffdf8';
const black = '#4a4543';
const pink = '#ffb3b0';
/// Where the game feels for the four teats, from the cow's position. A wide screen stretches her a little beyond that.
const teats = [-150, -65, 41, 121];

const leg = (x, color) =>
  shape(
    `M${x - 62} -60 L${x + 62} -60 C${x + 54} 20 ${x + 44} 60 ${x + 42} 130 L${x - 42} 130 ` +
      `C${x - 44} 60 ${x - 54} 20 ${x - 62} -60Z`,
    color,
  ) +
  shape(
    `M${x - 43} 124 L${x + 43} 124 L${x + 50} 158 Q${x + 50} 168 ${x + 40} 168 ` +
      `L${x - 40} 168 Q${x - 50} 168 ${x - 50} 158Z`,
    '#6b5448',
  );
const trunk =
  'M-410 -120 C-420 -300 -260 -330 -40 -326 C180 -334 440 -340 484 -180 ' +
  'C506 -70 490 10 420 16 C340 20 300 -30 240 -50 C120 -84 -120 -84 -230 -44 ' +
  'C-300 -6 -400 10 -410 -120Z';
const patches =
  oval(20, -250, 150, 96, black) +
  oval(430, -130, 110, 120, black) +
  oval(-150, -82, 58, 34, black) +
  oval(236, -70, 40, 26, black);

const teat = x =>
  shape(
    `M${x - 26} 4 C${x - 26} 30 ${x - 19} 60 ${x - 15} 78 Q${x} 98 ${x + 15} 78 ` +
      `C${x + 19} 60 ${x + 26} 30 ${x + 26} 4 Q${x} -14 ${x - 26} 4Z`,
    gradient(['#ffb3b0', '#ff9a9b']),
    { stroke: '#f08488', 'stroke-width': 3 },
  ) +
  line(`M${x - 12} 22 q2 24 6 38`, '#ffd6d2', 6) +
  oval(x, 88, 5, 2.5, '#e0696f');
const udder =
  shape(
    'M-214 -90 C-236 10 -180 36 -116 32 C-60 28 -40 34 -12 34 C30 34 60 34 92 32 ' +
      'C156 34 204 6 184 -90 C120 -120 -140 -120 -214 -90Z',
    gradient(['#ffc6c1', pink]),
    { stroke: '#f59c9c', 'stroke-width': 3 },
  ) + line('M-172 -36 q-14 24 -4 40', '#ffe3df', 10);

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
  const face = head({ ...animals.cow, head: { ...animals.cow.head, size: 1.9 } }, [-300, -122], [-262, -66]);
  return {
    size: [1023, 520],
    origin: [0, 0],
    corner: [-511.5, -345],
    canvas: [-600, -380, 1160, 580],
    bones: {
      neck: { at: [-240, -76] },
      ...face.bones,
      udder: { at: [-10, -70] },
      ...Object.fromEntries(teats.map((x, n) => [`teat_${n + 1}`, { parent: 'udder', at: [x, 4] }])),
    },
    parts: [
      { slot: 'far_legs', bone: 'root', svg: leg(-222, '#ddd6cc') + leg(262, '#ddd6cc') },
      { slot: 'near_legs', bone: 'root', svg: leg(-330, white) + leg(408, white) },
      ...teats.map((x, n) => ({ slot: `teat_${n + 1}`, bone: `teat_${n + 1}`, svg: teat(x) })),
      { slot: 'udder', bone: 'udder', svg: udder },
      {
        slot: 'trunk',
        bone: 'root',
        svg: shape(trunk, white, { stroke: darker(white, 0.14), 'stroke-width': 3 }) + clip(trunk, patches),
      },
      ...face.parts,
    ],
    rig: { followers: { ear_left: { hang: [-70, 0], stiff: 0.12 }, ear_right: { hang: [70, 0], stiff: 0.12 } } },
  };
}

const breathing = {
  frames: 150,
  pose: (t, rig, frame) => {
    const calm = Math.sin(4 * Math.PI * t);
    return {
      head: { turn: 2.5 * Math.sin(2 * Math.PI * t), move: [0, 2 * calm] },
      udder: { scale: [1, 1 + 0.008 * calm] },
      ...blinking(frame, 60, 118),
    };
  },
};
export const milked_cow = () =>
  animate(cow(), { Idle: breathing, ...Object.fromEntries(teats.map((_, n) => [n + 1, squeeze(n + 1)])) });

/// Hangs in from the top, its root outside the view, and swings with a lazy flick at the end.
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
