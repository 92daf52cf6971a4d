// The orchestra: turns scores into MIDI, and plays them with the soundfont.
import { execFileSync, spawn } from 'node:child_process';
import { existsSync, mkdtempSync, openSync, readFileSync, readSync, rmSync, writeFileSync, writeSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build_program, program } from '../lib/press.js';
import { RATE, Sound, random } from '../sounds/sound.js';
import { count_words, notes_of } from './score.js';

const soundfont = '/usr/share/sounds/sf2/FluidR3_GM.sf2';

// For each instrument: its program, how strongly it is played (up to 127), its seat from left (-1) to right (1), and
// the decibels that make it as loud as the others.
const instruments = {
  celesta: [8, 84, 0.25, -2],
  // Below e6 the soundfont's own glockenspiel (9) whistles at 7000 Hz, out of tune, so a music box stands in.
  glockenspiel: [10, 76, 0.35, 0],
  music_box: [10, 80, 0.2, 0],
  vibraphone: [11, 78, 0.3, 4],
  marimba: [12, 88, -0.25, -2],
  xylophone: [13, 80, 0.3, 11],
  accordion: [21, 60, -0.15, 4],
  harmonica: [22, 66, 0.2, 1],
  guitar: [24, 76, -0.35, 5],
  bass: [32, 84, 0, -1],
  pizzicato: [45, 84, 0.3, -1],
  harp: [46, 78, -0.35, 3],
  trumpet: [56, 70, 0.15, 0],
  tuba: [58, 76, 0, -3],
  horn: [60, 64, -0.2, -1],
  oboe: [68, 64, 0.15, 0],
  bassoon: [70, 72, -0.1, -2],
  clarinet: [71, 68, -0.15, -5],
  flute: [73, 72, 0.1, -3],
  recorder: [74, 68, 0.15, -1],
  whistle: [78, 60, 0.2, -3],
  ocarina: [79, 64, 0.1, -2],
  banjo: [105, 76, 0.35, 4],
  kalimba: [108, 92, 0.25, 3],
  fiddle: [110, 70, 0.25, -1],
  birds: [123, 60, 0.4, 0],
  applause: [126, 70, 0, 0],
  drums: [0, 70, 0.1, 6],
};

const TICKS = 480; // per beat

/// A number as MIDI files write it: seven bits per byte, with the top bit set in all bytes but the last.
function spelled(value) {
  const bytes = [value & 127];
  while ((value >>= 7)) bytes.unshift((value & 127) | 128);
  return bytes;
}

/// Decibels as the soundfont's volume control, with room for 12 more.
const volume = decibels => Math.round(Math.min(127, 127 * 10 ** ((decibels - 12) / 40)));

/// The events of one player: [tick, order within it, bytes].
function play(name, { plays = name, loud = 0, side, room = 45 }, notes, channel, { beats = 4, swing = 0 }) {
  const [program, strength, seat, trim] = instruments[plays] ?? [];
  if (program === undefined)
    throw new Error(`expected an instrument, one of ${Object.keys(instruments).join(', ')}, got '${plays}'`);
  const controls = { 7: volume(trim + loud), 10: Math.round(64 + 63 * (side ?? seat)), 91: room, 93: 0 };
  const events = Object.entries(controls).map(([control, value]) => [0, 1, [0xb0 | channel, Number(control), value]]);
  events.push([0, 1, [0xc0 | channel, program]]);
  for (const { at, length, pitches } of notes) {
    const offbeat = Math.abs((at % 1) - 0.5) < 0.01;
    const downbeat = at % beats < 0.01;
    const start = Math.max(0, Math.round((at + (offbeat ? swing / 6 : 0)) * TICKS + random(-5, 5)));
    const end = Math.round((at + length) * TICKS) - 12;
    pitches.forEach((pitch, n) => {
      const push = Math.round(strength + (downbeat ? 8 : at % 1 < 0.01 ? 2 : -5) + random(-4, 4));
      const strum = pitches.length > 2 ? n * 7 : 0; // three strings take a hand a moment
      events.push(
        [start + strum, 3, [0x90 | channel, pitch, Math.min(120, push)]],
        [Math.max(end, start + strum + 20), 2, [0x80 | channel, pitch, 0]],
      );
    });
  }
  return events;
}

/// Each player has its own channel; the tenth is for drums.
function channels_of(players) {
  const free = [0, 1, 2, 3, 4, 5, 6, 7, 8, 10, 11, 12, 13, 14, 15];
  return players.map(({ plays }) => (plays === 'drums' ? 9 : free.shift()));
}

function midi(score) {
  const { tempo = 100, players } = score;
  const { notes } = notes_of(score);
  const beat = Math.round(60e6 / tempo);
  const channels = channels_of(Object.values(players));
  const events = [[0, 0, [0xff, 0x51, 3, beat >> 16, (beat >> 8) & 255, beat & 255]]];
  Object.entries(players).forEach(([name, player], n) => {
    const own = notes.filter(note => note.player === name);
    events.push(...play(name, player, own, channels[n], score));
  });
  events.sort((a, b) => a[0] - b[0] || a[1] - b[1]);

  const track = [];
  let now = 0;
  for (const [at, , bytes] of events) {
    track.push(...spelled(at - now), ...bytes);
    now = at;
  }
  track.push(...spelled(TICKS * 4), 0xff, 0x2f, 0);

  const head = Buffer.alloc(22);
  head.write('MThd');
  head.writeUInt32BE(6, 4);
  head.writeUInt16BE(0, 8); // one track
  head.writeUInt16BE(1, 10);
  head.writeUInt16BE(TICKS, 12);
  head.write('MTrk', 14);
  head.writeUInt32BE(track.length, 18);
  return Buffer.concat([head, Buffer.from(track)]);
}

/// The pipes to and from the orchestra. They are used synchronously, since a recipe waits for its music.
let orchestra;
function call_orchestra() {
  if (!existsSync(program('orchestra'))) build_program('orchestra');
  const folder = mkdtempSync(join(tmpdir(), 'orchestra-'));
  const pipes = ['questions', 'answers'].map(name => join(folder, name));
  execFileSync('mkfifo', pipes);
  spawn(program('orchestra'), [soundfont, ...pipes], { stdio: ['ignore', 'ignore', 'inherit'] }).unref();
  const [questions, answers] = [openSync(pipes[0], 'w'), openSync(pipes[1], 'r')];
  rmSync(folder, { recursive: true });
  return { questions, answers };
}

/// Plays a score and returns [left, right], including whatever still rings after the last note.
export function perform(score) {
  const folder = mkdtempSync(join(tmpdir(), 'score-'));
  const file = join(folder, 'score.mid');
  const out = join(folder, 'score.raw');
  try {
    writeFileSync(file, midi(score));
    orchestra ??= call_orchestra();
    writeSync(orchestra.questions, `${file} ${out}\n`);
    const answer = Buffer.alloc(1);
    readSync(orchestra.answers, answer);
    if (answer.toString() !== 'y') throw new Error(`the orchestra cannot play with ${soundfont}`);
    return sides_of(readFileSync(out));
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/// Left and right samples alternate.
function sides_of(raw) {
  const both = new Float32Array(raw.buffer.slice(raw.byteOffset, raw.byteOffset + raw.length));
  return [0, 1].map(side => {
    const samples = new Float32Array(both.length >> 1);
    for (let n = 0; n < samples.length; n++) samples[n] = both[2 * n + side];
    return new Sound(samples);
  });
}

/// Music that loops: what still rings at the end continues over the beginning.
export const song = score =>
  Object.assign(
    () => {
      const seconds = (notes_of(score).beats * 60) / (score.tempo ?? 100);
      return perform(score).map(side => side.wrap(seconds).louder(score.loud ?? 0));
    },
    { score },
  );

/// A few notes as a sound effect, one word per beat: tune('c5 e5 [g5 c6]', 'glockenspiel', { tempo: 140 }).
export function tune(notes, plays = 'glockenspiel', { tempo = 140, ...player } = {}) {
  const [left, right] = perform({
    tempo,
    beats: count_words(notes),
    chords: { A: 'C' },
    players: { solo: { plays, A: notes, ...player } },
  });
  const both = left.add(right).full();
  // An inaudible tail would keep the game from playing the sound again.
  return both.cut(0, both.samples.findLastIndex(s => Math.abs(s) > 0.01) / RATE + 0.02).fade(0, 0.08);
}
