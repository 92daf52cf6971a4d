// The recorded lines, ../recordings/LANGUAGE/LINE.ogg. Each has the text that it speaks as its title, so that nobody
// hears an old recording of a line that has changed.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, readdirSync, statSync } from 'node:fs';
import { basename, join, relative } from 'node:path';
import { root } from '../lib/press.js';
import { digest } from '../lib/sources.js';
import { record, samples_of } from './speak.js';

export const recordings_folder = join(root, 'workshop/recordings');

/// Some old lines are named with a folder; their recordings are not.
export const recording_of = (code, line) => `${code}/${basename(line)}.ogg`;

/// The title of a Vorbis file, if it has one. Throws if the file could not be played to its end.
function title_of(bytes) {
  const parts = [];
  let ends = false;
  for (let at = 0, end; at < bytes.length; at = end) {
    if (bytes.toString('latin1', at, at + 4) !== 'OggS') throw new Error('expected an Ogg file');
    const begin = at + 27 + bytes[at + 26];
    end = bytes.subarray(at + 27, begin).reduce((sum, length) => sum + length, begin);
    if (!(end <= bytes.length)) break;
    ends = (bytes[at + 5] & 4) !== 0;
    parts.push(bytes.subarray(begin, end));
  }
  if (!ends) throw new Error('the file is cut off');
  const sound = Buffer.concat(parts);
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

/// A new recording without a title says what is written now. What comes as WAV is made like all others; an Ogg file
/// keeps its sound. Returns the finished file, or nothing if this has been taken in before.
async function take_in(file, text) {
  if (file.endsWith('.wav')) {
    const finished = file.replace(/wav$/, 'ogg');
    // Since when they lie here: a copied file may keep the time at which it was recorded.
    if (statSync(finished, { throwIfNoEntry: false })?.ctimeMs > statSync(file).ctimeMs) return;
    await record(samples_of(file), finished, text);
    return finished;
  }
  if (title_of(readFileSync(file)) === undefined)
    execFileSync('vorbiscomment', ['--raw', '--append', '--tag', `TITLE=${text}`, file]);
  return file;
}

/// Reads the recordings of these lines, [{ name, texts }]. Returns a map from 'de/gc_hello.ogg' to { file, text, hash },
/// and tells `note` which files cannot be used, and why.
export async function read_recordings(lines, note, home = recordings_folder) {
  const texts = new Map(
    lines.flatMap(({ name, texts }) => Object.entries(texts).map(([code, text]) => [recording_of(code, name), text])),
  );
  const found = new Map();
  for (const entry of existsSync(home) ? readdirSync(home, { withFileTypes: true, recursive: true }) : []) {
    if (entry.isDirectory()) continue;
    const file = join(entry.parentPath ?? entry.path, entry.name);
    const line = relative(home, file).replace(/wav$/, 'ogg');
    try {
      if (!texts.has(line)) throw new Error('expected LANGUAGE/LINE.ogg or .wav, with a line of voices.json');
      const finished = await take_in(file, texts.get(line));
      if (!finished) continue;
      const bytes = readFileSync(finished);
      found.set(line, { file: finished, text: title_of(bytes), hash: digest(bytes) });
    } catch (error) {
      note(`${relative(root, file)}: ${error.message.trim()}`);
    }
  }
  return found;
}
