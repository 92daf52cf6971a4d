// Everyday sounds, built from what happens when things are struck, shaken, poured and bitten.
import { Sound, curve, glide, mix, noise, random, repeat, scatter, tone } from './sound.js';

// How a struck thing rings: [multiple of its pitch, loudness, seconds it rings at 1000 Hz].
const rings = (...parts) => parts;
const materials = {
  wood: rings([1, 1, 0.12], [2.57, 0.45, 0.07], [4.9, 0.2, 0.04]),
  block: rings([1, 1, 0.16], [1.51, 0.5, 0.1], [2.4, 0.3, 0.06]),
  metal: rings([1, 1, 0.7], [1.52, 0.6, 0.6], [2.74, 0.6, 0.5], [3.76, 0.4, 0.4], [5.4, 0.25, 0.25], [7.1, 0.15, 0.15]),
  tin: rings(
    [1, 1, 0.22],
    [1.47, 0.8, 0.2],
    [2.09, 0.7, 0.18],
    [2.56, 0.6, 0.15],
    [3.39, 0.5, 0.12],
    [4.2, 0.4, 0.1],
    [5.3, 0.3, 0.07],
  ),
  bell: rings([0.5, 0.35, 1.8], [1, 1, 1.6], [1.2, 0.5, 1.2], [2, 0.6, 1], [2.74, 0.3, 0.7], [4.07, 0.2, 0.4]),
  glass: rings([1, 1, 0.6], [2.32, 0.5, 0.4], [4.25, 0.3, 0.25], [6.63, 0.15, 0.15]),
  plastic: rings([1, 1, 0.07], [1.8, 0.6, 0.05], [2.9, 0.5, 0.04], [4.3, 0.2, 0.03]),
  shell: rings([1, 1, 0.04], [1.7, 0.7, 0.03], [2.6, 0.6, 0.025], [3.8, 0.4, 0.02]),
  stone: rings([1, 1, 0.05], [2.2, 0.7, 0.035], [3.6, 0.5, 0.03]),
};

/// Something that is hit: pitch in hertz; `hard` from 0 (felt) to 1 (steel).
export function struck(material, pitch, hard = 0.4) {
  const parts = materials[material].map(([ratio, loud, time]) => {
    const seconds = time * (1000 / pitch) ** 0.4 * random(0.95, 1.05);
    return [
      0,
      tone(seconds * 1.2, pitch * ratio).decay(seconds, 0.0008 + 0.002 * (1 - hard)),
      loud * hard ** ((ratio - 1) / 6),
    ];
  });
  const touch = noise(0.03)
    .low(800 + 9000 * hard)
    .decay(0.012, 0.0005);
  return mix(...parts, [0, touch, 0.25 + 0.4 * hard]).full();
}

/// Something soft and heavy. A tablet's speaker has no bass, so the first overtones carry the sound.
export function thud(pitch = 90, seconds = 0.18) {
  const fall = glide([0, pitch * 1.8], [0.04, pitch], [seconds, pitch * 0.8]);
  const times = ratio => fall.map(([t, f]) => [t, f * ratio]);
  return mix(
    [0, tone(seconds, fall).decay(seconds)],
    [0, tone(seconds, times(2.1)).decay(seconds * 0.7), 0.7],
    [0, tone(seconds, times(3.3)).decay(seconds * 0.5), 0.5],
    [0, tone(seconds, times(5.2)).decay(seconds * 0.35), 0.4],
    [0, noise(0.05).low(900).decay(0.04), 0.6],
  ).full();
}

/// A friendly pop: lips that open, a finger pulled out of a bottle.
export function pop(pitch = 420, seconds = 0.09) {
  const opening = glide([0, pitch], [seconds * 0.6, pitch * 2.2], [seconds, pitch * 2.4]);
  const hollow = tone(seconds, opening).decay(seconds * 1.3, 0.003);
  const lips = noise(0.012)
    .band(pitch * 4)
    .decay(0.01, 0.0005);
  return mix([0, hollow], [0, lips, 0.35]).full();
}

export const click = (pitch = 1100) => struck('wood', pitch, 0.25);

export function boing(pitch = 180, seconds = 0.6) {
  const release = t => 1 + 0.9 * Math.min(1, t * 5);
  const wobble = t => 1 + 0.22 * Math.exp(-t * 5) * Math.sin(2 * Math.PI * 17 * t);
  const spring = t => pitch * release(t) * wobble(t);
  return mix([0, tone(seconds, spring, 'triangle')], [0, tone(seconds, t => 2 * spring(t), 'triangle')])
    .low(glide([0, 2500], [seconds, 900]))
    .decay(seconds * 1.1, 0.004)
    .full();
}

/// Something rushing through the air. `pitch` is how high it hisses at full speed.
export const whoosh = (seconds = 0.45, pitch = 1500) =>
  noise(seconds)
    .band(glide([0, pitch * 0.35], [seconds * 0.45, pitch], [seconds, pitch * 0.3]), 1.3)
    .low(pitch * 2.5)
    .gain(t => Math.sin(Math.PI * (t / seconds) ** 0.8) ** 2)
    .full();

/// Leaves, hay, paper, bags: many crumbs of noise. `rate` is how many per second, and may follow a movement.
export function rustle(
  seconds = 0.6,
  { rate = glide([0, 60], [seconds * 0.3, 320], [seconds, 25]), pitch = 3800, crumb = 0.025 } = {},
) {
  return scatter(seconds, rate, () => {
    const length = crumb * random(0.4, 1.6);
    return noise(length)
      .band(pitch * random(0.5, 1.7), 1.2)
      .decay(length, length * 0.2)
      .gain(random(0.15, 1) ** 2);
  })
    .high(300)
    .low(pitch * 1.4)
    .fade(0.01, 0.08)
    .full();
}

/// One stroke of a brush, broom, rake, rag or sponge.
export function stroke(seconds = 0.28, { pitch = 3200, bristles = 90 } = {}) {
  const pressure = t => Math.sin((Math.PI * t) / seconds) ** 1.5;
  const grain = t => 0.7 + 0.3 * Math.sin(2 * Math.PI * bristles * t + 3 * Math.sin(40 * t));
  return noise(seconds)
    .band(glide([0, pitch * 0.8], [seconds * 0.5, pitch * 1.15], [seconds, pitch * 0.75]), 1.1)
    .low(pitch * 1.8)
    .gain(t => pressure(t) * grain(t))
    .full();
}

/// To and fro, in an even rhythm that can loop.
export const scrub = (times = 4, every = 0.26, options = {}) =>
  repeat(times, every, i =>
    stroke(every * 1.05, { ...options, pitch: (options.pitch ?? 3200) * (i % 2 ? 0.85 : 1) }).gain(i % 2 ? 0.8 : 1),
  ).last(times * every);

// Water is made of bubbles: each rings like a small bell whose pitch rises as it fades.
export function bubble(pitch, rise = 0.12) {
  const radius = 3 / pitch;
  const damping = 0.13 / radius + 0.0072 * radius ** -1.5;
  const seconds = Math.min(0.35, 6 / damping);
  return tone(seconds, t => pitch * (1 + rise * damping * t)).gain(t => Math.min(1, t * 2000) * Math.exp(-damping * t));
}

export const drip = (pitch = 900) =>
  mix([0, noise(0.01).high(3000).decay(0.008, 0.0005), 0.12], [0.012, bubble(pitch, 0.2)]).full();

/// A stream: `pitch` can rise while something fills up. `rate` is bubbles per second.
export function water(seconds = 1, { pitch = 900, rate = 130, spray = 0.12 } = {}) {
  const at = curve(pitch);
  const drops = scatter(seconds, rate, t => {
    const f = at(t) * 2 ** random(-1.1, 1.5);
    return bubble(f, random(0.02, 0.25)).gain(random(0.2, 1) * (500 / f) ** 0.7);
  });
  return mix([0, drops], [0, noise(seconds).band(5200, 0.6), spray])
    .fade(0.02, 0.08)
    .full();
}

/// `size` goes from 0.3, a pebble, to 2, a pig.
export function splash(size = 1) {
  const seconds = 0.45 + 0.45 * size;
  const slap = noise(seconds)
    .low(glide([0, 6500], [0.12 * size, 2600], [seconds, 900]))
    .high(250)
    .decay(0.32 * size + 0.1, 0.006);
  const body = scatter(seconds, glide([0, 260], [seconds * 0.4, 130], [seconds, 12]), () => {
    const f = (620 / size ** 0.6) * 2 ** random(-0.6, 2);
    return bubble(f, random(0.05, 0.3)).gain(random(0.2, 1) * (400 / f) ** 0.5);
  });
  return mix(
    [0, slap, 0.75],
    [0.03, body.gain(glide([0, 1], [seconds, 0.4])), 0.8],
    [0, thud(110 / size ** 0.3), 0.5 * Math.min(1, size)],
  )
    .fade(0.001, 0.1)
    .full();
}

export const plop = (pitch = 380) =>
  mix(
    [0, bubble(pitch, 0.35).full()],
    [0, noise(0.05).low(2500).decay(0.05), 0.3],
    [0.07, bubble(pitch * 2.1, 0.3).full(), 0.35],
  ).full();

export const gurgle = (seconds = 0.8, pitch = 330) =>
  scatter(seconds, 17, () => bubble(pitch * 2 ** random(-0.4, 1), random(0.15, 0.4)).gain(random(0.4, 1)))
    .fade(0.004, 0.05)
    .full();

export const foam = (seconds = 1.5) =>
  scatter(seconds, 420, () => bubble(random(1800, 7500), 0.05).gain(random(0.05, 1) ** 2))
    .low(9000)
    .full();

export function squelch(pitch = 300) {
  const flutter = t => 0.6 + 0.4 * Math.sin(2 * Math.PI * 34 * t);
  const mud = noise(0.3)
    .band(glide([0, pitch * 5], [0.12, pitch * 1.6], [0.3, pitch * 4.5]), 5)
    .gain(t => Math.sin((Math.PI * t) / 0.3) ** 0.7 * flutter(t));
  return mix([0, mud], [0.05, gurgle(0.22, pitch), 0.55], [0, thud(100), 0.4]).full();
}

/// One bite into something `crisp` (1, a carrot) or soft (0, a leaf).
export function bite(crisp = 0.5) {
  const seconds = 0.1 + 0.09 * crisp;
  const density = glide([0, 500 * crisp + 250], [seconds * 0.3, 700 * crisp + 150], [seconds, 90]);
  const cracks = scatter(seconds, density, () => {
    const pitch = random(700, 1500) * (random() < 0.3 ? 1 + 2.2 * crisp : 1);
    return noise(0.012)
      .band(pitch, 2.5)
      .decay(0.011, 0.0006)
      .gain(random(0.1, 1) ** 2);
  });
  return mix(
    [0, cracks.low(5500).full()],
    [0, noise(0.13).low(700).decay(0.12, 0.015), 0.4 + 0.3 * (1 - crisp)],
    [0.01, thud(140, 0.08), 0.3],
  ).full();
}

/// Chewing that can loop without a gap.
export const munch = (bites = 4, { crisp = 0.5, every = 0.3, pitch = 1 } = {}) =>
  repeat(bites, every, i =>
    bite(crisp * (i ? random(0.6, 0.9) : 1))
      .pitch(pitch * random(0.92, 1.08))
      .gain(i ? random(0.55, 0.8) : 1),
  ).last(bites * every);

/// Lapping and swallowing.
export function drink(gulps = 3, { every = 0.42, pitch = 320 } = {}) {
  const throat = glide([0, pitch * 0.8], [0.06, pitch * 1.25], [0.13, pitch * 0.7]);
  const gulp = throat.map(([t, f]) => [t, 2 * f]);
  const swallow = () =>
    mix([0, tone(0.13, throat)], [0, tone(0.13, gulp), 0.5]).gain(t => Math.sin((Math.PI * t) / 0.13));
  const lap = () => water(0.14, { pitch: 1400, rate: 90, spray: 0.05 });
  return repeat(gulps, every, () => mix([0, lap(), 0.45], [0.15, swallow(), 0.9]))
    .last(gulps * every)
    .full();
}

export const slurp = (seconds = 0.35, pitch = 900) =>
  noise(seconds)
    .band(glide([0, pitch * 0.6], [seconds, pitch * 2.8]), 4)
    .gain(t => (t / seconds) ** 0.5 * (0.6 + 0.4 * Math.sin(2 * Math.PI * 45 * t)))
    .fade(0.01, 0.02)
    .full()
    .then(pop(600, 0.06), -0.02);

/// Crystals that break under a foot.
const snow_gives_way = () =>
  scatter(0.13, glide([0, 250], [0.13, 900]), () =>
    noise(0.006).band(random(1500, 4200), 2).decay(0.005, 0.0004).gain(random(0.2, 1)),
  ).full();

const grounds = {
  grass: () => mix([0, rustle(0.1, { rate: 260, pitch: 2600, crumb: 0.015 }), 0.6], [0, thud(85, 0.1), 0.8]),
  hoof: () => mix([0, struck('block', random(560, 700), 0.3)], [0, thud(100, 0.1), 0.5]),
  earth: () => mix([0, thud(random(105, 125), 0.13)], [0, noise(0.06).band(900).decay(0.05, 0.005), 0.5]),
  paws: () => mix([0, thud(random(120, 150), 0.07), 0.7], [0, noise(0.035).band(1500).decay(0.03, 0.004), 0.3]),
  claws: () => mix([0, struck('plastic', random(1800, 2400), 0.3), 0.6], [0, thud(150, 0.05), 0.4]),
  snow: () => mix([0, snow_gives_way()], [0, thud(80, 0.1), 0.5]),
  tiny: () => struck('wood', random(2200, 3000), 0.2),
};

/// Steps at an even pace that loop without limping.
export const steps = (ground, count = 4, every = 0.25) =>
  repeat(count, every, i =>
    grounds[ground]()
      .full()
      .gain((i % 2 ? 0.8 : 1) * random(0.85, 1)),
  )
    .last(count * every)
    .full();

export function wings(flaps = 6, { every = 0.085, pitch = 900 } = {}) {
  const flap = () =>
    noise(every * 1.3)
      .band(glide([0, pitch * 1.6], [every, pitch * 0.6]), 0.9)
      .low(3500)
      .decay(every * 1.6, every * 0.25);
  return repeat(flaps, every, i =>
    mix([0, flap()], [0, thud(120, 0.05), 0.25]).gain(random(0.75, 1) * (1 - (0.5 * i) / flaps)),
  ).full();
}

export function saw(strokes = 4, every = 0.32) {
  const seconds = every * 0.95;
  const speed = t => Math.sin((Math.PI * t) / seconds) ** 0.6;
  const draw = there => {
    const teeth = tone(seconds, t => 40 + (there ? 125 : 95) * speed(t), 'saw');
    const dust = noise(seconds)
      .map((s, n) => s * (0.35 + Math.max(0, teeth.samples[n])))
      .band(there ? 2500 : 1900, 2)
      .low(4500);
    return mix([0, dust], [0, teeth.band(900, 1.5), 0.25]).gain(speed);
  };
  return repeat(strokes, every, i => draw(i % 2 === 0))
    .last(strokes * every)
    .full();
}

export function hammer(pitch = 950) {
  const head = struck('metal', pitch * 2.3, 0.6);
  const ring = head.cut(0, 0.25).decay(0.2, 0.0005);
  return mix([0, ring, 0.35], [0, struck('wood', pitch * 0.4, 0.7)], [0, thud(120, 0.1), 0.7]).full();
}

/// Things that stick and slip: doors, windows, ropes, rubber. `rate` is slips per second.
export function creak(seconds = 0.7, { rate = glide([0, 28], [seconds * 0.5, 65], [seconds, 35]), pitch = 700 } = {}) {
  const slips = tone(seconds, rate, 'saw');
  let before = 0;
  const ticks = slips.map(s => {
    const jump = s < before - 0.5 ? random(0.7, 1) : 0;
    before = s;
    return jump;
  });
  return mix([0, ticks.band(pitch, 9)], [0, ticks.band(pitch * 1.9, 9), 0.7], [0, ticks.band(pitch * 3.3, 7), 0.4])
    .gain(t => Math.sin((Math.PI * t) / seconds) ** 0.5)
    .full();
}

/// Anything with a motor: clippers, a dryer, a pump, an insect.
export const motor = (seconds = 1.5, { pitch = 100, air = 0.3, tune = pitch * 9, shape = 'saw' } = {}) =>
  mix(
    [0, tone(seconds, t => curve(pitch)(t) * (1 + 0.006 * Math.sin(9 * t)), shape).band(tune, 0.6)],
    [0, noise(seconds).band(tune * 1.8, 0.5), air],
  ).full();

export const squeak = (pitch = 1400, seconds = 0.14) =>
  tone(seconds, glide([0, pitch * 0.75], [seconds * 0.35, pitch * 1.25], [seconds, pitch]), 'triangle')
    .low(pitch * 2.5)
    .gain(t => Math.sin((Math.PI * t) / seconds) ** 0.7)
    .full();

export function crack(pitch = 1700) {
  const first = struck('shell', pitch, 0.9);
  const splinter = () => struck('shell', pitch * random(0.9, 2), 0.8).gain(random(0.1, 0.6));
  return mix([0, first], [0.02, scatter(0.12, glide([0, 160], [0.12, 20]), splinter)]).full();
}

/// Grain, feed, seeds: small hard things falling.
export const grains = (
  seconds = 0.7,
  { pitch = 2200, rate = glide([0, 120], [seconds * 0.4, 320], [seconds, 40]) } = {},
) => scatter(seconds, rate, () => struck('shell', pitch * random(0.6, 1.6), 0.5).gain(random(0.1, 1) ** 2)).full();

export const puff = (seconds = 0.5, pitch = 2600) =>
  noise(seconds)
    .band(glide([0, pitch], [seconds, pitch * 0.5]), 0.6)
    .low(6000)
    .decay(seconds, 0.02)
    .full();

export const wind = (seconds = 4, pitch = 500) =>
  noise(seconds)
    .band(t => pitch * (1.3 + 0.5 * Math.sin(1.7 * t) + 0.3 * Math.sin(4.1 * t + 1)), 3)
    .gain(t => 0.65 + 0.35 * Math.sin(2.3 * t + 2))
    .full();
