// Turns any figure into a colouring page: white areas with outlines, each with a number; eyes and mouths stay as drawn.
//
//   line_art(figure, { cow: 'cow_', sun: 'sun' })          who owns what: the beginnings of their slots' names
//
// Everything of one colour on the same owner is one region, wherever it is. Details too small for a finger join the
// area with the most similar colour. Region N lies in the slots slotN, slotN_1 and so on, and moves with the figure's
// bones.

export const ink = '#3a3a4a';
const pen = 2.6;
const faces = /eyes|pupils|mouth/;

/// `paint(region)` gives an area's colour, or white if left out. `smallest` is how broad a region has to be.
/// `details` are colours that never become regions, since too little of them can be seen.
/// Returns the figure with `regions`: the colour that each region had in the drawing.
export function line_art(figure, owners, { paint = () => '#ffffff', smallest = 24, details = [] } = {}) {
  const owner_of = slot => Object.keys(owners).find(name => slot.startsWith(owners[name]));
  const pieces = figure.parts.flatMap(part => {
    if (!part.svg) return [];
    if (faces.test(part.slot)) return [{ part, art: part.slot.endsWith('eyes') ? eyes_of(part.svg) : part.svg }];
    return same_colour(shapes_of(part.svg)).map(shapes => ({ part, shapes, color: shapes[0].color }));
  });
  const regions = number_regions(pieces, owner_of, group => group.size >= smallest && !details.includes(group.color));

  const counts = [];
  const copies = new Map(); // old slot -> the slots that it became
  const resting = new Map();
  for (const { slot, attachment = slot, at_rest = true } of figure.parts)
    if (at_rest && !resting.has(slot)) resting.set(slot, attachment);
  const add = (piece, svg) => {
    const { part, region } = piece;
    const { slot: old, attachment = old } = part;
    const count = (counts[region ?? -1] = (counts[region ?? -1] ?? -1) + 1);
    const slot = region === undefined ? `art_${count}` : `slot${region}${count ? `_${count}` : ''}`;
    copies.set(old, [...(copies.get(old) ?? []), { slot, attachment }]);
    return { ...part, slot, attachment: slot, svg, at_rest: resting.get(old) === attachment };
  };
  const parts = joined_runs(pieces).flatMap(run => {
    const { art, color, region } = run[0];
    if (art) return [add(run[0], art)];
    if (!color) return [add(run[0], run[0].shapes.map(one => one.thin()).join(''))];
    const shut = /lids/.test(run[0].part.slot); // closed lids hide the eye's own rim
    const rims = run.map(({ shapes }) => shapes.map(one => one.rim(shut ? paint(region) : ink)).join(''));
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

/// Each copy is visible whenever its original attachment would be.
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

/// Neighbours of the same colour share one outline, so that a leg grows out of its body.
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

function number_regions(pieces, owner_of, is_region) {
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
  const owned = owner => groups.filter(group => group.owner === owner);
  const regions = groups.filter(
    group => is_region(group) || (!owned(group.owner).some(is_region) && owned(group.owner)[0] === group),
  );
  for (const group of groups) {
    const [nearest] = owned(group.owner)
      .filter(one => regions.includes(one))
      .sort((one, other) => difference(one.color, group.color) - difference(other.color, group.color));
    group.pieces.forEach(piece => (piece.region = regions.indexOf(nearest)));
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
/// Compares colours as a child does: a shaded tone is the same colour, another hue is not.
function difference(one, other) {
  const [a, b] = [parse(one), parse(other)];
  const light = [a, b].map(([r, g, b]) => 0.3 * r + 0.59 * g + 0.11 * b);
  return Math.hypot(...a.map((value, n) => value - light[0] - b[n] + light[1])) + 0.7 * Math.abs(light[0] - light[1]);
}
const is_dark = color => {
  const [r, g, b] = parse(color);
  return 0.3 * r + 0.59 * g + 0.11 * b < 50;
};

/// The white of the eyes, with a rim that suits any coat.
const eyes_of = svg =>
  shapes_of(svg)
    .filter(({ color }) => color && distance(color, '#ffffff') < 12)
    .map(one => one.rim() + one.area('#ffffff'))
    .join('');

/// Groups neighbouring shapes of about the same colour.
const same_colour = shapes =>
  shapes.reduce((groups, shape) => {
    const before = groups.at(-1)?.[0].color;
    if (groups.length && (before && shape.color ? distance(before, shape.color) < 34 : before === shape.color))
      groups.at(-1).push(shape);
    else groups.push([shape]);
    return groups;
  }, []);

/// Every shape with the groups around it. It counts as a rim, an area, or a thin line without a colour of its own.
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
    if ([given, ...groups].some(one => value(one, 'class') === 'edge')) continue; // colouring pages draw their own
    const inherited = name => value(given, name) ?? groups.map(group => value(group, name)).findLast(Boolean);
    const seen = [given, ...groups].reduce((all, one) => all * +(value(one, 'opacity') ?? 1), 1);
    if (seen < 0.6) continue; // shadows, shine and rosy cheeks
    const scale = [...groups, given].reduce((all, one) => all * scale_of(value(one, 'transform')), 1);
    const fill = inherited('fill') ?? '#000000';
    const stroke = colour(inherited('stroke'));
    const width = +(inherited('stroke-width') ?? 1);
    const is_line = fill === 'none';
    if (is_line && !stroke) continue;
    const broad = is_line ? width : stroke === fill ? width : 0; // strokes that are really areas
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
      size: (is_line ? broad : breadth(tag, given) + broad) * scale,
      thin,
      rim: (tint = ink) => wrap(drawn(tint, broad + (2 * pen) / scale)),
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

/// How broad a shape is: a circle's diameter, a strip's short side.
function breadth(tag, given) {
  const number = name => +(given.match(new RegExp(`\\s${name}="([^"]+)"`))?.[1] ?? 0);
  const between = (a, b) => (a && b ? (2 * a * b) / (a + b) : 0);
  if (tag === 'circle') return number('r') * 2;
  if (tag === 'ellipse') return 2 * between(number('rx'), number('ry'));
  if (tag === 'rect') return between(number('width'), number('height'));
  const outlines = outlines_of(given.match(/\s(?:d|points)="([^"]+)"/)?.[1] ?? '', tag);
  return Math.max(0, ...outlines.map(points => (4 * Math.abs(area_of(points))) / (length_of(points) || 1)));
}
const around = (points, sum) => points.reduce((total, point, n) => total + sum(points.at(n - 1), point), 0);
const area_of = points => around(points, ([a, b], [c, d]) => (a * d - c * b) / 2);
const length_of = points => around(points, ([a, b], [c, d]) => Math.hypot(c - a, d - b));

const a_number = '[-+]?(?:\\d+\\.?\\d*|\\.\\d+)(?:e[-+]?\\d+)?';
const next = `(${a_number})[ ,]*`;
const an_arc = new RegExp(`${next}${next}${next}([01])[ ,]*([01])[ ,]*${next}(${a_number})`, 'gi');
const numbers = text => (text.match(new RegExp(a_number, 'gi')) ?? []).map(Number);
const lengths = { m: 2, l: 2, t: 2, h: 1, v: 1, c: 6, s: 4, q: 4, a: 7 };

/// The corners of each closed line in a path, and the middles of its curves.
function outlines_of(path, tag) {
  if (tag === 'polygon') return [numbers(path).flatMap((x, n, all) => (n % 2 ? [] : [[x, all[n + 1]]]))];
  let [x, y] = [0, 0];
  let start = [0, 0];
  const outlines = [];
  for (const [, letter, rest] of path.matchAll(/([a-df-z])([^a-df-z]*)/gi)) {
    const kind = letter.toLowerCase();
    if (kind === 'z') {
      [x, y] = start;
      continue;
    }
    const all = kind === 'a' ? [...rest.matchAll(an_arc)].flatMap(arc => arc.slice(1, 8).map(Number)) : numbers(rest);
    for (let at = 0; at + lengths[kind] <= all.length; at += lengths[kind]) {
      const given = all.slice(at, at + lengths[kind]);
      const [ox, oy] = letter === kind ? [x, y] : [0, 0];
      const point = n => [ox + given[n], oy + given[n + 1]];
      const from = [x, y];
      if (kind === 'h') x = ox + given[0];
      else if (kind === 'v') y = oy + given[0];
      else [x, y] = point(given.length - 2);
      if (kind === 'm' && !at) outlines.push([(start = [x, y])]);
      else outlines.at(-1)?.push(...middle(kind, from, [x, y], given, point), [x, y]);
    }
  }
  return outlines;
}
function middle(kind, from, to, given, point) {
  const weigh = (...shares) => [[0, 1].map(axis => shares.reduce((sum, [at, share]) => sum + at[axis] * share, 0))];
  if (kind === 'c') return weigh([from, 1 / 8], [point(0), 3 / 8], [point(2), 3 / 8], [to, 1 / 8]);
  if (kind === 'q' || kind === 's') return weigh([from, 1 / 4], [point(0), 1 / 2], [to, 1 / 4]);
  if (kind !== 'a') return [];
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const chord = Math.hypot(dx, dy) || 1;
  const radius = Math.max(given[0], chord / 2);
  const depth = Math.sqrt(radius ** 2 - chord ** 2 / 4);
  const high = ((given[3] ? radius + depth : radius - depth) / chord) * (given[4] ? 1 : -1);
  return [[(from[0] + to[0]) / 2 + dy * high, (from[1] + to[1]) / 2 - dx * high]];
}
