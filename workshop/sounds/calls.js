// The animals' voices: cut from recordings where there are good ones, otherwise built like a throat.
import { execFileSync } from 'node:child_process';
import { RATE, Sound, curve, glide, mix, noise, random, repeat, tone } from './sound.js';
import { bubble, squeak, steps } from './kit.js';

const library = '/usr/share/tuxpaint/stamps/';
const read = new Map();

/// A recording from the stamps' library, given its path there.
function recording(path, from = 0, to = undefined) {
  if (!read.has(path)) {
    const raw = execFileSync('sox', ['-R', `${library}${path}.ogg`, '-t', 'f32', '-c', '1', '-r', String(RATE), '-'], {
      maxBuffer: 1 << 27,
      stdio: ['ignore', 'pipe', 'ignore'],
    });
    read.set(path, new Sound(new Float32Array(raw.buffer.slice(raw.byteOffset, raw.byteOffset + raw.length))));
  }
  return read.get(path).cut(from, to).high(90).fade(0.01, 0.05).full();
}

/// Turns down what lies between the calls: the wind and hiss of the day when it was recorded.
function quiet_between(sound, threshold = 0.2) {
  let loud = 0;
  const gate = sound.map(s => (loud = Math.max(Math.abs(s), loud * 0.9995))).low(30);
  return sound.map((s, i) => s * Math.min(1, (gate.samples[i] / threshold) ** 2)).full();
}

/// How a mouth colours a voice: [hertz, loudness, sharpness] for each formant.
const mouth = (...formants) => formants;

/// A throat: a buzz whose pitch bends, coloured by the mouth.
export function throat(seconds, pitch, formants, { breath = 0.08, shake = 0, swell = 0.15 } = {}) {
  const at = curve(pitch);
  const tremble = t => 1 + shake * Math.sin(2 * Math.PI * 5.5 * t) + 0.004 * Math.sin(31 * t);
  const source = mix([0, tone(seconds, t => at(t) * tremble(t), 'saw')], [0, noise(seconds), breath]);
  return mix(...formants.map(([f, gain, sharp = 6]) => [0, source.band(f, sharp), gain]))
    .gain(t => Math.min(1, t / swell, (seconds - t) / (seconds * 0.35)) ** 1.3 || 0)
    .fade()
    .full();
}

const coo = (seconds, pitch, flutter = 0.25) =>
  mix(
    [0, tone(seconds, pitch)],
    [0, tone(seconds, t => 2 * curve(pitch)(t)), 0.22],
    [0, noise(seconds).band(500, 3), 0.1],
  )
    .gain(t => Math.sin((Math.PI * t) / seconds) ** 0.6 * (1 - flutter + flutter * Math.sin(2 * Math.PI * 23 * t)))
    .full();

const buzz = (seconds, pitch) =>
  mix(
    [0, tone(seconds, pitch, 'saw').low(1800).high(200)],
    [0, tone(seconds, t => 1.013 * curve(pitch)(t), 'saw').low(2600), 0.5],
    [0, noise(seconds).band(1100, 1), 0.25],
  )
    .gain(t => 0.8 + 0.2 * Math.sin(2 * Math.PI * 27 * t))
    .fade(0.08, 0.15)
    .full();

/// For calls that begin quietly: a child who touches an animal wants to hear it at once.
const clear_start = glide([0, 2.5], [0.35, 1]);

const calls = {
  horse: () => recording('animals/mammals/equines/horse', 0.5, 1.9),
  cow: () => recording('animals/mammals/bovines/cow_white', 0.35).low(3800).gain(clear_start),
  chicken: () => quiet_between(recording('animals/birds/hen').high(350), 0.35),
  pig: () => recording('animals/mammals/pig', 0, 0.2).then(recording('animals/mammals/pig', 0.36), 0.12),
  dog: () => recording('animals/mammals/dogs/dog'),
  sheep: () => recording('animals/mammals/bovines/sheep'),
  ox: () => recording('animals/mammals/bovines/bull', 0.1).high(260).pitch(1.12),
  donkey: () => recording('animals/mammals/equines/donkey', 0.14, 1.5),
  bee: () => buzz(1.3, t => 225 + 30 * Math.sin(4.5 * t) + 14 * Math.sin(11 * t)),
  duck: () => recording('animals/birds/duck', 0.13, 1.1),
  cat: () => recording('seasonal/halloween/blackcat', 0.28, 1.3),
  ostrich: () =>
    repeat(3, 0.42, i =>
      throat(
        i === 2 ? 0.7 : 0.32,
        glide([0, 170], [0.12, 215], [0.7, 165]),
        mouth([230, 0.3, 3], [560, 1, 4], [1150, 0.7]),
        { swell: 0.08 },
      ),
    ),
  fish: () => repeat(4, 0.13, i => bubble([420, 560, 700, 930][i], 0.3).full()).full(),
  lama: () =>
    throat(
      0.95,
      glide([0, 235], [0.3, 330], [0.6, 310], [0.95, 215]),
      mouth([280, 0.4, 3], [900, 0.7, 7], [2300, 0.15, 8]),
      { shake: 0.025, breath: 0.04 },
    ),
  pigeon: () =>
    mix(
      [0, coo(0.3, glide([0, 330], [0.3, 390]))],
      [0.34, coo(0.62, glide([0, 380], [0.2, 470], [0.62, 360]), 0.35), 1],
      [1.05, coo(0.34, glide([0, 370], [0.34, 320])), 0.8],
    ).full(),
  goat: () => recording('animals/mammals/bovines/goat'),
  rabbit: () => recording('animals/mammals/rodents/rabbit', 0.13, 0.82).pitch(1.1),
  ant: () =>
    mix(
      [0, squeak(2100, 0.07)],
      [0.1, squeak(2500, 0.08)],
      [0.22, squeak(2250, 0.07), 0.8],
      [0.05, steps('tiny', 6, 0.05), 0.25],
    ),
  chameleon: () =>
    throat(0.55, glide([0, 330], [0.2, 520], [0.55, 390]), mouth([520, 1, 4], [1500, 0.4, 6], [2900, 0.15]), {
      shake: 0.04,
      breath: 0.12,
      swell: 0.06,
    }),
  snake: () =>
    noise(0.95)
      .band(glide([0, 3300], [0.35, 4800], [0.95, 3700]), 1.8)
      .low(7000)
      .gain(t => Math.sin((Math.PI * t) / 0.95) ** 0.6 * (0.85 + 0.15 * Math.sin(2 * Math.PI * 19 * t)))
      .full(),
  spider: () => mix([0, steps('tiny', 8, 0.07)], [0.5, squeak(1500, 0.11), 0.7], [0.64, squeak(1900, 0.13), 0.7]),
  turtle: () =>
    throat(0.8, glide([0, 190], [0.35, 260], [0.8, 180]), mouth([330, 0.5, 3], [760, 1, 6], [2100, 0.1]), {
      breath: 0.06,
      swell: 0.1,
    }),
  // Animals that only visit.
  lamb: () => recording('animals/mammals/bovines/sheep_lamb'),
  piglet: () => recording('animals/mammals/pig', 0.34).pitch(1.5),
  puppy: () => recording('animals/mammals/dogs/dog').pitch(1.6),
  kitten: () => recording('seasonal/halloween/blackcat', 0.28, 1.3).pitch(1.4).low(3600),
  chick: () => repeat(3, 0.17, () => squeak(random(3000, 3500), 0.09)),
  duckling: () =>
    repeat(4, 0.15, () => mix([0, squeak(random(2300, 2800), 0.1)], [0, noise(0.08).band(3500, 3).decay(0.08), 0.1])),
  mouse: () => repeat(3, 0.13, () => squeak(random(2600, 3300), 0.08)),
  deer: () => recording('animals/mammals/deer/caribou', 2.19, 3.3).pitch(1.15),
  drake: () => recording('animals/birds/drake').low(5000),
};

/// What an animal says. `mood` changes the voice: above 1 it is small and merry, below 1 big or sad.
export function call(animal, mood = 1) {
  const sound = calls[animal]().fade(0.01, 0.06);
  return mood === 1 ? sound : sound.pitch(mood);
}
export const animals_with_a_call = Object.keys(calls);

export const purr = (seconds = 1.6) =>
  noise(seconds)
    .map((s, i) => s * Math.max(0, Math.sin((2 * Math.PI * 25 * i) / RATE)) ** 3)
    .low(900)
    .high(90)
    .gain(t => 0.75 + 0.25 * Math.sin((2 * Math.PI * t) / (seconds / 2)))
    .full();

export function snore(seconds = 2.4) {
  const [draw, blow] = [seconds * 0.42, seconds * 0.4];
  const rattle = noise(draw)
    .map((s, i) => s * Math.max(0, Math.sin((2 * Math.PI * 38 * i) / RATE)) ** 2)
    .band(480, 1.3)
    .gain(t => Math.sin((Math.PI * t) / draw));
  const sigh = noise(blow)
    .band(glide([0, 1500], [blow, 800]), 2)
    .gain(t => 0.35 * Math.sin((Math.PI * t) / blow));
  return mix([0, rattle], [seconds * 0.5, sigh])
    .last(seconds)
    .full();
}

export function breath(seconds = 1.8, pitch = 900) {
  const [draw, blow] = [seconds * 0.4, seconds * 0.45];
  const inward = noise(draw)
    .band(glide([0, pitch], [draw, pitch * 1.5]), 1.2)
    .gain(t => 0.6 * Math.sin((Math.PI * t) / draw));
  const outward = noise(blow)
    .band(glide([0, pitch], [blow, pitch * 0.5]), 1)
    .gain(t => Math.sin((Math.PI * t) / blow));
  return mix([0, inward], [seconds * 0.48, outward])
    .last(seconds)
    .full();
}

/// Fluttering lips, as horses, donkeys and reindeer have.
export const snort = (seconds = 0.7) =>
  noise(seconds)
    .map((s, i) => s * (0.3 + Math.max(0, Math.sin((2 * Math.PI * 26 * i) / RATE)) ** 2))
    .band(glide([0, 700], [seconds, 420]), 0.8)
    .decay(seconds, 0.05)
    .full();
