// The last touch: every sound gets the usual loudness of its kind, clean ends, and a file that is the same in every
// build.
import { spawnSync } from 'node:child_process';
import { RATE } from './sound.js';

/// Loudness in LUFS at the loudest place, and how long that place is: an effect is judged by its loudest fifth of
/// a second, music by the whole piece. Voices (../teller) are louder than both.
const kinds = {
  effect: { loudness: -24, window: 0.2, peak: 0.7, quality: 3 },
  music: { loudness: -31, window: Infinity, peak: 0.5, quality: 4 },
};

/// Weighs the samples the way the ear does through a tablet's speaker: no bass, more presence.
function weighted(sound) {
  const without_bass = sound.high(140, 0.6);
  return without_bass.add(without_bass.high(1700), 0, 0.58);
}

export function loudness(channels, seconds = 0.2) {
  const power = new Float32Array(channels[0].samples.length);
  for (const channel of channels) {
    const { samples } = weighted(channel);
    for (let i = 0; i < samples.length; i++) power[i] += samples[i] * samples[i];
  }
  const window = Math.round(Math.min(seconds, power.length / RATE) * RATE);
  let sum = 0;
  let most = 0;
  for (let i = 0; i < power.length; i++) {
    sum += power[i] - (i >= window ? power[i - window] : 0);
    most = Math.max(most, sum);
  }
  return -0.7 + 10 * Math.log10(most / (seconds === Infinity ? window : seconds * RATE) + 1e-12);
}

/// Rounds off single peaks above `limit` and leaves everything else alone.
function soften(limit) {
  const knee = limit * 0.7;
  const room = limit - knee;
  return s => {
    const over = Math.abs(s) - knee;
    return over <= 0 ? s : Math.sign(s) * (knee + room * Math.tanh(over / room));
  };
}

export function master(channels, kind) {
  const { loudness: target, window, peak } = kinds[kind];
  const gain = 10 ** ((target + channels[0].level - loudness(channels, window)) / 20);
  return channels.map(channel => {
    const even = channel.map(s => s * gain).map(soften(peak));
    return even.loops ? even : even.fade(0.001, 0.012);
  });
}

/// 16 bit numbers, with the channels alternating.
function raw_bytes(channels) {
  const across = channels.length;
  const raw = new Int16Array(channels[0].samples.length * across);
  channels.forEach(({ samples }, c) => {
    for (let i = 0; i < samples.length; i++)
      raw[i * across + c] = Math.round(Math.max(-1, Math.min(1, samples[i])) * 32767);
  });
  return Buffer.from(raw.buffer);
}

/// Vorbis, with a serial number that is the same in every build.
export function encode(channels, kind, file) {
  const form = `--raw --raw-rate ${RATE} --raw-chan ${channels.length}`;
  const options = `--quiet ${form} --serial 1 --quality ${kinds[kind].quality} --output`;
  const result = spawnSync('oggenc', [...options.split(' '), file, '-'], { input: raw_bytes(channels) });
  if (result.status !== 0) throw new Error(`oggenc: ${result.error?.message ?? result.stderr}`);
}
