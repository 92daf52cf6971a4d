// The last touch: every sound gets the loudness of its kind, clean ends and a file that never differs.
import { spawnSync } from 'node:child_process';
import { RATE } from './sound.js';

/// Loudness in LUFS at the loudest place, and how long that place is: an effect is heard by its strongest fifth of
/// a second, music by the whole piece, a voice by a syllable or two. Voices stand above all else.
const kinds = {
  effect: { loudness: -21, window: 0.2, peak: 0.7, quality: 3 },
  voice: { loudness: -16, window: 0.4, peak: 0.8, quality: 3, rate: 22050 },
  music: { loudness: -27, window: Infinity, peak: 0.5, quality: 4 },
};

/// Weighs the samples as the ear does through a tablet's speaker: no bass, more presence.
export const weighted = sound => {
  const base = sound.high(140, 0.6);
  return base.add(base.high(1700), 0, 0.58);
};

export function loudness(channels, window = 0.2) {
  const power = new Float32Array(channels[0].samples.length);
  for (const channel of channels) weighted(channel).samples.forEach((s, i) => (power[i] += s * s));
  const length = Math.round(Math.min(window, power.length / RATE) * RATE);
  let sum = 0,
    most = 0;
  for (let i = 0; i < power.length; i++) {
    sum += power[i] - (i >= length ? power[i - length] : 0);
    most = Math.max(most, sum);
  }
  return -0.7 + 10 * Math.log10(most / (window === Infinity ? length : window * RATE) + 1e-12);
}

/// Rounds off single peaks above `limit` and leaves the rest as it is.
const soften = limit => s => {
  const knee = limit * 0.7,
    over = Math.abs(s) - knee;
  return over <= 0 ? s : Math.sign(s) * (knee + (limit - knee) * Math.tanh(over / (limit - knee)));
};

export function master(channels, kind) {
  const { loudness: target, window, peak } = kinds[kind];
  const gain = 10 ** ((target + channels[0].level - loudness(channels, window)) / 20);
  return channels.map(channel => {
    const even = channel.map(s => s * gain).map(soften(peak));
    return even.loops ? even : even.fade(0.001, 0.012);
  });
}

/// Vorbis, with a serial number that does not change from build to build.
export function encode(channels, kind, file) {
  const length = channels[0].samples.length;
  const raw = Buffer.alloc(length * channels.length * 2);
  channels.forEach(({ samples }, c) =>
    samples.forEach((s, i) =>
      raw.writeInt16LE(Math.round(Math.max(-1, Math.min(1, s)) * 32767), (i * channels.length + c) * 2),
    ),
  );
  const result = spawnSync(
    'oggenc',
    [
      '--quiet',
      '--raw',
      '--raw-rate',
      String(RATE),
      '--raw-chan',
      String(channels.length),
      '--serial',
      '1',
      '--quality',
      String(kinds[kind].quality),
      '--resample',
      String(kinds[kind].rate ?? RATE),
      '--output',
      file,
      '-',
    ],
    { input: raw },
  );
  if (result.status !== 0) throw new Error(`oggenc: ${result.error?.message ?? result.stderr}`);
}
