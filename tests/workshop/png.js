// Reads the pictures that the press writes.
import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';

/// Width, height, text chunks and pixels; reads what the press writes, 8 bit RGBA.
export function read_png(file) {
  const bytes = readFileSync(file);
  const data = [];
  const texts = {};
  for (let at = 8; at < bytes.length;) {
    const size = bytes.readUInt32BE(at);
    const kind = bytes.toString('latin1', at + 4, at + 8);
    const body = bytes.subarray(at + 8, at + 8 + size);
    if (kind === 'IDAT') data.push(body);
    if (kind === 'tEXt') {
      const [key, text] = body.toString('latin1').split('\0');
      texts[key] = text;
    }
    at += size + 12;
  }
  const width = bytes.readUInt32BE(16);
  const height = bytes.readUInt32BE(20);
  const raw = inflateSync(Buffer.concat(data));
  const row = width * 4;
  const pixels = Buffer.alloc(row * height);
  for (let y = 0; y < height; y++)
    for (let n = 0; n < row; n++) {
      const left = n < 4 ? 0 : pixels[y * row + n - 4];
      const up = y ? pixels[(y - 1) * row + n] : 0;
      const corner = y && n >= 4 ? pixels[(y - 1) * row + n - 4] : 0;
      const guess = left + up - corner;
      const [a, b, c] = [left, up, corner].map(value => Math.abs(guess - value));
      const filters = [0, left, up, (left + up) >> 1, a <= b && a <= c ? left : b <= c ? up : corner];
      pixels[y * row + n] = raw[y * (row + 1) + 1 + n] + filters[raw[y * (row + 1)]];
    }
  return { width, height, texts, pixel: (x, y) => [...pixels.subarray(y * row + x * 4, y * row + x * 4 + 4)] };
}
