// A screen that nobody sees, with a window manager, a mouse and keys, and the programs that were started on it.
import { execFileSync, spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { copyFileSync, existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

// Small, since the processor paints every pixel. A dock takes the lowest rows.
export const screen = { width: 640, height: 400, dock: 60 };
const patience = 240_000; // milliseconds; only a test that fails waits that long

const settings = `<openbox_config xmlns="http://openbox.org/3.4/rc">
  <margins><bottom>${screen.dock}</bottom></margins>
  <theme><animateIconify>no</animateIconify></theme>
  <keyboard><keybind key="A-F4"><action name="Close"/></keybind></keyboard>
</openbox_config>`;

export class Desk {
  #started = [];

  /// Everything that its programs write goes into `home`.
  constructor(home) {
    this.home = home;
    const { PATH, UBSAN_OPTIONS } = process.env;
    this.env = {
      PATH,
      UBSAN_OPTIONS,
      HOME: home,
      LANG: 'C.UTF-8',
      SDL_VIDEODRIVER: 'x11',
      ALSOFT_DRIVERS: 'null',
      DBUS_SESSION_BUS_ADDRESS: 'disabled:',
      LP_NUM_THREADS: '1',
    };
  }

  async open() {
    const size = `${screen.width}x${screen.height}x24`;
    // The server takes a display that is free, says its number when it is ready, and keeps its pixels in a file.
    const server = this.start('Xvfb', ['-displayfd', '1', '-screen', '0', size, '-fbdir', this.home, '-nocursor']);
    this.env.DISPLAY = ':' + (await this.until('a display', () => server.said.match(/^(\d+)\n/m), server))[1];
    const [file, ready] = [join(this.home, 'openbox.xml'), join(this.home, 'ready')];
    writeFileSync(file, settings);
    const manager = this.start('openbox', ['--config-file', file, '--startup', `touch '${ready}'`]);
    await this.until('a window manager', () => existsSync(ready), manager);
  }

  async close() {
    for (const program of this.#started.reverse()) {
      // The server has to free its display; a game may hang.
      program.kill(program.name === 'Xvfb' ? 'SIGTERM' : 'SIGKILL');
      await program.closed;
    }
  }

  /// The program ends with this one at the latest. It has `said`, all its output, and in the end a `result`.
  start(name, words = [], env = {}) {
    const child = spawn('setpriv', ['--pdeathsig', 'KILL', name, ...words], { env: { ...this.env, ...env } });
    const program = { name, said: '', kill: signal => child.kill(signal) };
    for (const stream of [child.stdout, child.stderr]) stream.on('data', text => (program.said += text));
    program.closed = once(child, 'close').then(([code, signal]) => (program.result = code ?? signal));
    this.#started.push(program);
    return program;
  }

  /// Waits until `found` gives something; fails if `program` ends first. As a child would, it does `again` for as long
  /// as nothing comes of it, and ever more slowly: nothing counts while the bushes cover a room.
  async until(what, found, program, again = () => {}) {
    const began = Date.now();
    for (let next = 0; ; await sleep(30)) {
      const has_ended = program.result !== undefined;
      const thing = found();
      if (thing) return thing;
      const waited = Date.now() - began;
      if (has_ended || waited > patience) throw new Error(this.#complaint(what, program));
      if (waited < next) continue;
      again();
      next = 1.3 * (Date.now() - began) + 200;
    }
  }

  #complaint(what, program) {
    const [now, kept] = [join(this.home, 'Xvfb_screen0'), this.home + '.xwd'];
    if (existsSync(now)) copyFileSync(now, kept);
    return `waited in vain for ${what}; the screen is in ${kept}\n${program.name} (${program.result ?? 'runs'}) said:\n${program.said}`;
  }

  xdotool(...words) {
    return execFileSync('xdotool', words.map(String), { env: this.env, encoding: 'utf8' });
  }

  /// Where the window that has the keys is, without its frame; nothing while none has. This moves the mouse, for
  /// xdotool tells the place of a framed window wrongly.
  active_window() {
    const words = 'getactivewindow getwindowgeometry mousemove --window %1 0 0 getmouselocation'.split(' ');
    const told = spawnSync('xdotool', words, { env: this.env, encoding: 'utf8' }).stdout;
    const numbers = told.match(/Geometry: (\d+)x(\d+).*x:(\d+) y:(\d+)/s);
    if (!numbers) return undefined;
    const [width, height, left, top] = numbers.slice(1).map(Number);
    return { left, top, width, height };
  }

  /// What the screen shows now, as a function from x and y to red, green and blue.
  look() {
    const bytes = readFileSync(join(this.home, 'Xvfb_screen0')); // as xwd writes it: header, colour table, rows
    const [first, row] = [bytes.readUInt32BE(0) + 12 * bytes.readUInt32BE(76), bytes.readUInt32BE(48)];
    return (x, y) => [2, 1, 0].map(part => bytes[first + y * row + 4 * x + part]);
  }
}
