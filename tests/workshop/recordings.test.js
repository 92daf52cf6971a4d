// Recorded lines: children hear them as they are, but never an old one, and a bad file harms nobody.
// Run: node --test tests/workshop
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import {
  chmodSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { plan } from '../../workshop/makers/voices.js';

const root = mkdtempSync(join(tmpdir(), 'recordings-')) + '/';
after(() => rmSync(root, { recursive: true }));
const recordings = `${root}workshop/recordings/es/`;
mkdirSync(recordings, { recursive: true });
symlinkSync(new URL('../../workshop/voices', import.meta.url).pathname, `${root}workshop/voices`);
const sing = (file, tone = 300) =>
  execFileSync('sox', ['-n', '-r', '44100', file, 'synth', '0.5', 'sine', tone, 'gain', '-30']);

/// Builds a game that says this, and returns what is heard and what the build tells.
async function build(text) {
  const table = `${root}voices.json`;
  writeFileSync(table, JSON.stringify({ gc_hello: { es: text } }));
  const notes = [];
  const jobs = await plan({
    root,
    notes,
    find: () => [table],
    assets: [{ kind: 'voice', name: 'gc_hello' }],
    out: name => root + name,
  });
  const [file] = await jobs
    .find(({ name }) => name === 'langs/es/gc_hello.ogg')
    .plan()
    .make();
  return { heard: readFileSync(file), notes };
}

test('a new recording is heard until its text changes', async () => {
  sing(`${recordings}gc_hello.wav`, 200);
  const first = await build('¡Hola!');
  sing(`${recordings}gc_hello.wav`);
  utimesSync(`${recordings}gc_hello.wav`, 0, 0); // recorded long ago, copied here just now
  const { heard, notes } = await build('¡Hola!');
  assert.deepEqual(notes, []);
  assert.notDeepEqual(heard, first.heard);
  assert.deepEqual(heard, readFileSync(`${recordings}gc_hello.ogg`));

  chmodSync(`${recordings}gc_hello.wav`, 0o600);
  const changed = await build('¡Buenos días!');
  assert.notDeepEqual(changed.heard, heard);
  assert.deepEqual(changed.notes, ['lines that wait for their recording, spoken by the understudy: es 1']);
  assert.deepEqual((await build('¡Hola!')).heard, heard);
});

test('a WAV file that was taken in does not come back over a later recording', async () => {
  sing(`${recordings}gc_hello.wav`, 250);
  await build('¡Hola!');
  sing(`${recordings}gc_hello.ogg`);
  const later = await build('¡Adiós!');
  chmodSync(`${recordings}gc_hello.wav`, 0o644);
  assert.deepEqual(await build('¡Adiós!'), later);
});

test('a silent WAV file replaces no recording', async () => {
  const wav = `${recordings}gc_hello.wav`;
  sing(wav);
  const before = await build('¡Hola!');
  for (const silence of ['trim 0 1', 'synth 1 pinknoise gain -50', 'trim 0 1 dcshift 0.01']) {
    execFileSync('sox', ['-n', '-r', '44100', '-b', '16', wav, ...silence.split(' ')]);
    const { heard, notes } = await build('¡Hola!');
    assert.match(notes.join(), /es\/gc_hello\.wav: .*silence$/, silence);
    assert.deepEqual(heard, before.heard, silence);
  }
});

test('an Ogg file that is damaged inside is named, and the understudy speaks', async () => {
  const ogg = `${recordings}gc_hello.ogg`;
  rmSync(`${recordings}gc_hello.wav`, { force: true });
  execFileSync('sox', ['-R', '-n', '-r', '44100', ogg, 'synth', '2', 'pinknoise']);
  const { heard: whole } = await build('¡Hola!');
  const page = whole.indexOf('OggS', 5000);
  const zeroed = at => Buffer.from(whole).fill(0, at, at + 10);
  const page_lost = Buffer.concat([whole.subarray(0, page), whole.subarray(whole.indexOf('OggS', page + 1))]);
  for (const damaged of [zeroed(3000), zeroed(page), zeroed(whole.length - 100), page_lost]) {
    writeFileSync(ogg, damaged);
    for (const time of ['first', 'second']) {
      const { heard, notes } = await build('¡Hola!');
      assert.match(notes.join(), /es\/gc_hello\.ogg: the file is damaged,lines that wait/, `the ${time} time`);
      assert.notDeepEqual(heard, damaged);
    }
  }
});

test('an Ogg file without a title keeps its sound and gets one', async () => {
  rmSync(`${recordings}gc_hello.wav`, { force: true });
  sing(`${recordings}gc_hello.ogg`);
  const sound = () => execFileSync('sox', [`${recordings}gc_hello.ogg`, '-t', 'raw', '-']);
  const before = sound();
  assert.deepEqual((await build('¡Hola!')).notes, []);
  assert.deepEqual(sound(), before);
  assert.match((await build('¡Adiós!')).notes[0], /^lines that wait/);
});

test('files that cannot be used are named, and the build goes on', async () => {
  const cut_off = file => writeFileSync(file, readFileSync(file).subarray(0, -100));
  cut_off(`${recordings}gc_hello.ogg`);
  sing(`${recordings}gc_hello.wav`);
  cut_off(`${recordings}gc_hello.wav`);
  writeFileSync(`${recordings}gc_helo.wav`, '');
  const { heard, notes } = await build('¡Hola!');
  notes.sort();
  assert.ok(heard.length > 1000);
  const faults = [
    /es\/gc_hello\.ogg: the file is cut off/,
    /es\/gc_hello\.wav: the file is cut off/,
    /es\/gc_helo\.wav: .*voices\.json/,
    /^lines that wait/,
  ];
  assert.equal(notes.length, faults.length);
  faults.forEach((fault, n) => assert.match(notes[n], fault));
  writeFileSync(`${recordings}gc_hello.wav`, 'no sound');
  assert.ok((await build('¡Hola!')).notes.some(note => /es\/gc_hello\.wav: .*sound/.test(note)));
});
