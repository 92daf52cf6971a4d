// Heroes of pages about celebrations.
import { box, line, rows, shape } from '#workshop';
import { drawing, fine, hidden, piece } from './hero.js';

// --- the candles go out, and light again -----------------------------------------------------------------------------
const candles = rows([-60, 0], [0, 1], [60, 2]);
const cream = '#fff6e6';
const burning = (frame, n, out_at, lit_at) => {
  const from = out_at + 9 * n;
  const until = lit_at + 9 * n;
  if (frame < from || frame > until + 10) return 1 + 0.08 * Math.sin((frame / 15) * Math.PI + n);
  if (frame < from + 6) return Math.max(0.01, 1 - (frame - from) / 6);
  return frame < until ? 0.01 : Math.min(1.3, 0.01 + (frame - until) / 7);
};
const flickers = (frames, out_at = Infinity, lit_at = Infinity) => ({
  frames: frames + 1,
  pose: (t, rig, frame) => ({
    ...Object.fromEntries(
      candles.map(([, n]) => {
        const size = burning(frame, n, out_at, lit_at);
        return [`flame_${n}`, { scale: [Math.min(size, 1.1), size] }];
      }),
    ),
    ...Object.fromEntries(
      candles.map(([, n]) => [`smoke_${n}`, { move: [0, -Math.max(0, frame - out_at - 9 * n) * 0.8] }]),
    ),
    show: Object.fromEntries(
      candles.map(([, n]) => [
        `smoke_${n}`,
        frame > out_at + 9 * n + 5 && frame < lit_at + 9 * n ? `smoke_${n}` : null,
      ]),
    ),
  }),
});
export const cake = {
  figure: drawing(
    Object.fromEntries(
      candles.flatMap(([x, n]) => [
        [`flame_${n}`, { at: [x, -226] }],
        [`smoke_${n}`, { at: [x, -226] }],
      ]),
    ),
    [
      piece('plate', box(-160, -18, 320, 22, '#a8dcf5', { round: 11 }), 'root'),
      piece('candles', candles.map(([x]) => box(x - 14, -222, 28, 70, '#63b8e8', { round: 5 })).join(''), 'root'),
      piece('sponge', box(-130, -160, 260, 144, '#f58fa8', { round: 22 }), 'root'),
      piece(
        'cream',
        shape(
          'M-132 -136 C-132 -164 -116 -170 -96 -170 H96 C116 -170 132 -164 132 -136 C134 -100 100 -98 94 -122 C88 -84 50 -84 44 -120 C36 -98 12 -98 4 -120 C-6 -78 -44 -82 -50 -120 C-60 -96 -84 -96 -90 -120 C-98 -98 -132 -100 -132 -136Z',
          cream,
        ),
        'root',
      ),
      ...candles.flatMap(([x, n]) => [
        hidden(`smoke_${n}`, line(`M${x} -230 q-12 -12 0 -22 t0 -22`, fine, 3)),
        piece(
          `flame_${n}`,
          shape(
            `M${x} -280 C${x + 8} -262 ${x + 21} -252 ${x + 17} -236 C${x + 13} -222 ${x - 13} -222 ${x - 17} -236 C${x - 21} -252 ${x - 8} -262 ${x} -280Z`,
            '#ffb02e',
          ),
        ),
      ]),
    ],
  ),
  does: { start: flickers(120, 26, 76), idle: flickers(180, 60, 110) },
};
