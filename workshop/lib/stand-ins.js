// A friendly picture for every asset that has no recipe yet, made from what assets.tsv knows of it.
import { box, text } from './shapes.js';

export function stand_in({ kind, file, size = 100 }, row) {
  const [width, height] = [size].flat().length === 2 ? size : [size, size];
  const art = box(2, 2, width - 4, height - 4, '#ffe9a8', { round: 14, stroke: '#e0b040', 'stroke-width': 3 }) +
    text(file.replace(/^.*\/|\..*$/g, ''), width / 2, height / 2, width / 9, '#7a5b20');
  if (kind !== 'skeleton') return { kind: 'picture', file, size: [width, height], art };
  return { kind, file, figure: { size: [width, height], origin: [width / 2, height / 2], bones: {}, animations: { idle: { frames: 60 } },
    parts: [{ slot: 'card', bone: 'root', svg: art }] } };
}
