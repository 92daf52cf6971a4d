// Speaks one line after another in a thread of its own, for makers/voices.js.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { serve } from '../lib/workers.js';
import { encode, master } from '../sounds/master.js';
import { RATE, Sound } from '../sounds/sound.js';
import { engine_home } from './open.js';
import { speakers, spoken } from './speakers.js';

function run(program, words, input) {
  const { status, error, stderr, stdout } = spawnSync(program, words, { input, maxBuffer: 1 << 28 });
  if (status !== 0) throw new Error(`${program}: ${error?.message ?? stderr}`);
  return stdout;
}

/// 16 bit samples at a rate of their own become a sound.
function sound_of(bytes, rate) {
  const given = new Int16Array(Uint8Array.from(bytes).buffer, 0, bytes.length >> 1),
    samples = new Float32Array(Math.floor(((given.length - 1) * RATE) / rate));
  for (let i = 0; i < samples.length; i++) {
    const at = (i * rate) / RATE,
      left = Math.floor(at);
    samples[i] = (given[left] + (given[left + 1] - given[left]) * (at - left)) / 32768;
  }
  return new Sound(samples);
}

/// An engine that cannot read a word names its letters, or takes it for English.
function expect_read(log) {
  const spelled = log.match(/Unpronouncable\? '(.*?)'\n(?:\s.*\n)*Found: '.' /)?.[1];
  if (spelled) throw new Error(`expected words that can be read, "${spelled}" is spelled out`);
  const foreign = log.match(/\(([a-z]{2,3})\)(\S+)/);
  if (foreign) throw new Error(`expected one language, [${foreign[2]}] is spoken in "${foreign[1]}"`);
}

/// The engine is sharp where a human voice is soft.
const warm = sound => sound.add(sound.band(3200, 0.6), 0, -0.5);

const engines = {
  festival(text, { pace, words }) {
    const steps = [
      '(voice_cmu_us_slt_arctic_hts)',
      `(set! hts_engine_params (append hts_engine_params (list (list "-r" ${pace}))))`,
      ...words.map(([word, sounds]) => `(lex.add.entry '("${word}" nil (${sounds})))`),
    ];
    return sound_of(run('text2wave', ['-otype', 'raw', ...steps.flatMap(step => ['-eval', step])], text), 32000);
  },
  espeak(text, { voice, pace }) {
    const log = `${engine_home}/read.${process.pid}`;
    const wave = run('espeak-ng', [
      `--path=${engine_home}`,
      '-b',
      '1',
      '-v',
      `${voice}+storyteller`,
      '-s',
      String(pace),
      '-a',
      '25',
      '-X',
      `--phonout=${log}`,
      '--stdout',
      text,
    ]);
    expect_read(readFileSync(log, 'utf8'));
    return warm(sound_of(wave.subarray(44), 22050));
  },
};

/// From the first sound to the last, with a breath of silence on either side.
function trim(sound) {
  const floor = sound.peak * 0.01,
    loud = s => Math.abs(s) > floor,
    { samples } = sound;
  const said = sound.cut(samples.findIndex(loud) / RATE, samples.findLastIndex(loud) / RATE).fade(0.005, 0.03);
  return Sound.silence(0.04).then(said).then(Sound.silence(0.08));
}

export function speak(code, text) {
  const speaker = speakers[code];
  return trim(engines[speaker.engine ?? 'espeak'](spoken(code, text), speaker).high(80));
}

serve(({ code, text, out }) => encode(master([speak(code, text)], 'voice'), 'voice', out));
