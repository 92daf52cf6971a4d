// Sounds and music: even loudness, seamless loops, the notation of scores. Run: node --test tests/workshop
import assert from 'node:assert/strict';
import { mkdtempSync, readFileSync, readdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { films } from '../../src/framework/movie/films.js';
import { film_score } from '../../src/framework/movie/themes.js';
import { notes_of } from '../../workshop/music/score.js';
import { call, munch, seed, splash, tune, water } from '../../workshop/sounds/index.js';
import { encode, loudness, master } from '../../workshop/sounds/master.js';

test('all effects are equally loud, never clip and end in silence', () => {
  for (const make of [() => call('cow'), () => munch(), () => splash(2), () => tune('c5 [e5 g5]')]) {
    const [sound] = master([make()], 'effect');
    assert.ok(Math.abs(loudness([sound]) + 24) < 0.7, `${make}: ${loudness([sound])}`);
    assert.ok(sound.peak <= 0.7);
    assert.ok(Math.abs(sound.samples.at(-1)) < 1e-3);
  }
});

test('a loop goes on where it began', () => {
  const { samples } = water(1).loop();
  const steps = samples.slice(1).map((s, n) => Math.abs(s - samples[n]));
  assert.ok(Math.abs(samples[0] - samples.at(-1)) <= Math.max(...steps));
});

test('a recipe gives the same file every time', () => {
  const folder = mkdtempSync(join(tmpdir(), 'sounds-'));
  const files = ['one.ogg', 'two.ogg'].map(name => join(folder, name));
  for (const file of files) {
    seed('a name');
    encode(master([tune('c5 e5', 'kalimba').add(splash())], 'effect'), 'effect', file);
  }
  assert.deepEqual(readFileSync(files[0]), readFileSync(files[1]));
});

const played = score => notes_of(score).notes.map(({ at, length, pitches }) => [at, length, ...pitches]);

test('a score is read as it is written', () => {
  const solo = A => played({ chords: { A: 'C' }, players: { flute: { A } } });
  assert.deepEqual(solo('c4 - [d4 e4] .'), [
    [0, 2, 60],
    [2, 0.5, 62],
    [2.5, 0.5, 64],
  ]);
  assert.deepEqual(solo('c4+bb4'), [[0, 4, 60, 70]]);
  assert.deepEqual(played({ chords: { A: 'C Am/C | G7' }, players: { harp: { pattern: '0 x', from: 'c4' } } }), [
    [0, 2, 60],
    [2, 2, 60, 64, 69],
    [4, 2, 67],
    [6, 2, 62, 65, 67, 71],
  ]);
  const parts = { form: 'A A2', chords: { A: 'C' }, players: { flute: { A: 'c5', A2: '' }, harp: { A: 'c4' } } };
  assert.deepEqual(played(parts), [
    [0, 4, 72],
    [0, 4, 60],
    [4, 4, 60],
  ]);
  assert.throws(() => solo('h4'), /expected a note like/);
  assert.throws(() => solo('c4 | d4'), /expected 1 bars of flute in part A, got 2/);
});

const source = new URL('../../src', import.meta.url).pathname;

/// The scores of all music.js files and of the films: [[name, score], …].
async function all_scores() {
  const files = readdirSync(source, { recursive: true }).filter(file => file.endsWith('music.js'));
  const songs = await Promise.all(files.map(async file => Object.entries((await import(join(source, file))).default)));
  const written = songs.flat().filter(([, { score }]) => score);
  return [
    ...written.map(([name, { score }]) => [name, score]),
    ...films.map(({ animal, tune }) => [`film of the ${animal}`, film_score(tune)]),
  ];
}

test('no melody rests on a note that grates against its chord', async () => {
  for (const [name, score] of await all_scores()) {
    const rests = notes_of(score).notes.filter(
      ({ player, at, length }) => score.players[player].plays !== 'drums' && length >= 1 && at % 1 === 0,
    );
    for (const { player, at, pitches, chord } of rests) {
      const tones = chord.tones.map(tone => (chord.root + tone) % 12);
      for (const pitch of pitches) {
        const tone = (pitch - (score.key ?? 0)) % 12;
        const grates = !tones.includes(tone) && tones.includes((tone + 11) % 12);
        assert.ok(!grates, `${name}: ${player} at beat ${at}`);
      }
    }
  }
});
