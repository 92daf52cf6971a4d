// From recipe to file: what the press draws and packs, and what the archives contain. Run: node --test tests/workshop
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { linkSync, mkdirSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { box, circle, picture, recolor } from '../../workshop/lib/index.js';
import { pack_of } from '../../workshop/lib/packs.js';
import { build_program, start_press } from '../../workshop/lib/press.js';
import { compile, with_poses } from '../../workshop/lib/skeleton.js';
import { zip } from '../../workshop/lib/zip.js';
import { read_png } from './png.js';

let press;
let folder;
before(() => {
  build_program('press');
  press = start_press();
  folder = mkdtempSync(join(tmpdir(), 'press-'));
});
after(() => press.close());

const svg = (art, [width, height]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${art}</svg>`;

test('a picture has straight alpha, its note, and colour beyond its edge', async () => {
  const file = join(folder, 'dot.png');
  await press.ask({
    draw: {
      file,
      note: 'density 2 origin 3 4',
      pixels: [20, 20],
      svg: svg(box(2, 2, 6, 6, '#ff0000', { opacity: 0.5 }), [10, 10]),
    },
  });
  const { width, texts, pixel } = read_png(file);
  assert.equal(width, 20);
  assert.deepEqual(texts, { tollivane: 'density 2 origin 3 4' });
  assert.deepEqual(pixel(10, 10).slice(0, 3), [255, 0, 0]);
  assert.ok(Math.abs(pixel(10, 10)[3] - 128) < 2);
  assert.deepEqual(pixel(3, 10), [255, 0, 0, 0], 'smooth scaling must find no black beside the red');
});

test('a picture drawn anew leaves alone who shares the old one', async () => {
  const draw = color =>
    press.ask({ draw: { file: join(folder, 'own.png'), pixels: [9, 9], svg: svg(box(0, 0, 9, 9, color), [9, 9]) } });
  await draw('#ff0000');
  linkSync(join(folder, 'own.png'), join(folder, 'shared.png'));
  await draw('#00ff00');
  assert.deepEqual(read_png(join(folder, 'shared.png')).pixel(4, 4), [255, 0, 0, 255]);
});

test('layers lie trimmed in the atlas, apart from each other, on as many pages as asked for', async () => {
  const layers = ['#ff0000', '#00ff00', '#0000ff'].map((color, n) => ({
    region: `part_${n}`,
    svg: svg(circle(30 + n * 20, 50, 9, color), [100, 100]),
  }));
  const pack = {
    layers,
    density: 2,
    pixels: [200, 200],
    atlas: join(folder, 'film.atlas'),
    page: 'film_dog_#.png',
    least_pages: 5,
  };
  await press.ask({ pack });
  const lines = readFileSync(pack.atlas, 'utf8')
    .trim()
    .split('\n')
    .map(line => line.split(' '));
  assert.deepEqual(
    lines.filter(([what]) => what === 'page').map(([, name]) => name),
    [1, 2, 3, 4, 5].map(n => `film_dog_${n}.png`),
  );
  let page;
  for (const [what, name, ...numbers] of lines.slice(1)) {
    if (what === 'page') {
      page = read_png(join(folder, name));
      continue;
    }
    const [x, y, width, height, trim_x, trim_y, ...whole] = numbers.map(Number);
    const n = Number(name.at(-1));
    assert.deepEqual([width, height, trim_x, trim_y, ...whole], [36, 36, 42 + n * 40, 82, 200, 200]);
    assert.equal(page.pixel(x + 18, y + 18)[n], 255);
    for (let along = 0; along < 36; along++)
      assert.equal(page.pixel(x - 1, y + along)[3], 0, 'a free rim around each region');
  }
});

test('a head shades the body only if it never leaves it', async () => {
  const size = [200, 200];
  const part = (slot, svg) => ({ slot, bone: slot, svg, closed: true });
  const brightness_below_head = async movement => {
    const figure = {
      size,
      origin: [100, 200],
      canvas: [0, 0, ...size],
      bones: { body: { at: [100, 100] }, head: { parent: 'body', at: [110, 110] } },
      parts: [part('body', circle(100, 100, 80, '#cc8844')), part('head', circle(60, 60, 30, '#4488cc'))],
      animations: { idle: { frames: 30, ...movement } },
    };
    const [atlas, page] = [join(folder, 'shade.atlas'), 'shade.png'];
    const layers = with_poses(compile(figure), figure.origin, 1);
    await press.ask({ pack: { layers, light: true, density: 1, pixels: size, atlas, page } });
    const [x, y, , , left, top] = readFileSync(atlas, 'utf8')
      .match(/region body (.*)/)[1]
      .split(' ')
      .map(Number);
    return read_png(join(folder, page)).pixel(x + 62 - left, y + 94 - top)[0];
  };
  const turned = degrees => ({ bones: { head: { turn: [[0, degrees]] } } });
  const shaded = await brightness_below_head({});
  assert.equal(await brightness_below_head(turned(2)), shaded, 'it may nod');
  const bright = await brightness_below_head(turned(-60));
  assert.ok(bright > shaded + 20, `bowing leaves a shadow: ${bright} is hardly brighter than ${shaded}`);
  const hidden = { slots: { head: { attachment: [[0, null]] } } };
  assert.equal(await brightness_below_head(hidden), bright, 'nor does hiding');
});

test('an author is told what is wrong', async () => {
  await assert.rejects(
    press.ask({ draw: { file: join(folder, 'x.png'), pixels: [9, 9], svg: svg(circle(99, 99, 3, '#fff'), [9, 9]) } }),
    /empty/,
  );
  await assert.rejects(
    press.ask({ draw: { file: join(folder, 'x.png'), pixels: [9, 9], svg: '<svg' } }),
    /no valid SVG/,
  );
  assert.throws(() => picture('a.png', { size: [1, 2, 3] }), /build\.test\.js:\d+: picture 'a\.png': expected size/);
});

test('an archive opens elsewhere, its marker last, its bytes always the same', () => {
  const entries = [
    ['a/cow.json', Buffer.from('{}'.repeat(500))],
    ['b.png', Buffer.from([1, 2, 3])],
    ['pack.txt', Buffer.from('v\n')],
  ];
  const bytes = zip(entries);
  assert.deepEqual(zip(entries), bytes);
  const script =
    'import io, sys, zipfile; z = zipfile.ZipFile(io.BytesIO(sys.stdin.buffer.read())); assert ' +
    'z.testzip() is None; print(z.namelist()[-1], len(z.read("a/cow.json")))';
  assert.equal(execFileSync('python3', ['-c', script], { input: bytes }).toString().trim(), 'pack.txt 1000');
});

test('a file belongs to its innermost pack, or to none', () => {
  const owners = {
    'games/daily_rewards/imgs/a.png': 'games/daily_rewards/imgs',
    'games/daily_rewards/a.png': 'games/daily_rewards',
    'games/tesk_2/sheep/a.png': undefined,
    'games/pig/mini1/a.png': undefined,
    'games/pigeon/a.png': 'games/pigeon',
    'langs/de/hello.ogg': 'langs/de',
    'langs/de/language_download.ogg': undefined,
  };
  for (const [file, pack] of Object.entries(owners)) assert.equal(pack_of(file), pack, file);
});

test('colours change without touching references', () => {
  assert.equal(
    recolor('<a fill="#ff0000" b="url(#abcdef)" c="#fff"/>', { '#ff0000': '#00ff00' }),
    '<a fill="#00ff00" b="url(#abcdef)" c="#ffffff"/>',
  );
});

test('a file that is being made shows only when it is whole', async () => {
  process.env.XDG_CACHE_HOME = join(folder, 'cache');
  const { made } = await import('../../workshop/lib/cache.js');
  const [store, drafts] = [join(folder, 'store'), join(folder, 'drafts')];
  const make = text => async () => {
    mkdirSync(drafts, { recursive: true });
    writeFileSync(join(drafts, 'cow.png'), text.slice(0, 3));
    if (text === 'killed') throw new Error('by somebody');
    writeFileSync(join(drafts, 'cow.png'), text);
    return [join(drafts, 'cow.png')];
  };
  const shown = () => readFileSync(join(store, 'cow.png'), 'utf8');
  assert.deepEqual(await made('one', store, drafts, make('a brown cow')), ['cow.png']);
  await assert.rejects(made('two', store, drafts, make('killed')));
  assert.equal(shown(), 'a brown cow');
  await made('two', store, drafts, make('a white cow'));
  await made('one', store, drafts, make('killed'));
  assert.equal(shown(), 'a brown cow', 'the cache still has it');
});
