// A sound as a row of samples, with operations that recipes can chain: filters, envelopes, mixing, loops.

export const RATE = 44100;

/// A value that may change during a sound: a number, points [[second, value], …] or a function of the second. Points
/// above zero are joined in equal ratios, which is how the ear hears pitch; all others by straight lines.
export function curve(value) {
  if (typeof value === 'function') return value;
  if (typeof value === 'number') return () => value;
  const ratios = value.every(([, v]) => v > 0);
  return t => {
    if (t <= value[0][0]) return value[0][1];
    for (let i = 1; i < value.length; i++) {
      const [t1, v1] = value[i];
      if (t > t1) continue;
      const [t0, v0] = value[i - 1];
      const part = (t - t0) / (t1 - t0);
      return ratios ? v0 * (v1 / v0) ** part : v0 + (v1 - v0) * part;
    }
    return value[value.length - 1][1];
  };
}

/// The points of a curve: glide([0, 420], [0.3, 900]).
export const glide = (...points) => points;

/// Random numbers that are the same in every build: the maker seeds them with the sound's name.
let state = 1;
export function seed(name) {
  state = 2166136261;
  for (const letter of name) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);
}
export function random(from = 0, to = 1) {
  state = (state + 0x6d2b79f5) | 0;
  let x = Math.imul(state ^ (state >>> 15), 1 | state);
  x = (x + Math.imul(x ^ (x >>> 7), 61 | x)) ^ x;
  return from + (to - from) * (((x ^ (x >>> 14)) >>> 0) / 4294967296);
}

export class Sound {
  constructor(samples) {
    this.samples = samples;
    this.level = 0; // decibels above or below the usual level of its kind
    this.loops = false;
  }

  static silence(seconds) {
    return new Sound(new Float32Array(Math.max(1, Math.round(seconds * RATE))));
  }

  get seconds() {
    return this.samples.length / RATE;
  }

  #with(samples) {
    const sound = new Sound(samples);
    sound.level = this.level;
    sound.loops = this.loops;
    return sound;
  }

  map(change) {
    return this.#with(this.samples.map(change));
  }

  gain(value) {
    const at = curve(value);
    return this.map((s, i) => s * at(i / RATE));
  }

  /// Fades away after `attack`, reaching a thousandth after `seconds`.
  decay(seconds, attack = 0.002) {
    return this.map((s, i) => {
      const t = i / RATE;
      return s * (t < attack ? t / attack : Math.exp((-6.9 * (t - attack)) / seconds));
    });
  }

  /// Softens both ends.
  fade(begin = 0.004, end = 0.01) {
    const n = this.samples.length;
    return this.map((s, i) => {
      const edge = Math.min(1, i / (begin * RATE), (n - 1 - i) / (end * RATE));
      return edge < 1 ? s * Math.sin((edge * Math.PI) / 2) ** 2 : s;
    });
  }

  low(frequency, resonance = 0.7) {
    return this.#filter(frequency, resonance, 'low');
  }
  high(frequency, resonance = 0.7) {
    return this.#filter(frequency, resonance, 'high');
  }
  /// Unit gain at the middle.
  band(frequency, resonance = 1) {
    return this.#filter(frequency, resonance, 'band');
  }

  #filter(frequency, resonance, kind) {
    const at = curve(frequency);
    const out = new Float32Array(this.samples.length);
    const k = 1 / resonance;
    let low = 0;
    let band = 0;
    let g = 0;
    let a = 0;
    for (let i = 0; i < out.length; i++) {
      if (i % 16 === 0) {
        g = Math.tan((Math.PI * Math.min(Math.max(at(i / RATE), 10), RATE * 0.45)) / RATE);
        a = 1 / (1 + g * (g + k));
      }
      const v = (this.samples[i] - low - (g + k) * band) * a;
      const b = g * v + band;
      const l = g * b + low;
      band = g * v + b;
      low = g * b + l;
      out[i] = kind === 'low' ? l : kind === 'high' ? v : k * b;
    }
    return this.#with(out);
  }

  /// Rounds off loud parts; the larger `amount`, the rougher it gets.
  drive(amount) {
    const full = Math.tanh(amount);
    return this.map(s => Math.tanh(s * amount) / full);
  }

  /// Lays another sound over this one, starting at second `at`.
  add(other, at = 0, gain = 1) {
    const start = Math.max(0, Math.round(at * RATE));
    const out = new Float32Array(Math.max(this.samples.length, start + other.samples.length));
    out.set(this.samples);
    for (let i = 0; i < other.samples.length; i++) out[start + i] += other.samples[i] * gain;
    return this.#with(out);
  }

  then(other, gap = 0) {
    return this.add(other, this.seconds + gap);
  }

  cut(from, to = this.seconds) {
    return this.#with(this.samples.slice(Math.round(from * RATE), Math.round(to * RATE)));
  }

  /// Makes it exactly this long: cuts it, or adds silence.
  last(seconds) {
    return Sound.silence(seconds).add(this.cut(0, seconds)).#like(this);
  }

  /// Plays faster and higher (above 1), or slower and lower. The ratio may change on the way.
  pitch(ratio) {
    const at = curve(ratio);
    const out = [];
    const s = this.samples;
    for (let x = 0; x < s.length - 1; x += at(out.length / RATE)) {
      const i = Math.floor(x);
      const f = x - i;
      const a = s[i - 1] ?? 0;
      const b = s[i];
      const c = s[i + 1];
      const d = s[i + 2] ?? 0;
      out.push(b + 0.5 * f * (c - a + f * (2 * a - 5 * b + 4 * c - d + f * (3 * (b - c) + d - a))));
    }
    return this.#with(Float32Array.from(out));
  }

  /// A small room: parallel combs whose repeats get duller and duller, then two allpasses that blur them.
  room(amount = 0.15, size = 0.5) {
    const tail = 0.25 + size;
    const wet = new Float32Array(this.samples.length + Math.round(tail * RATE));
    for (const length of [1116, 1277, 1422, 1617]) {
      const line = new Float32Array(Math.round(length * (0.6 + 0.6 * size)));
      const feedback = 10 ** ((-3 * line.length) / RATE / tail);
      let dull = 0;
      for (let i = 0, at = 0; i < wet.length; i++, at = (at + 1) % line.length) {
        dull += 0.6 * (line[at] - dull);
        wet[i] += line[at];
        line[at] = (this.samples[i] ?? 0) + dull * feedback;
      }
    }
    for (const length of [556, 225]) {
      const line = new Float32Array(length);
      for (let i = 0, at = 0; i < wet.length; i++, at = (at + 1) % length) {
        const delayed = line[at];
        line[at] = wet[i] + delayed * 0.5;
        wet[i] = delayed - wet[i];
      }
    }
    return this.add(this.#with(wet).high(150).fade(0, 0.1), 0, amount);
  }

  /// Makes the end run into the start: the last `blend` seconds are laid over the first.
  loop(blend = Math.min(0.25, this.seconds / 4)) {
    const n = Math.round(blend * RATE);
    const out = this.samples.slice(0, this.samples.length - n);
    for (let i = 0; i < n; i++) {
      const part = (i / n) * (Math.PI / 2);
      out[i] = out[i] * Math.sin(part) + this.samples[out.length + i] * Math.cos(part);
    }
    const sound = this.#with(out);
    sound.loops = true;
    return sound;
  }

  /// A loop of exactly this length; anything longer rings on over its start.
  wrap(seconds) {
    const out = new Float32Array(Math.round(seconds * RATE));
    for (let i = 0; i < this.samples.length; i++) out[i % out.length] += this.samples[i];
    const sound = this.#with(out);
    sound.loops = true;
    return sound;
  }

  /// Louder or softer than usual for its kind, in decibels.
  louder(decibels) {
    const sound = this.#with(this.samples);
    sound.level += decibels;
    return sound;
  }
  softer(decibels) {
    return this.louder(-decibels);
  }

  get peak() {
    let most = 0;
    for (const s of this.samples) most = Math.max(most, Math.abs(s));
    return most;
  }

  /// Raises the peak to 1, so that parts can be mixed by gain alone.
  full() {
    const peak = this.peak || 1;
    return this.map(s => s / peak);
  }

  #like(other) {
    this.level = other.level;
    this.loops = other.loops;
    return this;
  }
}

const shapes = {
  sine: phase => Math.sin(2 * Math.PI * phase),
  triangle: phase => 1 - 4 * Math.abs(phase - 0.5),
  // The jump is rounded over one sample on either side, or high notes would whistle.
  saw(phase, step) {
    const saw = 2 * phase - 1;
    if (phase < step) return saw + (phase / step - 1) ** 2;
    if (phase > 1 - step) return saw - ((phase - 1) / step + 1) ** 2;
    return saw;
  },
  pulse(phase, step) {
    return (shapes.saw(phase, step) - shapes.saw((phase + 0.3) % 1, step)) * 0.7;
  },
};

export function tone(seconds, frequency, shape = 'sine') {
  const at = curve(frequency);
  const wave = shapes[shape];
  const out = new Float32Array(Math.round(seconds * RATE));
  for (let i = 0, phase = 0; i < out.length; i++) {
    const step = at(i / RATE) / RATE;
    out[i] = wave(phase, step);
    phase = (phase + step) % 1;
  }
  return new Sound(out);
}

export function noise(seconds) {
  return new Sound(new Float32Array(Math.round(seconds * RATE)).map(() => random(-1, 1)));
}

/// Many small sounds at random moments: `rate` per second (it may change), each made by `grain(second)`.
export function scatter(seconds, rate, grain) {
  const at = curve(rate);
  const out = Sound.silence(seconds + 1);
  let end = 0;
  for (let t = random(0, 0.5 / Math.max(at(0), 1)); t < seconds; t += -Math.log(1 - random()) / Math.max(at(t), 0.5)) {
    const { samples } = grain(t);
    const start = Math.round(t * RATE);
    for (let i = 0; i < samples.length && start + i < out.samples.length; i++) out.samples[start + i] += samples[i];
    end = Math.max(end, t + samples.length / RATE);
  }
  return out.cut(0, Math.min(end, seconds + 1));
}

/// Sounds on top of each other: [second, sound, gain], …
export function mix(...parts) {
  const starts = parts.map(([at]) => Math.max(0, Math.round(at * RATE)));
  const ends = parts.map(([, { samples }], n) => starts[n] + samples.length);
  const out = new Float32Array(Math.max(Math.round(0.001 * RATE), ...ends));
  parts.forEach(([, { samples }, gain = 1], n) => {
    for (let i = 0; i < samples.length; i++) out[starts[n] + i] += samples[i] * gain;
  });
  return new Sound(out);
}

/// A sound repeated in a rhythm: `make(i)` gives each one.
export function repeat(times, every, make) {
  return mix(...Array.from({ length: times }, (_, i) => [i * every, make(i)]));
}
