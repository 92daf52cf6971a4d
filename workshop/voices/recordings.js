// The recorded lines, ../recordings/LANGUAGE/LINE.ogg. Each has the text that it speaks as its title, so that nobody
// hears an old recording of a line that has changed.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { basename, join, relative } from 'node:path';
import { root } from '../lib/press.js';
import { digest } from '../lib/sources.js';
import { write_whole } from '../lib/whole_files.js';
import { record, samples_of } from './speak.js';

export const recordings_folder = join(root, 'workshop/recordings');

/// Some old lines are named with a folder; their recordings are not.
export const recording_of = (code, line) => `${code}/${basename(line)}.ogg`;

/// The pages of an Ogg file. Throws if they don't follow each other to its end.
function pages_of(bytes) {
  const pages = [];
  let ends = false;
  for (let at = 0, end; at < bytes.length; at = end) {
    if (bytes.toString('latin1', at, at + 4) !== 'OggS')
      throw new Error(at ? 'the file is damaged' : 'expected an Ogg file');
    const begin = at + 27 + bytes[at + 26];
    end = bytes.subarray(at + 27, begin).reduce((sum, length) => sum + length, begin);
    if (!(end <= bytes.length)) break;
    ends = (bytes[at + 5] & 4) !== 0;
    pages.push(bytes.subarray(at, end));
  }
  if (!ends) throw new Error('the file is cut off');
  return pages;
}

/// What each byte does to Ogg's check sum.
const sums = Int32Array.from({ length: 256 }, (_, byte) => {
  let sum = byte << 24;
  for (let bit = 0; bit < 8; bit++) sum = (sum << 1) ^ (sum < 0 ? 0x04c11db7 : 0);
  return sum;
});

/// A page tells its number, and a sum over all of itself, with zeros in the place of that sum.
function is_intact(page, number) {
  const bytes = Buffer.from(page).fill(0, 22, 26);
  let sum = 0;
  for (let at = 0; at < bytes.length; at++) sum = (sum << 8) ^ sums[(sum >>> 24) ^ bytes[at]];
  return page.readUInt32LE(18) === number && page.readInt32LE(22) === sum;
}

/// The title of a Vorbis file, if it has one.
function title_of(pages) {
  const sound = Buffer.concat(pages.map(page => page.subarray(27 + page[26])));
  if (sound.toString('latin1', 1, 7) !== 'vorbis') throw new Error('expected Vorbis in the Ogg file');

  let at = 37; // where the remarks begin, each a length and a text: the encoder's name, then "TITLE=…" and others
  const number = () => sound.readUInt32LE((at += 4) - 4);
  const text = () => {
    const length = number();
    return sound.toString('utf8', at, (at += length));
  };
  text();
  const remarks = Array.from({ length: Math.min(number(), 1000) }, text);
  return remarks.find(remark => /^title=/i.test(remark))?.slice(6);
}

/// Returns { file, text, hash }, or throws if the file could not be played to its end. Adding up all files would slow
/// down every build, so those whose hash is in `intact` are spared.
function read_ogg(file, intact) {
  const bytes = readFileSync(file);
  const hash = digest(bytes);
  const pages = pages_of(bytes);
  if (!intact.has(hash) && !pages.every(is_intact)) throw new Error('the file is damaged');
  return { file, text: title_of(pages), hash };
}

/// An Ogg file keeps its sound. If it has no title, it says what is written now.
function take_ogg(file, text, intact) {
  const recording = read_ogg(file, intact);
  if (recording.text !== undefined) return recording;
  execFileSync('vorbiscomment', ['--raw', '--append', '--tag', `TITLE=${text}`, file]);
  return read_ogg(file, intact);
}

/// A new WAV file says what is written now, and is made like all others. Returns nothing if it has been taken in
/// before: then its hash lies beside it, in LINE.wav.taken. A file's times do not tell, since much else changes them.
async function take_wav(file, text, intact) {
  const finished = file.replace(/wav$/, 'ogg');
  const taken = `${file}.taken`;
  const hash = digest(readFileSync(file));
  if (existsSync(finished) && existsSync(taken) && readFileSync(taken, 'utf8') === hash) return;
  await record(samples_of(file), finished, text);
  write_whole(taken, hash);
  return read_ogg(finished, intact);
}

/// Reads the recordings of these lines, [{ name, texts }]. Returns a map from 'de/gc_hello.ogg' to { file, text, hash },
/// and tells `note` which files cannot be used, and why.
export async function read_recordings(lines, note, checkout = root) {
  const home = join(checkout, 'workshop/recordings');
  const list = join(checkout, 'build/intact_recordings.txt');
  const intact = new Set(existsSync(list) ? readFileSync(list, 'utf8').split('\n') : []);
  const texts = new Map(
    lines.flatMap(({ name, texts }) => Object.entries(texts).map(([code, text]) => [recording_of(code, name), text])),
  );
  const found = new Map();
  for (const entry of existsSync(home) ? readdirSync(home, { withFileTypes: true, recursive: true }) : []) {
    if (entry.isDirectory() || entry.name.endsWith('.wav.taken')) continue;
    const file = join(entry.parentPath ?? entry.path, entry.name);
    const line = relative(home, file).replace(/wav$/, 'ogg');
    try {
      if (!texts.has(line)) throw new Error('expected LANGUAGE/LINE.ogg or .wav, with a line of voices.json');
      const take = file.endsWith('.wav') ? take_wav : take_ogg;
      const recording = await take(file, texts.get(line), intact);
      if (recording) found.set(line, recording);
    } catch (error) {
      note(`${relative(root, file)}: ${error.message.trim()}`);
    }
  }
  const hashes = [...found.values()].map(({ hash }) => hash);
  if (hashes.some(hash => !intact.has(hash))) write_whole(list, hashes.join('\n'));
  return found;
}
