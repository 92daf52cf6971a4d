// Shapes in few words, for everything that is drawn by hand.
const more = extra => extra ? ' ' + extra : '';
export const oval = (x, y, rx, ry, fill, turn = 0, extra) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${turn ? ` transform="rotate(${turn} ${x} ${y})"` : ''}${more(extra)}/>`;
export const shape = (d, fill, extra) => `<path d="${d}" fill="${fill}"${more(extra)}/>`;
export const line = (d, color, width, extra) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more(extra)}/>`;
export const box = (x, y, width, height, fill, round = 0, extra) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"${more(extra)}/>`;
export const group = (inside, { at = [0, 0], scale = 1, turn = 0, mirror = false, extra } = {}) =>
  `<g transform="translate(${at})${turn ? ` rotate(${turn})` : ''}${scale !== 1 || mirror ? ` scale(${mirror ? -scale : scale} ${scale})` : ''}"${more(extra)}>${inside}</g>`;
/// Shows `inside` only where the outline is.
export const within = (outline, inside, name) =>
  `<clipPath id="${name}"><path d="${outline}"/></clipPath><g clip-path="url(#${name})">${inside}</g>`;

/// A colour lighter (share above 0, towards white) or darker (below 0).
export function shade(color, share) {
  const to = share > 0 ? 255 : 0, part = Math.abs(share);
  return '#' + [1, 3, 5].map(n => parseInt(color.slice(n, n + 2), 16))
    .map(value => Math.round(value + (to - value) * part).toString(16).padStart(2, '0')).join('');
}
