// Figures and their motions: the skeleton shows what is drawn, and feet stay where they step.
// Run: node --test tests/workshop
import assert from 'node:assert/strict';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { build_program, start_press } from '../../workshop/lib/press.js';
import { compile, placed } from '../../workshop/lib/skeleton.js';
import { svg_document } from '../../workshop/lib/shapes.js';
import { pose, pose_svg } from '../../workshop/lib/pose.js';
import { animate, four_legged, animals, walk } from '../../workshop/puppets/index.js';
import { read_png } from './png.js';

const figure = {
  size: [200, 200],
  origin: [100, 190],
  bones: {
    body: { at: [100, 120] },
    head: { parent: 'body', at: [60, 80], turn: 30 },
    nose: { parent: 'head', at: [20, 80], turn: -15 },
  },
  parts: ['body', 'head', 'nose'].map(bone => ({
    slot: bone,
    bone,
    svg: `<path id="${bone}"/>`,
    detail: bone === 'nose' ? 0.5 : 1,
  })),
  animations: { sniff: { frames: 10, bones: { nose: { move: [[0, 5, -8]] }, head: { turn: [[0, 20]] } } } },
};
const times = (m, [x, y]) => [m[0] * x + m[2] * y + m[4], m[1] * x + m[3] * y + m[5]];
const close = (a, b, what) =>
  a.forEach((value, n) => assert.ok(Math.abs(value - b[n]) < 0.01, `${what}: ${a} is not ${b}`));

test('at rest every layer lies where it was drawn, however its bone is turned', () => {
  for (const one of [figure, placed(figure, { at: [40, 60], scale: 0.5, mirror: true, prefix: 'x_' })]) {
    const { skeleton, canvas } = compile(one);
    const bones = pose(skeleton);
    for (const [slot, attachments] of Object.entries(skeleton.skins.default)) {
      const { x, y, turn = 0 } = Object.values(attachments)[0];
      const bone = bones[skeleton.slots.find(({ name }) => name === slot).bone];
      const middle = times(bone, [x, y]);
      close(
        [middle[0] + one.origin[0], one.origin[1] - middle[1]],
        [canvas[0] + canvas[2] / 2, canvas[1] + canvas[3] / 2],
        slot,
      );
      assert.ok(Math.abs((Math.atan2(bone[1], bone[0]) * 180) / Math.PI + turn) < 0.01, `${slot} lies straight`);
    }
  }
});

test('moves and turns go the way the picture says: right, down, clockwise', () => {
  const { skeleton } = compile(figure);
  const bones = pose(skeleton, skeleton.animations.sniff, 0);
  // The nose is 40 to the left of the head's joint, moved by 5 and -8, and all of it turned by 20 degrees around that.
  const a = (20 * Math.PI) / 180;
  const [x, y] = [-40 + 5, -8];
  close(
    [bones.nose[4] + 100, 190 - bones.nose[5]],
    [60 + x * Math.cos(a) - y * Math.sin(a), 80 + x * Math.sin(a) + y * Math.cos(a)],
    'nose',
  );
});

test('a standing foot goes back as fast as the animal goes ahead', () => {
  const speed = 2;
  const cow = animate({ ...four_legged(animals.cow) }, { walk: walk({ speed }) });
  const { skeleton } = compile(cow);
  const steps = skeleton.animations.walk;
  const foot = frame => {
    const [, , , , x, y] = pose(skeleton, steps, frame).front_near_foot;
    return [x, y];
  };
  const low = Math.min(...Array.from({ length: steps.frames }, (_, frame) => foot(frame)[1]));
  const standing = Array.from({ length: steps.frames - 1 }, (_, frame) => frame).filter(
    frame => foot(frame)[1] < low + 0.4 && foot(frame + 1)[1] < low + 0.4,
  );
  assert.ok(standing.length > steps.frames * 0.4, 'the foot stands for a good part of the step');
  const slides = standing.map(frame => foot(frame + 1)[0] - foot(frame)[0] - speed);
  assert.ok(Math.abs(slides.reduce((sum, slide) => sum + slide) / slides.length) < 0.3, `it slides by ${slides}`);
});

test('however a leg is bent, one line runs around all of it, and none inside', async t => {
  const [scale, wide, high] = [3, 120, 120];
  const horse = four_legged(animals.horse);
  const lifted = high => ({ frames: 1, pose: () => ({ feet: { front_far: { at: [0, -high] } } }) });
  const leg = animate(
    { ...horse, parts: horse.parts.filter(({ slot }) => /^front_far/.test(slot) && !/foot/.test(slot)) },
    { slightly: lifted(4), half: lifted(16), sharply: lifted(28) },
  );
  const file = join(mkdtempSync(join(tmpdir(), 'leg-')), 'leg.png');

  const press = start_press();
  t.after(() => press.close());
  for (const bent of Object.keys(leg.animations)) {
    const svg = svg_document(pose_svg(leg, bent), { viewBox: `${-wide} ${-high + 10} ${wide} ${high}` });
    await press.ask({ draw: { file, pixels: [wide * scale, high * scale], svg } });
    const { pixel } = read_png(file);
    const near_edge = (x, y, far) =>
      [0, 1, 2, 3, 4, 5, 6, 7].some(n => {
        const a = (n * Math.PI) / 4;
        return pixel(Math.round(x + far * Math.cos(a)), Math.round(y + far * Math.sin(a)))[3] < 9;
      });
    const faults = { bare: 0, inside: 0 };
    for (let y = 12; y < high * scale - 12; y++)
      for (let x = 12; x < wide * scale - 12; x++) {
        const [red, , , alpha] = pixel(x, y);
        if (alpha < 255) continue;
        const is_line = red < 161; // the coat has 173, its line 149
        if (!is_line && near_edge(x, y, 3)) faults.bare++;
        if (is_line && !near_edge(x, y, 9)) faults.inside++;
      }
    assert.ok(faults.bare + faults.inside < 30, `bent ${bent}: ${JSON.stringify(faults)}`);
  }
});
