// Any figure as a page to colour: white areas with clear outlines, a number for each, eyes and mouths as they are drawn.
//
//   line_art(figure, { cow: 'cow_', sun: 'sun' })          the second: whose slots begin how
//
// All that has one colour on one owner is one region, wherever it is; details too small for a finger take the colour of
// the owner's largest area. Region N lies in the slots slotN_0, slotN_1 and so on, and moves with the figure's bones.
import { rows } from './shapes.js';

export const ink = '#3a3a4a';
const pen = 2.6;
const faces = /eyes|pupils|mouth/;

/// `paint(region)` gives the colour of an area, white if left out; `smallest` is the side of the smallest region.
/// Returns the figure with `regions`: the colour that each had in the drawing.
export function line_art(figure, owners, { paint = () => '#ffffff', smallest = 34 } = {}) {
  const owner_of = slot => Object.keys(owners).find(name => slot.startsWith(owners[name]));
  const pieces = figure.parts.flatMap(part => {
    if (!part.svg) return [];
    if (faces.test(part.slot)) return [{ part, art: part.slot.endsWith('eyes') ? eyes_of(part.svg) : part.svg }];
    return same_colour(shapes_of(part.svg)).map(shapes => ({ part, shapes, color: shapes[0].color }));
  });
  const regions = number_regions(pieces, owner_of, smallest);

  const counts = [];
  const copies = new Map(); // old slot -> the slots that it became
  const resting = new Map();
  for (const { slot, attachment = slot, at_rest = true } of figure.parts)
    if (at_rest && !resting.has(slot)) resting.set(slot, attachment);
  const add = (piece, svg) => {
    const { part, region } = piece;
    const { slot: old, attachment = old } = part;
    const count = (counts[region ?? -1] = (counts[region ?? -1] ?? -1) + 1);
    const slot = region === undefined ? `art_${count}` : `slot${region}_${count}`;
    copies.set(old, [...(copies.get(old) ?? []), { slot, attachment }]);
    return { ...part, slot, attachment: slot, svg, at_rest: resting.get(old) === attachment };
  };
  const parts = joined_runs(pieces).flatMap(run => {
    const { art, color, region } = run[0];
    if (art) return [add(run[0], art)];
    if (!color) return [add(run[0], run[0].shapes.map(one => one.thin()).join(''))];
    const rims = run.map(({ shapes }) => shapes.map(one => one.rim()).join(''));
    const areas = run.map(({ shapes }) => shapes.map(one => one.area(paint(region))).join(''));
    if (run.length === 1) return [add(run[0], rims[0] + areas[0])];
    return [...run.map((piece, n) => add(piece, rims[n])), ...run.map((piece, n) => add(piece, areas[n]))];
  });

  const animations = Object.fromEntries(
    Object.entries(figure.animations).map(([name, animation]) => [
      name,
      { ...animation, slots: Object.fromEntries(Object.entries(animation.slots ?? {}).flatMap(on_copies(copies))) },
    ]),
  );
  return { ...figure, parts, animations, regions: regions.map(({ color }) => color) };
}

/// Each copy shows while its own attachment would.
const on_copies =
  copies =>
  ([old, lines]) =>
    (copies.get(old) ?? []).map(({ slot, attachment }) => [
      slot,
      {
        ...lines,
        ...(lines.attachment && {
          attachment: lines.attachment.map(([frame, shown]) => [frame, shown === attachment ? slot : null]),
        }),
      },
    ]);

/// Neighbours of one colour have one outline around them all: a leg grows out of its body.
function joined_runs(pieces) {
  const runs = [];
  for (const piece of pieces) {
    const before = runs.at(-1)?.[0];
    const joins =
      before?.color && piece.color && before.region === piece.region && distance(before.color, piece.color) < 12;
    if (joins && !/skull|wing|arm|muzzle|lids/.test(piece.part.slot)) runs.at(-1).push(piece);
    else runs.push([piece]);
  }
  return runs;
}

function number_regions(pieces, owner_of, smallest) {
  const groups = [];
  const sizes = new Map(
    pieces
      .filter(({ color }) => color)
      .map(piece => [piece, piece.part.at_rest === false ? 0 : Math.max(...piece.shapes.map(one => one.size))]),
  );
  for (const [piece, size] of [...sizes].sort(([, one], [, other]) => other - one)) {
    const owner = owner_of(piece.part.slot);
    let group = groups.find(one => one.owner === owner && difference(one.color, piece.color) < 50);
    if (!group) groups.push((group = { owner, color: piece.color, size, pieces: [] }));
    group.pieces.push(piece);
  }
  const largest = owner =>
    groups.filter(one => one.owner === owner).reduce((best, one) => (one.size > best.size ? one : best));
  const regions = groups.filter(group => group.size >= smallest || group === largest(group.owner));
  for (const group of groups) {
    const region = regions.indexOf(regions.includes(group) ? group : largest(group.owner));
    group.pieces.forEach(piece => (piece.region = region));
  }
  return regions;
}

// --- what a drawing consists of --------------------------------------------------------------------------------------
const parse = color => {
  const hex = color.length < 6 ? [...color.slice(1)].map(digit => digit + digit).join('') : color.slice(1);
  return [0, 2, 4].map(n => parseInt(hex.slice(n, n + 2), 16));
};
const distance = (one, other) => {
  const [a, b] = [parse(one), parse(other)];
  return Math.hypot(...a.map((value, n) => value - b[n]));
};
/// As a child sees it: a tone in the shade is the same colour, another hue is not.
function difference(one, other) {
  const [a, b] = [parse(one), parse(other)];
  const light = [a, b].map(([r, g, b]) => 0.3 * r + 0.59 * g + 0.11 * b);
  return Math.hypot(...a.map((value, n) => value - light[0] - b[n] + light[1])) + 0.7 * Math.abs(light[0] - light[1]);
}
const is_dark = color => {
  const [r, g, b] = parse(color);
  return 0.3 * r + 0.59 * g + 0.11 * b < 50;
};

/// The white of the eyes, with a rim that suits every coat.
const eyes_of = svg =>
  shapes_of(svg)
    .filter(({ color }) => color && distance(color, '#ffffff') < 12)
    .map(one => one.rim() + one.area('#ffffff'))
    .join('');

/// Shapes one after another that have about the same colour.
const same_colour = shapes =>
  shapes.reduce((groups, shape) => {
    const before = groups.at(-1)?.[0].color;
    if (groups.length && (before && shape.color ? distance(before, shape.color) < 45 : before === shape.color))
      groups.at(-1).push(shape);
    else groups.push([shape]);
    return groups;
  }, []);

/// Every shape with the groups around it, drawn as a rim, as an area, or as a thin line that has no colour.
function shapes_of(svg) {
  const value = (given, name) => given.match(new RegExp(`(?:^|\\s)${name}="([^"]*)"`))?.[1];
  const defined = Object.fromEntries(
    [...svg.matchAll(/<(clipPath|linearGradient|radialGradient)[^>]*\bid="([^"]+)".*?<\/\1>/gs)].map(([all, , id]) => [
      id,
      all,
    ]),
  );
  const plain = svg.replace(/<(defs|clipPath|linearGradient|radialGradient|filter|mask)\b[^>]*(?<!\/)>.*?<\/\1>/gs, '');
  const colour = fill => {
    const id = fill?.match(/url\(#([^)]+)\)/)?.[1];
    const found = id
      ? defined[id]
          ?.match(/stop-color="([^"]+)"/g)
          ?.at(-1)
          .slice(12, -1)
      : fill;
    return /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.test(found ?? '') ? found : undefined;
  };
  const groups = [];
  const shapes = [];
  for (const [, closing, tag, given, single] of plain.matchAll(/<(\/?)(\w+)([^>]*?)(\/?)>/g)) {
    if (tag === 'g') {
      if (closing) groups.pop();
      else if (!single) groups.push(given.replace(/\sfilter="[^"]*"/, ''));
      continue;
    }
    if (closing || !/^(path|ellipse|circle|rect|polygon)$/.test(tag)) continue;
    const inherited = name => value(given, name) ?? groups.map(group => value(group, name)).findLast(Boolean);
    const seen = [given, ...groups].reduce((all, one) => all * +(value(one, 'opacity') ?? 1), 1);
    if (seen < 0.6) continue; // shadows, shine and rosy cheeks
    const scale = [...groups, given].reduce((all, one) => all * scale_of(value(one, 'transform')), 1);
    const fill = inherited('fill') ?? '#000000';
    const stroke = colour(inherited('stroke'));
    const width = +(inherited('stroke-width') ?? 1);
    const is_line = fill === 'none';
    if (is_line && !stroke) continue;
    const broad = is_line ? width : stroke === fill ? width : 0; // strokes that are areas themselves
    if (!is_line && !colour(fill)) continue; // glows
    const color = is_line ? (broad * scale >= 6 && stroke) || undefined : colour(fill);
    const form = given.replace(/\s(fill|stroke|stroke-\w+|opacity|style)="[^"]*"/g, '');
    const clips = groups.map(group => defined[value(group, 'clip-path')?.slice(5, -1)] ?? '').join('');
    const [before, after] = [clips + groups.map(group => `<g${group}>`).join(''), '</g>'.repeat(groups.length)];
    const wrap = manner => `${before}<${tag}${form}${manner}/>${after}`;
    const drawn = (color, wide) =>
      ` fill="${is_line ? 'none' : color}" stroke="${color}" stroke-width="${+wide.toFixed(2)}"` +
      ' stroke-linejoin="round" stroke-linecap="round"';
    const thin = () => wrap(drawn(ink, is_line ? Math.min(width, pen / scale) : 0.1));
    shapes.push({
      color: color && !is_dark(color) ? color : undefined,
      size: extent(tag, given) * scale + (broad * scale) / 2,
      thin,
      rim: () => wrap(drawn(ink, broad + (2 * pen) / scale)),
      area: tint => wrap(drawn(tint, broad)),
    });
  }
  return shapes;
}

function scale_of(transform = '') {
  const scale = transform
    .match(/scale\(([^)]+)\)/)?.[1]
    .trim()
    .split(/[ ,]+/)
    .map(Number);
  if (scale) return Math.sqrt(Math.abs(scale[0] * (scale[1] ?? scale[0])));
  const [a, b, c, d] = transform
    .match(/matrix\(([^)]+)\)/)?.[1]
    .trim()
    .split(/[ ,]+/)
    .map(Number) ?? [1, 0, 0, 1];
  return Math.sqrt(Math.abs(a * d - b * c));
}

/// The side of a square as large as the box around a shape.
function extent(tag, given) {
  const number = name => +(given.match(new RegExp(`\\s${name}="([^"]+)"`))?.[1] ?? 0);
  if (tag === 'circle') return number('r') * 2;
  if (tag === 'ellipse') return 2 * Math.sqrt(number('rx') * number('ry'));
  if (tag === 'rect') return Math.sqrt(number('width') * number('height'));
  const points = corners(given.match(/\s(?:d|points)="([^"]+)"/)?.[1] ?? '', tag);
  if (!points.length) return 0;
  const [wide, high] = [0, 1].map(axis => {
    const values = points.map(point => point[axis]);
    return Math.max(...values) - Math.min(...values);
  });
  return Math.sqrt(wide * high);
}

const a_number = '[-+]?(?:\\d+\\.?\\d*|\\.\\d+)(?:e[-+]?\\d+)?';
const an_arc = new RegExp(
  `(${a_number})[ ,]*(${a_number})[ ,]*(${a_number})[ ,]*([01])[ ,]*([01])[ ,]*(${a_number})[ ,]*(${a_number})`,
  'gi',
);
const takes = { m: 2, l: 2, t: 2, h: 1, v: 1, c: 6, s: 4, q: 4 };
/// The ends of a path's steps.
function corners(path, tag) {
  const numbers = text => (text.match(new RegExp(a_number, 'gi')) ?? []).map(Number);
  if (tag === 'polygon') return numbers(path).flatMap((x, n, all) => (n % 2 ? [] : rows([x, all[n + 1]])));
  let [x, y] = [0, 0];
  const points = [];
  for (const [, letter, rest] of path.matchAll(/([a-df-z])([^a-df-z]*)/gi)) {
    const kind = letter.toLowerCase();
    const from = () => (letter === kind ? [x, y] : [0, 0]);
    const steps = [];
    if (kind === 'a') for (const arc of rest.matchAll(an_arc)) steps.push([+arc[6], +arc[7]]);
    else if (takes[kind]) {
      const all = numbers(rest);
      for (let n = 0; n + takes[kind] <= all.length; n += takes[kind])
        steps.push(all.slice(n, n + takes[kind]).slice(-2));
    }
    for (const step of steps) {
      const [dx, dy] = from();
      if (kind === 'h') x = dx + step[0];
      else if (kind === 'v') y = dy + step[0];
      else [x, y] = [dx + step[0], dy + step[1]];
      points.push([x, y]);
    }
  }
  return points;
}
