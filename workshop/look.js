// Draws a contact sheet of what the recipes make: workshop/look PATTERN [FILE.png]
import { join } from 'node:path';
import { root } from './lib/press.js';
import { box, svg_document, text } from './lib/shapes.js';
import { open_workshop, read_record } from './lib/workshop.js';

const words = process.argv.slice(2);
const finished = words.includes('--finished');
const [pattern, file = join(root, 'build/look.png')] = words.filter(word => word !== '--finished');
if (!pattern || pattern.startsWith('-')) {
  console.error(
    `workshop/look PATTERN [FILE.png] [--finished]
A sheet of all pictures and skeletons whose name holds PATTERN. FILE is build/look.png; --finished leaves out stand-ins`,
  );
  process.exit(2);
}

const { workshop, faults, jobs } = await open_workshop({ ...read_record(), files: {} }, pattern);
faults.forEach(fault => console.error(fault));
const cells = jobs
  .filter(job => job.cells && job.name.includes(pattern) && (!finished || !job.stand_in))
  .flatMap(job => {
    try {
      return job.cells();
    } catch (error) {
      console.error(`${job.where}: ${job.name}: ${error.message}`);
      return [];
    }
  });

const most = 240;
const across = Math.min(14, cells.length, Math.max(4, Math.ceil(Math.sqrt(cells.length))));
const wide = cells.length < 5 ? 480 : 200;
const high = wide * 0.85;
const margin = 6;
const label = 18;
const sheet = cells.slice(0, most).map((cell, n) => {
  const left = (n % across) * wide;
  const top = Math.floor(n / across) * (high + label);
  const drawing = cell.svg.replace(
    /^<svg([^>]*?) width="[^"]*" height="[^"]*"/,
    `<svg$1 x="${left + margin}" y="${top + margin}" width="${wide - 2 * margin}" height="${high - 2 * margin}"`,
  );
  return (
    box(left + 2, top + 2, wide - 4, high - 4, '#a9d88a', { round: 8 }) +
    drawing +
    text(cell.label.slice(-32), left + wide / 2, top + high + 6, 10.5, '#333333')
  );
});
const width = across * wide;
const height = Math.ceil(sheet.length / across) * (high + label);
if (sheet.length) {
  await workshop.press.ask({
    draw: {
      file,
      pixels: [width, Math.round(height)],
      svg: svg_document(box(0, 0, width, height, '#ffffff') + sheet.join(''), { viewBox: `0 0 ${width} ${height}` }),
    },
  });
}
workshop.press.close();
console.log(`${cells.length} cells${cells.length > most ? `, the first ${most}` : ''} in ${file}`);
