// Every page of the colouring book can be coloured with a small finger. Run: node --test tests/workshop
import assert from 'node:assert/strict';
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { stories } from '../../src/collections/colouring/pages/art.js';
import { drawn, height, width } from '../../src/collections/colouring/pages/page.js';
import { compile, pose_svg } from '../../workshop/lib/skeleton.js';
import { svg_document } from '../../workshop/lib/shapes.js';
import { build_program, start_press } from '../../workshop/lib/press.js';
import { read_png } from './png.js';

let press;
let folder;
before(() => {
  build_program('press');
  press = start_press();
  folder = mkdtempSync(join(tmpdir(), 'colouring-'));
});
after(() => press.close());

const [wide, high] = [width, height].map(length => Math.round(length * 0.74)); // the size in the room
const hit = region => '#' + region.toString(16).padStart(2, '0') + 'ff00';

/// The region of each pixel of the still page, -1 for lines and art.
async function map_of(story, n) {
  const file = join(folder, `${n}.png`);
  const art = `<g shape-rendering="crispEdges">${pose_svg(drawn(story, hit), 'start')}</g>`;
  await press.ask({
    draw: { file, pixels: [wide, high], svg: svg_document(art, { viewBox: `0 0 ${width} ${height}` }) },
  });
  const { pixel } = read_png(file);
  return Array.from({ length: wide * high }, (_, at) => {
    const [r, g, b, a] = pixel(at % wide, Math.floor(at / wide));
    return a === 255 && g === 255 && b === 0 ? r : -1;
  });
}

/// The largest square inside each region: { side, x, y } with its bottom right corner.
function squares(map) {
  const found = {};
  const sides = new Uint16Array(map.length);
  map.forEach((region, at) => {
    const [x, y] = [at % wide, Math.floor(at / wide)];
    if (region < 0) return;
    const same = [at - 1, at - wide, at - wide - 1];
    sides[at] = x && y ? 1 + Math.min(...same.map(one => (map[one] === region ? sides[one] : 0))) : 1;
    if (sides[at] > (found[region]?.side ?? 0)) found[region] = { side: sides[at], x, y };
  });
  return found;
}

/// The button for the next page, on the still page: its middle and its radius.
const next_button = [585, 281, 42];
const lies_under_next = (_, at) =>
  Math.hypot((at % wide) - next_button[0], Math.floor(at / wide) - next_button[1]) < next_button[2];

/// The region that a tap colours: the one with the largest share of itself under the finger.
function tapped(map, totals, x, y) {
  const under = {};
  for (let b = Math.max(0, y - 10); b < Math.min(high, y + 10); b++)
    for (let a = Math.max(0, x - 10); a < Math.min(wide, x + 10); a++)
      under[map[b * wide + a]] = (under[map[b * wide + a]] ?? 0) + 1;
  delete under[-1];
  return +Object.entries(under).sort(([a, one], [b, other]) => other / totals[b] - one / totals[a])[0][0];
}

test('the game deals out all pages, and no two are alike', () => {
  const catalogue = readFileSync(new URL('../../src/daily_rewards/model/catalogue.h', import.meta.url), 'utf8');
  assert.equal(new Set(stories).size, +catalogue.match(/colouring_pages = (\d+)/)[1]);
});

for (const [n, story] of stories.entries())
  test(`page ${n}: a fingertip finds every region`, async () => {
    const { regions, ...figure } = drawn(story);
    const { skeleton } = compile(figure);
    assert.ok(regions.length >= 7 && regions.length <= 30, `${regions.length} regions`);
    assert.deepEqual(Object.keys(skeleton.animations), ['start', 'idle']);
    const names = skeleton.slots.map(({ name }) => name).filter(name => name.startsWith('slot'));
    assert.ok(names.every(name => /^slot\d+(_\d+)?$/.test(name)));
    assert.deepEqual(
      [...new Set(names.map(name => parseInt(name.slice(4))))].sort((a, b) => a - b),
      regions.map((_, region) => region),
    );

    const map = await map_of(story, n);
    const totals = {};
    map.forEach(region => (totals[region] = (totals[region] ?? 0) + 1));
    const found = squares(map);
    const faults = regions.flatMap((color, region) => {
      const { side = 0, x, y } = found[region] ?? {};
      if (side < 12) return [`region ${region} (${color}) has only ${side} units`];
      const middle = [x, y].map(value => value - (side >> 1));
      const gets = tapped(map, totals, ...middle);
      return gets === region ? [] : [`a tap on region ${region} (${color}) at ${middle} colours ${gets}`];
    });
    const under = {};
    map.filter(lies_under_next).forEach(region => (under[region] = (under[region] ?? 0) + 1));
    faults.push(
      ...regions.flatMap((color, region) =>
        (under[region] ?? 0) / totals[region] > 0.2 ? [`region ${region} (${color}) lies under Next`] : [],
      ),
    );
    assert.deepEqual(faults, []);
  });
