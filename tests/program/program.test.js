// The real program in a real window, as a family meets it. Run: node tests/program/program.test.js build/play/tollivane
import assert from 'node:assert/strict';
import * as fs from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { test } from 'node:test';
import { Desk, screen } from './desk.js';

const tollivane = resolve(process.argv[2]);
const home = fs.mkdtempSync(join(tmpdir(), 'tollivane-program-'));
const data = join(home, '.local/share/tollivane');
const desk = new Desk(home);

// Places in a room of 1024 by 576, and what shows there.
const cows_house = [573, 175];
const pumpkin = [220, 301];
const cows_mouth = [640, 370];
const foot_of_bar = [86, 430];
const home_in_pause = [669, 396];
const waving_hand = [512, 288];
const beside_the_hand = [400, 300];
const is_orange = ([red, green, blue]) => red > 220 && green > 100 && green < 215 && blue < 100;
const is_pale = color => Math.min(...color) > 180;
const is_bare = color => Math.max(...color) === 0; // the screen without a window

const read = file => (fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : '');
const range = count => [...Array(count).keys()];

/// One start of the game, with the packs of this test.
class Game {
  constructor(words = [], saves = 'saves') {
    this.log = join(data, saves, 'events.log');
    this.earlier = read(this.log).length;
    this.program = desk.start(tollivane, ['--packs', join(home, 'source'), ...words]);
  }
  get events() {
    return read(this.log).slice(this.earlier);
  }
  until(what, found, again) {
    return desk.until(what, found, this.program, again);
  }
  tells(event, again) {
    return this.until(event, () => event.test(this.events), again);
  }
  has_window(what = 'a window', fits = () => true) {
    return this.until(what, () => (this.place = desk.active_window()) && fits(this.place));
  }
  on_screen([x, y]) {
    const { left, top, width, height } = this.place;
    return [Math.round(left + (x * width) / 1024), Math.round(top + (y * height) / 576)];
  }
  color(at) {
    return desk.look()(...this.on_screen(at));
  }
  click(at) {
    desk.xdotool('mousemove', ...this.on_screen(at), 'click', 1);
  }
  async ends_well(again) {
    await ends(this.program, 0, again);
    assert.doesNotMatch(this.program.said, /FAULT/);
  }
}

async function ends(program, result, again) {
  await desk.until('its end', () => program.result !== undefined, program, again);
  assert.equal(program.result, result, program.said);
}

/// It shows words above an orange button, and ends once it is answered.
async function gives_notice(program, result, ...answer) {
  const shows_notice = () => {
    const pixel = desk.look();
    const column = range(screen.height).map(y => pixel(screen.width / 2 - 60, y).join());
    const has_ink = range(screen.height).some(y => range(screen.width).some(x => pixel(x, y).join() === '107,68,35'));
    return column.includes('255,248,236') && column.includes('232,134,42') && has_ink;
  };
  await desk.until('a notice', shows_notice, program);
  await ends(program, result, () => desk.xdotool('mousemove', screen.width / 2, screen.height / 2, ...answer));
}

const is_full_screen = ({ width, height }) => width === screen.width && height === screen.height;

function expect_window_fits() {
  const pixel = desk.look();
  const [right, bottom] = [screen.width - 1, screen.height - screen.dock];
  const rim = [
    ...range(right).flatMap(x => [pixel(x, 0), pixel(x, bottom)]),
    ...range(bottom).flatMap(y => [pixel(0, y), pixel(right, y)]),
  ];
  assert.ok(rim.every(is_bare), 'the window and its frame lie within the screen and above the dock');
}

async function the_first_start() {
  const game = new Game();
  await game.tells(/"discovered":{"rm_main_menu"/);
  await game.has_window();
  expect_window_fits();

  await game.tells(/"first_choise":{"cow"/, () => game.click(cows_house));
  await game.until('the larder', () => is_orange(game.color(pumpkin)) && is_pale(game.color(foot_of_bar)));
  const drag = ['mousemove', ...game.on_screen(pumpkin), 'mousedown', 1, 'mousemove', ...game.on_screen(cows_mouth)];
  await game.until(
    'the pumpkin to count',
    () => is_orange(game.color(foot_of_bar)),
    () => desk.xdotool('mouseup', 1, ...drag),
  );
  desk.xdotool('mouseup', 1, 'key', 'Escape');
  await game.tells(/"discovered":{"room_pause"/);

  // A second start ends by itself, and brings the first one back from the dock.
  const middle = game.on_screen([512, 288]);
  desk.xdotool('getactivewindow', 'windowminimize');
  await game.until('the window to go', () => is_bare(desk.look()(...middle)) && !desk.active_window());
  await new Game().ends_well();
  await game.until('the window to come back', () => desk.active_window() && !is_bare(desk.look()(...middle)));

  await game.tells(/"user_flow".*"room_pause"/, () => game.click(home_in_pause));
  await game.tells(/"user_flow".*"room_pause".*\n(.*\n)*.*"user_flow".*"rm_cow_game1"/);
  await game.until("the ox's pack", () => fs.existsSync(join(data, 'packs/games/tesk_2/ox/pack.txt')));
  desk.xdotool('key', 'Escape');
  await game.until('the waving hand', () => is_orange(game.color(waving_hand)) && is_pale(game.color(beside_the_hand)));
  await game.ends_well(() => desk.xdotool('key', 'Escape'));
}

async function the_makers_start() {
  const saves = join(data, 'saves');
  const files = () =>
    fs.readdirSync(saves, { recursive: true }).filter(name => fs.statSync(join(saves, name)).isFile());
  const childs_saves = () => files().map(name => [name, read(join(saves, name))]);
  const before = childs_saves();
  const game = new Game(['--developer', '--full-screen'], 'developer_saves');
  await game.has_window('the full screen', is_full_screen);
  await game.tells(/"discovered":{"rm_main_menu"/);
  await game.tells(/"discovered":{"room_test"/, () => desk.xdotool('key', 'i'));
  desk.xdotool('key', 'F11');
  await game.has_window('a window again', place => !is_full_screen(place));
  desk.xdotool('key', 'alt+F4');
  await game.ends_well();
  assert.deepEqual(childs_saves(), before);
}

async function the_next_start() {
  const game = new Game();
  await game.has_window();
  desk.xdotool('key', 'F11');
  await game.has_window('the full screen', is_full_screen);
  await game.tells(/"user_flow".*"rm_start"/);
  await game.tells(/"cow_task_1":{"enter"/, () => game.click(cows_house));
  assert.match(game.events, /"new_session":{"2"/);
  assert.doesNotMatch(game.events, /discovered|first_choise/, 'it remembers where the child has been');
  assert.doesNotMatch(game.program.said, /tesk_2\/ox/, 'and what it has fetched');

  // A game that hangs cannot come forward, and whoever starts it again is told so.
  game.program.kill('SIGSTOP');
  await gives_notice(desk.start(tollivane), 0, 'click', 1);
  game.program.kill('SIGCONT');
  game.program.kill('SIGTERM'); // as when the computer is shut down
  await game.ends_well();
}

async function starts_that_fail() {
  fs.copyFileSync(tollivane, join(home, 'tollivane'));
  fs.mkdirSync(join(home, 'content'));
  fs.writeFileSync(join(home, 'content/sizes.txt'), '3 cow.png\n');
  const not_whole = desk.start(join(home, 'tollivane'));
  await gives_notice(not_whole, 4, 'key', 'Return');
  assert.match(not_whole.said, /missing: cow.png/);

  await gives_notice(desk.start(tollivane, [], { MESA_GLES_VERSION_OVERRIDE: '2.0' }), 5, 'click', 1);
  await ends(desk.start(tollivane, [], { DISPLAY: undefined }), 3);
}

test('a family starts the game, plays, leaves and comes back', async t => {
  t.after(async () => {
    await desk.close();
    fs.rmSync(home, { recursive: true });
  });
  // One pack is enough to see them come; without that of the presents, no lesson darkens the menu.
  const ox = join(home, 'source/games/tesk_2/ox.zip');
  fs.mkdirSync(dirname(ox), { recursive: true });
  fs.copyFileSync(new URL('../../packs/games/tesk_2/ox.zip', import.meta.url), ox);
  await desk.open();
  for (const part of [the_first_start, the_makers_start, the_next_start, starts_that_fail]) {
    const began = Date.now();
    await part();
    t.diagnostic(`${part.name}: ${Date.now() - began} ms`);
  }
});
