// Drawing: SVG text in, SVG text out. x to the right, y down, lengths in room units, angles clockwise in degrees.
import { createHash } from 'node:crypto';

const attributes = more =>
  Object.entries(more)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');
const tidy = number => Math.round(number * 100) / 100;

/// A fill is a colour, or the result of gradient() or glow(); `more` holds other SVG attributes.
function filled(tag, own, fill, more) {
  const { defs = '', ref = fill } = fill?.ref ? fill : {};
  return `${defs}<${tag}${attributes({ ...own, fill: ref ?? 'none', ...more })}/>`;
}

/// A complete SVG document. The attributes are its size and the part of the plane that it shows.
export const svg_document = (art, given) =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"${attributes(given)}>${art}</svg>`;

/// Short lists such as points and key frames, written side by side: rows([12, 30], [40, 32]).
export const rows = (...list) => list;

export const circle = (x, y, r, fill, more = {}) => filled('circle', { cx: x, cy: y, r }, fill, more);
export const oval = (x, y, rx, ry, fill, more = {}) => filled('ellipse', { cx: x, cy: y, rx, ry }, fill, more);
/// x, y is the top left corner; `round` is the radius of all corners.
export const box = (x, y, width, height, fill, { round = 0, ...more } = {}) =>
  filled('rect', { x, y, width, height, rx: Math.min(round, width / 2, height / 2) }, fill, more);
export const shape = (path, fill, more = {}) => filled('path', { d: path }, fill, more);
/// A filled shape, its corners rounded by a rim in its own colour.
export const soft = (path, fill, rim = 8, more = {}) =>
  shape(path, fill, {
    stroke: fill,
    'stroke-width': rim,
    'stroke-linejoin': 'round',
    'stroke-linecap': 'round',
    ...more,
  });
export const line = (path, color, width = 4, more = {}) =>
  shape(path, null, {
    stroke: color,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...more,
  });
/// x, y is the middle of the text.
export const text = (words, x, y, size, fill, more = {}) =>
  `<text${attributes({
    x,
    y: tidy(y + size * 0.36),
    'font-size': size,
    fill,
    'text-anchor': 'middle',
    'font-weight': 'bold',
    'font-family': 'Noto Sans',
    ...more,
  })}>${String(words).replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</text>`;

const paint = body => {
  const id = mark(body);
  return { defs: `<defs>${body.replace('>', ` id="${id}">`)}</defs>`, ref: `url(#${id})` };
};
const stops = colors =>
  colors.map((color, n) => `<stop offset="${tidy(n / (colors.length - 1))}" stop-color="${color}"/>`).join('');
/// A fill that blends through the colours from top to bottom; with `turn` 90, from right to left.
export function gradient(colors, turn = 0) {
  const turned = `gradientTransform="rotate(${turn} .5 .5)"`;
  return paint(`<linearGradient x1="0" y1="0" x2="0" y2="1" ${turned}>${stops(colors)}</linearGradient>`);
}
/// A fill from the middle outwards.
export const glow = colors => paint(`<radialGradient>${stops(colors)}</radialGradient>`);

export const group = (...art) => `<g>${art.flat(9).join('')}</g>`;

/// Places art that is drawn around 0, 0: it is scaled, mirrored, turned, then moved.
export function place(art, { at = [0, 0], turn = 0, scale = 1, mirror = false, opacity = 1 } = {}) {
  const [sx, sy] = Array.isArray(scale) ? scale : [scale, scale];
  const steps = [
    (at[0] || at[1]) && `translate(${tidy(at[0])} ${tidy(at[1])})`,
    turn && `rotate(${turn})`,
    (mirror || sx !== 1 || sy !== 1) && `scale(${+((mirror ? -1 : 1) * sx).toFixed(4)} ${+sy.toFixed(4)})`,
  ]
    .filter(Boolean)
    .join(' ');
  const manner = { ...(steps && { transform: steps }), ...(opacity < 1 && { opacity }) };
  return `<g${attributes(manner)}>${[art].flat(9).join('')}</g>`;
}

/// Shows only what lies inside a path.
export function clip(path, ...art) {
  const id = mark(path);
  return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${art.flat(9).join('')}</g>`;
}

/// Thin edges as a hand with a pen draws them: thicker towards the lower right, away from the light.
const penned = art =>
  art.replaceAll(
    /<[^>]* fill="(#\w+)" stroke="(?!\1")(#\w+)" stroke-width="([\d.]+)"[^>]*\/>/g,
    (drawn, fill, edge, width) => {
      if (width > 4 || / (transform|opacity)=/.test(drawn)) return drawn;
      const moved = ` transform="translate(${tidy(width * 0.3)} ${tidy(width * 0.4)})"/>`;
      return drawn.replace(`fill="${fill}"`, `fill="${edge}"`).replace('/>', moved) + drawn;
    },
  );

/// The shade under what stands on the ground: dense below its middle, lost in the grass at its edge. It only darkens, so
/// it suits floorboards and sand as well.
export const grounded = art =>
  art.replaceAll(
    /<ellipse([^>]*) rx="([\d.]+)" ry="([\d.]+)" fill="(?:#2d5a1e|#22420f)" opacity="([\d.]+)"/g,
    (_, place, rx, ry, opacity) => {
      const { defs, ref } = paint(
        '<radialGradient><stop offset=".3" stop-color="#000"/>' +
          '<stop offset="1" stop-color="#000" stop-opacity="0"/></radialGradient>',
      );
      const size = `rx="${tidy(rx * 1.12)}" ry="${tidy(ry * 1.2)}"`;
      return `${defs}<ellipse${place} ${size} fill="${ref}" opacity="${tidy(opacity * 1.1)}"`;
    },
  );
/// All that makes a drawing look drawn by hand before it goes to the press.
export const by_hand = art => penned(grounded(art));

// --- effects -------------------------------------------------------------------------------------------------------
function filtered(steps, art) {
  const id = mark(steps);
  const reach = 'x="-40%" y="-40%" width="180%" height="180%"';
  return (
    `<filter id="${id}" ${reach} color-interpolation-filters="sRGB">${steps}</filter>` +
    `<g filter="url(#${id})">${[art].flat(9).join('')}</g>`
  );
}
/// A soft shadow behind the art; `at` is how far it is moved.
export const shadow = (art, { at = [0, 5], blur = 4, color = '#1d3a10', opacity = 0.3 } = {}) =>
  filtered(
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${blur}"/><feOffset dx="${at[0]}" dy="${at[1]}" result="s"/>` +
      `<feFlood flood-color="${color}" flood-opacity="${opacity}"/><feComposite in2="s" operator="in"/>` +
      '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge>',
    art,
  );
/// A rim around the art, like a sticker's.
export const outline = (art, width = 5, color = '#fff') =>
  filtered(
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${tidy(width / 1.6)}"/>` +
      '<feComponentTransfer result="s">' +
      `<feFuncA type="linear" slope="${tidy(width * 9)}" intercept="${tidy(width * -0.5)}"/></feComponentTransfer>` +
      `<feFlood flood-color="${color}"/><feComposite in2="s" operator="in"/>` +
      '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge>',
    art,
  );
/// Inks art that was drawn without edges: light from the upper left, and a rim in a darker tone of each thing's own
/// colours, as edge() gives a shape. The rim lies inside, so the art keeps its size. `light` softens loud colours.
/// `size` makes it round, as far as that is possible without knowing its parts. Icons are inked already.
export const inked = (art, width = 2.5, light = 0, size = 0) =>
  filtered(
    `<feFlood flood-color="#fff" flood-opacity="${light}"/>` +
      '<feComposite in2="SourceGraphic" operator="atop" result="art"/>' +
      `<feOffset in="SourceAlpha" dx="${tidy(width * -1.5)}" dy="${tidy(width * -2)}" result="lit"/>` +
      '<feFlood flood-color="#5a2a1c" flood-opacity=".12"/><feComposite in2="lit" operator="out"/>' +
      '<feComposite in2="art" operator="atop" result="shaded"/>' +
      (size ? rounded(size) : '') +
      `<feGaussianBlur in="SourceAlpha" stdDeviation="${tidy(width / 1.4)}"/>` +
      '<feComponentTransfer result="inside"><feFuncA type="linear" slope="10" intercept="-8.6"/></feComponentTransfer>' +
      '<feColorMatrix in="shaded" values=".76 0 0 0 .026 0 .76 0 0 .019 0 0 .76 0 .008 0 0 0 1 0"/>' +
      '<feComposite in2="inside" operator="out" result="rim"/>' +
      '<feMerge><feMergeNode in="shaded"/><feMergeNode in="rim"/></feMerge>',
    art,
  );
/// A soft shade on the side away from the light.
const rounded = size =>
  `<feGaussianBlur in="SourceAlpha" stdDeviation="${tidy(size * 0.07)}"/>` +
  `<feOffset dx="${tidy(size * -0.06)}" dy="${tidy(size * -0.1)}" result="high"/>` +
  '<feFlood flood-color="#6b2440" flood-opacity=".25"/><feComposite in2="high" operator="out"/>' +
  '<feComposite in2="shaded" operator="atop" result="shaded"/>';
/// Gives what stands in a scene the light that the press gives to figures: warm at the upper left, and one soft edge into
/// the shade. `size` is how far it reaches from the rim.
export const sunlit = (art, size = 9) => {
  const moved = (name, sign) =>
    `<feOffset in="soft" dx="${tidy(sign * size * 0.5)}" dy="${tidy(sign * size * 0.87)}" result="${name}"/>`;
  const tinted = (from, to, [r, g, b], most, below) =>
    `<feComposite in="${from}" in2="${to}" operator="arithmetic" k2="1" k3="-1"/>` +
    '<feComposite in2="solid" operator="in"/>' +
    `<feColorMatrix values="0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} 0 0 0 1 0"/>` +
    `<feComponentTransfer><feFuncA type="table" tableValues="0 0 ${tidy(most * 0.4)} ${most} ${most} ${most}"/></feComponentTransfer>` +
    `<feComposite in2="${below}" operator="atop" result="lit"/>`;
  return filtered(
    '<feComponentTransfer in="SourceAlpha" result="solid"><feFuncA type="linear" slope="4" intercept="-2.4"/>' +
      '</feComponentTransfer>' +
      `<feGaussianBlur stdDeviation="${tidy(size * 0.8)}" result="soft"/>` +
      moved('low', 1) +
      moved('high', -1) +
      tinted('low', 'high', [0.34, 0.13, 0.18], 0.3, 'SourceGraphic') +
      tinted('high', 'low', [1, 0.95, 0.74], 0.36, 'lit'),
    art,
  );
};
export const blur = (art, width = 4) => filtered(`<feGaussianBlur stdDeviation="${width}"/>`, art);
/// For things that lie on the ground, with their shadow close beside them.
export const lying = art => shadow(art, { at: [2, 5], blur: 1, color: '#000', opacity: 0.18 });
/// The flat, soft shadow of something that stands on the ground.
export const ground = (x, y, width, height = width * 0.16) =>
  oval(x, y, width / 2, height / 2, '#22420f', { opacity: 0.2 });

/// The light leaves this as it is: thoughts, glows, water, and what lies flat.
export const unlit = (...art) => `<g class="unlit">${art.flat(9).join('')}</g>`;

// --- colours -------------------------------------------------------------------------------------------------------
const parse = color => {
  const hex = color.length < 6 ? [...color.slice(1)].map(digit => digit + digit).join('') : color.slice(1);
  return [0, 2, 4].map(n => parseInt(hex.slice(n, n + 2), 16));
};
const print = rgb =>
  '#' +
  rgb
    .map(value =>
      Math.round(Math.min(255, Math.max(0, value)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('');
/// A blend of two colours: 0 gives the first, 1 the second.
export const mix = (one, other, part) => print(parse(one).map((value, n) => value + (parse(other)[n] - value) * part));
export const lighter = (color, part = 0.25) => mix(color, '#ffffff', part);
export const darker = (color, part = 0.2) => mix(color, '#1c1408', part);
/// A rounded edge in a darker tone of the same colour: shape(path, color, edge(color)).
export const edge = (color, width = 2.5, part = 0.24) => ({
  stroke: darker(color, part),
  'stroke-width': width,
  'stroke-linejoin': 'round',
});

/// Art as it looks in coloured light, which can only make it darker: '#ffffff' changes nothing.
export const shone_on = (art, light) =>
  [art]
    .flat(9)
    .join('')
    .replace(/#[0-9a-f]{6}/gi, color => print(parse(color).map((value, n) => (value * parse(light)[n]) / 255)));

const grey_of = ([r, g, b]) => r * 0.3 + g * 0.59 + b * 0.11;
function turn_hue(rgb, degrees) {
  const a = (degrees * Math.PI) / 180;
  const cos = Math.cos(a);
  const sin = Math.sin(a) / Math.sqrt(3);
  const third = (1 - cos) / 3;
  return rgb.map(
    (value, n) => value * (cos + third) + rgb[(n + 1) % 3] * (third - sin) + rgb[(n + 2) % 3] * (third + sin),
  );
}
/// Changes the colours of some art: { '#03a9f4': '#f44336' } replaces single ones, `hue` turns them all by degrees,
/// `tint` gives them the hue of one colour but keeps light and dark, and `grey` and `light` go from 0 to 1.
export function recolor(art, { hue = 0, tint, grey = 0, light = 0, ...single }) {
  return art.replaceAll(/#[0-9a-f]{6}\b|#[0-9a-f]{3}\b/gi, (color, at) => {
    if (art.slice(at - 4, at) === 'url(' || art.slice(at - 6, at) === 'href="') return color;
    if (single[color]) return single[color];
    let rgb = turn_hue(parse(color), hue);
    if (tint) {
      const level = grey_of(rgb) / 255;
      const [dark, bright] = [parse(darker(tint, 0.55)), parse(lighter(tint, 0.75))];
      const own = parse(tint);
      rgb = own.map((value, n) =>
        level < 0.5 ? dark[n] + (value - dark[n]) * level * 2 : value + (bright[n] - value) * (level * 2 - 1),
      );
    }
    return print(rgb.map(value => value + (grey_of(rgb) - value) * grey).map(value => value + (255 - value) * light));
  });
}

// --- names ---------------------------------------------------------------------------------------------------------
/// A short name computed from the contents, so that the same recipe always gives the same bytes.
export const mark = (...content) => 'i' + createHash('sha256').update(content.join('\0')).digest('hex').slice(0, 10);

/// Random numbers from 0 to 1 that are the same in every build.
export function random(seed) {
  let state = parseInt(mark(seed).slice(1, 9), 16);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}
