// The orchestra: turns scores into MIDI and has them played with the soundfont.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { RATE, Sound, random } from '../sounds/sound.js';
import { count_words, notes_of } from './score.js';

const soundfont = '/usr/share/sounds/sf2/FluidR3_GM.sf2';

// Each with its program, how strongly it usually plays (of 127) and its seat between left (-1) and right (1).
const instruments = {
  piano: [0, 62, 0.1], celesta: [8, 78, 0.25], glockenspiel: [9, 58, 0.35], music_box: [10, 74, 0.2], vibraphone: [11, 66, 0.3],
  marimba: [12, 88, -0.25], xylophone: [13, 60, 0.3], bells: [14, 50, 0.2], dulcimer: [15, 60, -0.3], accordion: [21, 44, -0.15],
  harmonica: [22, 48, 0.2], guitar: [24, 74, -0.35], steel_guitar: [25, 62, 0.35], bass: [32, 80, 0], violin: [40, 54, 0.3],
  pizzicato: [45, 84, 0.3], harp: [46, 76, -0.35], strings: [48, 40, 0.1], voices: [52, 40, 0], trumpet: [56, 48, 0.15],
  tuba: [58, 62, 0], horn: [60, 46, -0.2], brass: [61, 50, 0.1], oboe: [68, 50, 0.15], bassoon: [70, 62, -0.1], clarinet: [71, 58, -0.15],
  piccolo: [72, 46, 0.25], flute: [73, 62, 0.1], recorder: [74, 56, 0.15], whistle: [78, 40, 0.2], ocarina: [79, 50, 0.1],
  banjo: [105, 60, 0.35], kalimba: [108, 92, 0.25], fiddle: [110, 54, 0.25], steel_drum: [114, 60, 0.25],
  sea: [122, 60, 0], birds: [123, 50, 0.4], applause: [126, 70, 0],
};

const TICKS = 480; // of a beat

/// A number as MIDI files write it: seven bits a byte, the last byte without the top bit.
function spelled(value) {
  const bytes = [value & 127];
  while ((value >>= 7)) bytes.unshift((value & 127) | 128);
  return bytes;
}

/// The events of one player: [tick, order within it, bytes].
function play(name, { plays = name, loud = 0, side, room = 45 }, notes, channel, { beats = 4, swing = 0 }) {
  const drums = plays === 'drums', [program, usual, seat] = drums ? [0, 60, 0.1] : instruments[plays] ?? [];
  if (program === undefined) throw new Error(`expected an instrument, one of ${Object.keys(instruments).join(', ')}, got '${plays}'`);
  const controls = { 7: 100, 10: Math.round(64 + 63 * (side ?? seat)), 91: room, 93: 0 };
  const events = Object.entries(controls).map(([control, value]) => [0, 1, [0xb0 | channel, Number(control), value]]);
  events.push([0, 1, [0xc0 | channel, program]]);
  for (const { at, length, pitches } of notes) {
    const offbeat = Math.abs((at % 1) - 0.5) < 0.01, downbeat = at % beats < 0.01;
    const start = Math.max(0, Math.round((at + (offbeat ? swing / 6 : 0)) * TICKS + random(-5, 5)));
    const end = Math.round((at + length) * TICKS) - 12;
    pitches.forEach((pitch, n) => {
      const strength = Math.round(usual + loud + (downbeat ? 8 : at % 1 < 0.01 ? 2 : -5) + random(-4, 4));
      const strum = pitches.length > 2 ? n * 7 : 0; // a hand needs a moment for three strings
      events.push([start + strum, 3, [0x90 | channel, pitch, Math.max(12, Math.min(120, strength))]],
        [Math.max(end, start + strum + 20), 2, [0x80 | channel, pitch, 0]]);
    });
  }
  return events;
}

function midi(score) {
  const { tempo = 100, players } = score, { notes } = notes_of(score), beat = Math.round(60e6 / tempo);
  const events = [[0, 0, [0xff, 0x51, 3, beat >> 16, (beat >> 8) & 255, beat & 255]]];
  let free = 0;
  for (const [name, player] of Object.entries(players)) {
    const channel = player.plays === 'drums' ? 9 : free === 9 ? ++free : free;
    if (channel === free) free++;
    events.push(...play(name, player, notes.filter(note => note.player === name), channel, score));
  }
  events.sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const track = [];
  let now = 0;
  for (const [at, , bytes] of events) {
    track.push(...spelled(at - now), ...bytes);
    now = at;
  }
  track.push(...spelled(TICKS * 4), 0xff, 0x2f, 0);
  const head = Buffer.from([...Buffer.from('MThd'), 0, 0, 0, 6, 0, 0, 0, 1, TICKS >> 8, TICKS & 255, ...Buffer.from('MTrk'), 0, 0, 0, 0]);
  head.writeUInt32BE(track.length, 18);
  return Buffer.concat([head, Buffer.from(track)]);
}

/// Plays a score: [left, right], with all that rings after the last note.
export function perform(score) {
  const folder = mkdtempSync(join(tmpdir(), 'score-')), file = join(folder, 'score.mid'), out = join(folder, 'score.raw');
  try {
    writeFileSync(file, midi(score));
    const settings = { 'dynamic-sample-loading': 1, 'chorus.active': 0, 'reverb.room-size': 0.55, 'reverb.damp': 0.4, 'reverb.level': 0.6 };
    const result = spawnSync('fluidsynth', ['-q', '-n', '-i', '-T', 'raw', '-O', 'float', '-r', String(RATE), '-g', '0.5', '-F', out,
      ...Object.entries(settings).flatMap(([name, value]) => ['-o', `synth.${name}=${value}`]), soundfont, file]);
    if (result.status !== 0) throw new Error(`fluidsynth: ${result.error?.message ?? result.stderr}`);
    const raw = readFileSync(out), both = new Float32Array(raw.buffer.slice(raw.byteOffset, raw.byteOffset + raw.length));
    return [0, 1].map(side => new Sound(Float32Array.from({ length: both.length >> 1 }, (_, n) => both[2 * n + side])));
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/// Music that goes round: what still rings at the end rings on in the beginning.
export const song = score => () => {
  const seconds = notes_of(score).beats * 60 / (score.tempo ?? 100);
  return perform(score).map(side => side.wrap(seconds));
};

/// A few notes as an effect, a beat for each word: tune('c5 e5 [g5 c6]', 'glockenspiel', { tempo: 140 }).
export function tune(notes, plays = 'glockenspiel', { tempo = 140, ...player } = {}) {
  const [left, right] = perform({ tempo, beats: count_words(notes), chords: { A: 'C' }, players: { solo: { plays, A: notes, ...player } } });
  const both = left.add(right).full();
  return both.cut(0, both.samples.findLastIndex(s => Math.abs(s) > 0.003) / RATE + 0.02);
}
