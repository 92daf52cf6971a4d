// The understudy: how texts are given to the speech engine, and what it must not do with them.
// Run: node --test tests/workshop
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { loudness } from '../../workshop/sounds/master.js';
import { Sound } from '../../workshop/sounds/sound.js';
import { speak } from '../../workshop/voices/speak.js';
import { languages, spoken } from '../../workshop/voices/speakers.js';

const folder = mkdtempSync(join(tmpdir(), 'voices-'));
after(() => rmSync(folder, { recursive: true }));

async function heard(code, text) {
  const file = join(folder, `${code}.ogg`);
  await speak(code, text, file);
  const bytes = execFileSync('sox', [file, '-t', 'f32', '-r', '44100', '-'], { maxBuffer: 1 << 28 });
  return { voice: new Sound(new Float32Array(Uint8Array.from(bytes).buffer)) };
}

const sounds = (code, text) => spoken(code, text).replace(/\[\[|\]\]|\|/g, '');

test('texts are read as they are spoken', () => {
  const cases = [
    [
      'ar',
      'الْبَقَرَةُ جَائِعَة. هَيَّا نَحْلِبُ الْبَقَرَةَ فِي الْحَظِيرَةِ!',
      "?albaq'a.Ratu dZ'a:?iAa. h'ajja: n'aHlibu lbaq'a.Rata f'i lHaZ'i.:Ra!",
    ],
    ['ar', 'الشَّمْسُ جَمِيلَةٌ جِدًّا', "?aSS'amsu dZam'i:latun dZ'iddan"],
    ['ar', 'الْمَاءَ وَالْعُشْبَ وَالرِّيش', "?alm'a:?a walA'uSba waRR'i:S"],
    ['uk', "Поли́й ква́сок! В'яжі́мо", "pol'yj kv'asok! vjAZ'imo"],
    ['th', 'หมูหิวมากๆ', "m'u:1 h'iu1 m'a:5k m'a:5k"],
    ['zh', '小猪长大了', '小猪 zhang3 da4 了'],
    ['zh', '点一点它', '点 yi5 点它'],
    ['zh', '一个一个，第一只', ' yi2 个 yi2 个，第一 zhi1 '],
    ['zh', '一只，一条', ' yi4  zhi1 ， yi4 条'],
    ['zh', '不会，不一样，不久', ' bu2 会，不 yi2 样，不久'],
    ['hi', 'चलो, बनाएँ', 'चलो, बनाएं'],
    ['ru', 'Иди к маме', 'Иди  k  маме'],
    ['de', 'Die Kuh', 'Die Kuh'],
  ];
  for (const [code, text, said] of cases) assert.equal(sounds(code, text), said);
});

test('an author is told what cannot be read', async () => {
  assert.throws(() => spoken('uk', 'корова'), /accent .* "корова"/);
  assert.throws(() => spoken('th', 'หมูกขค'), /say\.th\.txt, found "กขค"/);
  assert.throws(() => spoken('ar', 'بقرة'), /mark on every letter/);
  await assert.rejects(heard('es', 'una vaca bcdf'), /"bcdf" is spelled out/);
  await assert.rejects(heard('ru', 'корова cow'), /is spoken in "en"/);
});

/// A line that every language has.
const { daily_reward_archive_cow: cow } = JSON.parse(
  readFileSync(new URL('../../src/minigames/location1/cow/voices.json', import.meta.url)),
);

test('every voice is equally loud, does not clip and has no long silence at its ends', async () => {
  for (const code of languages) {
    const { voice } = await heard(code, cow[code]);
    assert.ok(Math.abs(loudness([voice], 0.4) + 16) < 1, `${code}: ${loudness([voice], 0.4)}`);
    assert.ok(voice.peak < 0.95);
    assert.ok(
      voice.samples.findIndex(s => Math.abs(s) > 0.02) < 0.1 * 44100 && voice.seconds < 2.5,
      `${code}: ${voice.seconds}`,
    );
  }
});
