import { by_hand, rows } from './shapes.js';
// Figures: a drawing in layers with pivots, compiled to the skeleton format of FORMATS.md.
//
// A figure is written in picture coordinates throughout: x to the right, y DOWN, angles clockwise as in SVG, and all
// places as they are in the rest pose. The compiler turns this into bones relative to their parents, with y up.
//
//   {
//     size: [300, 240],               width and height of the picture's box, in room units
//     origin: [150, 230],             this point is put at the object's position; the bone `root` is there
//     corner: [0, 0],                 the box's top left corner, for a figure that is drawn around (0, 0)
//     canvas: [-50, -50, 400, 340],   left, top, width and height of what layers may paint on; if left out, the box and
//                                     half its size around it
//     bones: {                        parents come first; without a `parent` it is `root`
//       body: { at: [150, 130] },
//       head: { parent: 'body', at: [80, 90], turn: 0 },      turn: the bone's own direction at rest
//     },
//     parts: [                        from far to near
//       { slot: 'body', bone: 'body', svg: '<ellipse .../>' },
//       { slot: 'eyes', bone: 'head', svg: '...', attachment: 'open' },          the first of a slot shows at rest,
//       { slot: 'eyes', bone: 'head', svg: '...', attachment: 'shut' },
//       { slot: 'food', bone: 'head', svg: '...', at_rest: false },              unless it says no
//       { slot: 'body', bone: 'body', svg: '...', skin: 'red' },                 the same slot in another skin
//       { slot: 'tuft', bone: 'head', svg: '...', closed: true },        the light rounds it alone, though it has no line
//       { slot: 'shin_over', bone: 'shin', svg: '...', again: 'over' },  drawn once more, in the light of the slot 'shin'
//       { slot: 'curl', bone: 'body', svg: '...', falls: true },         the game takes it away, so it leaves no shadow
//       { slot: 'tongue', bone: 'head', svg: '...',                     its left edge stays at the tip, its right edge
//         between: { bones: ['tip', 'head'], at: [20, 90, 60, 12] } },  at the head: it stretches; `at` is its box
//       { slot: 'hill', bone: 'root', svg: '...', detail: .7 },          large and soft: kept with fewer pixels
//       { slot: 'item', bone: 'head' },                     stays empty until the game puts something in
//     ],
//     boxes: [{ bone: 'body', at: [60, 70, 180, 120] }],      where touches hit, instead of the layers
//     animations: {
//       idle: {
//         frames: 60,
//         bones: { head: { turn: [[0, 0, 'smooth'], [30, 8, 'smooth'], [60, 0]], scale: [[0, 1, 1]] } },
//         slots: { eyes: { attachment: [[0, 'open'], [50, 'shut'], [56, 'open']], color: [[0, 'ffffffff']] } },
//         order: [[0, ['head', 'body']]], events: [[12, 'chew']],
//       },
//     },
//     mixes: [{ from: 'idle', to: 'walk', seconds: 0.2 }], aims: [{ bone: 'barrel', target: 'target' }],
//   }
//
// An attachment is named after its slot unless it has its own name. Layers with the same drawing share a region.
export { pose_svg, with_poses } from './pose.js';

const turned = ([x, y], degrees) => {
  const a = (degrees * Math.PI) / 180;
  return [x * Math.cos(a) - y * Math.sin(a), x * Math.sin(a) + y * Math.cos(a)];
};
const draws_anything = svg => /<(path|circle|ellipse|rect|line|poly|text|use|image)/.test(svg ?? '');
const tidy = number => Math.round(number * 1000) / 1000 || 0;

/// Returns { skeleton, layers: [{ region, svg }], canvas }: the JSON of FORMATS.md, and a complete SVG document for
/// each region. All documents show the whole canvas, so every untrimmed region has the same size and place.
export function compile(figure) {
  const canvas = figure.canvas ?? room_around(figure);
  const { size, corner = [0, 0] } = figure;
  const bones = { root: { at: figure.origin }, ...figure.bones };
  for (const [name, bone] of Object.entries(bones))
    if (!bone.at || (bone.parent && !bones[bone.parent]))
      throw new Error(`bone '${name}' needs a place 'at' and a parent that the figure has, not '${bone.parent}'`);

  const rest_turn = name => bones[name].turn ?? 0;
  const parent_of = name => (name === 'root' ? null : (bones[name].parent ?? 'root'));
  const local = (point, name) => {
    const [ox, oy] = bones[name].at;
    const [x, y] = turned([point[0] - ox, point[1] - oy], -rest_turn(name));
    return [tidy(x), tidy(-y)];
  };

  const out_bones = Object.entries(bones).map(([name, bone]) => {
    const parent = parent_of(name);
    if (!parent) return { name };
    const [x, y] = local(bone.at, parent);
    const turn = tidy(rest_turn(parent) - rest_turn(name));
    return { name, parent, x, y, ...(turn && { turn }) };
  });

  const regions = new Map();
  const slots = new Map();
  const skins = { default: {} };
  const region_of = (svg, wish) => {
    if (regions.has(svg)) return regions.get(svg);
    const taken = new Set(regions.values());
    let name = wish;
    for (let n = 2; taken.has(name); n++) name = `${wish}_${n}`;
    regions.set(svg, name);
    return name;
  };
  const seen = []; // which drawing shows where, to light together what is seen together
  const attach = (part, value) => {
    const { slot, bone, skin = 'default', attachment = slot, at_rest = true } = part;
    if (!bones[bone]) throw new Error(`slot '${slot}' hangs on a bone '${bone}' that the figure lacks`);
    if (!slots.has(slot)) slots.set(slot, { name: slot, bone });
    const entry = slots.get(slot);
    if (entry.bone !== bone) throw new Error(`slot '${slot}' hangs on '${entry.bone}', so not on '${bone}', too`);
    if (at_rest) entry.attachment ??= attachment;
    if (part.color) entry.color = part.color;
    if (part.blend) entry.blend = part.blend;
    if (value) ((skins[skin] ??= {})[slot] ??= {})[attachment] = value;
    if (value?.region)
      seen.push({ ...part, region: value.region, skin, whole: part.whole ?? '', rests: part.rests ?? at_rest });
  };

  /// The drawing's left edge follows one bone, its right edge another.
  const stretched = ({ bones: [from, to], at: [x, y, width, height] }) => {
    const corners = rows([x, y, from], [x + width, y, to], [x + width, y + height, to], [x, y + height, from]);
    return {
      weights: corners.map(([a, b, bone]) => [[bone, ...local([a, b], bone), 1]]),
      triangles: [0, 1, 2, 0, 2, 3],
      uv: corners.flatMap(([a, b]) => [(a - canvas[0]) / canvas[2], (b - canvas[1]) / canvas[3]]),
    };
  };

  const middle = [canvas[0] + canvas[2] / 2, canvas[1] + canvas[3] / 2];
  for (const part of figure.parts) {
    const { slot, bone, svg, attachment = slot } = part;
    if (!draws_anything(svg)) {
      attach({ ...part, at_rest: false });
      continue;
    }
    if (!bones[bone]) throw new Error(`slot '${slot}' hangs on a bone '${bone}' that the figure lacks`);
    const [x, y] = local(middle, bone);
    const turn = tidy(rest_turn(bone));
    const { detail = 1 } = part;
    const drawing = detail === 1 ? svg : smaller(svg, detail, canvas, middle);
    const region = region_of(drawing, (attachment === slot ? slot : `${slot}_${attachment}`).replaceAll(/\s/g, '_'));
    if (part.between) {
      attach(part, { region, ...stretched(part.between) });
      continue;
    }
    attach(part, {
      region,
      x,
      y,
      ...(turn && { turn }),
      ...(detail !== 1 && { scale: [tidy(1 / detail), tidy(1 / detail)] }),
    });
  }
  (figure.boxes ?? []).forEach(({ bone, at: [left, top, width, height], skin }, n) => {
    const corners = rows([left, top], [left + width, top], [left + width, top + height], [left, top + height]);
    attach({ slot: `box_${n}`, bone, skin }, { box: corners.flatMap(corner => local(corner, bone)) });
  });

  const animations = Object.fromEntries(
    Object.entries(figure.animations ?? {}).map(([name, animation]) => {
      for (const bone of Object.keys(animation.bones ?? {}))
        if (!bones[bone]) throw new Error(`animation '${name}' moves a bone '${bone}' that the figure lacks`);
      for (const slot of Object.keys(animation.slots ?? {}))
        if (!slots.has(slot)) throw new Error(`animation '${name}' changes a slot '${slot}' that the figure lacks`);
      const timelines = ([bone, { turn, move, scale }]) => [
        bone,
        {
          ...(turn && { turn: turn.map(([frame, degrees, ...ease]) => [frame, tidy(-degrees), ...ease]) }),
          ...(move && {
            move: move.map(([frame, x, y, ...ease]) => {
              const [a, b] = turned([x, y], -rest_turn(parent_of(bone) ?? 'root'));
              return [frame, tidy(a), tidy(-b), ...ease];
            }),
          }),
          ...(scale && { scale: scale.map(([frame, x, y, ...ease]) => [frame, tidy(x), tidy(y), ...ease]) }),
        },
      ];
      return [name, { ...animation, bones: Object.fromEntries(Object.entries(animation.bones ?? {}).map(timelines)) }];
    }),
  );

  const { aims, mixes } = figure;
  const origin = [0, 1].map(n => tidy(figure.origin[n] - corner[n]));
  const [left, top, width, height] = canvas;
  return {
    skeleton: {
      size,
      origin,
      bones: out_bones,
      slots: [...slots.values()],
      skins,
      animations,
      ...(aims && { aims }),
      ...(mixes && { mixes }),
    },
    layers: [...regions].map(([svg, region]) => ({
      region,
      ...form_of(region, svg, seen, [...regions.values()]),
      svg:
        `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" ` +
        `height="${height}" viewBox="${left} ${top} ${width} ${height}">${by_hand(svg)}</svg>`,
    })),
    canvas,
  };
}

/// What the light has to know of a drawing: where it hangs, whether it is `flat`, `closed` by a contour of its own, and
/// which others are seen `together` with it, from far to near.
function form_of(region, svg, seen, regions) {
  const own = seen.find(one => one.region === region);
  const beside = seen.filter(one => one.rests && one.whole === own.whole);
  const in_skin = (slot, skin) => beside.find(one => one.slot === slot && one.skin === skin);
  const together = [...new Set(seen.map(({ slot }) => slot))]
    .map(slot => (slot === own.slot ? own : (in_skin(slot, own.skin) ?? in_skin(slot, 'default'))))
    .filter(one => one && (one === own || !(one.again || (one.falls && !own.falls))));
  const number = one => regions.indexOf(one.region);
  const below = together
    .slice(0, together.indexOf(own))
    .filter(({ slot, bone }) => bone === own.bone && !is_flat(slot));
  return {
    slot: own.slot,
    attachment: own.attachment ?? own.slot,
    flat: is_flat(own.slot) || svg.includes('class="unlit"'),
    closed: own.closed || [...svg.matchAll(/ fill="(#\w+)" stroke="(#\w+)"/g)].some(([, fill, edge]) => fill !== edge),
    ...(/lids/.test(own.slot) && below.length && { on: number(below.at(-1)) }), // a lid shares the head's light
    ...(own.again && {
      on: number(seen.find(one => `${one.slot}_${own.again}` === own.slot && one.skin === own.skin)),
    }),
    together: together.map(number),
  };
}
const is_flat = slot => /eyes|pupils|mouth|shadow/.test(slot);

/// Draws it smaller, around the canvas's middle, and cuts off what would now show beyond the canvas's edge.
const smaller = (svg, detail, [left, top, width, height], [x, y]) =>
  `<clipPath id="edge"><rect x="${left}" y="${top}" width="${width}" height="${height}"/></clipPath>` +
  `<g transform="translate(${x} ${y}) scale(${detail}) translate(${-x} ${-y})">` +
  `<g clip-path="url(#edge)">${svg}</g></g>`;

const room_around = ({ size: [width, height], corner: [left, top] = [0, 0] }) =>
  [left - width / 2, top - height / 2, width * 2, height * 2].map(Math.round);

/// The same figure in another place: its origin at `at`, larger or smaller, mirrored. All names get the prefix, except
/// those that `except` matches. The drawing itself is scaled, not a bone, so it stays sharp.
export function placed(figure, { at = figure.origin, scale = 1, mirror = false, prefix = '', except } = {}) {
  const sign = mirror ? -1 : 1;
  const [ox, oy] = figure.origin;
  const put = ([x, y]) => [at[0] + (x - ox) * scale * sign, at[1] + (y - oy) * scale];
  const put_box = ([left, top, width, height]) => {
    const [x, y] = put([mirror ? left + width : left, top]);
    return [x, y, width * scale, height * scale];
  };
  const named = name => (name === 'root' || except?.test(name) ? name : prefix + name);
  const rename = (table, change = value => value) =>
    Object.fromEntries(Object.entries(table ?? {}).map(([name, value]) => [named(name), change(value)]));
  const wrap = svg =>
    svg && `<g transform="translate(${at}) scale(${scale * sign} ${scale}) translate(${-ox} ${-oy})">${svg}</g>`;

  return {
    ...figure,
    origin: at,
    size: figure.size.map(part => Math.round(part * scale)),
    corner: put_box([...(figure.corner ?? [0, 0]), ...figure.size]).slice(0, 2),
    canvas: put_box(figure.canvas ?? room_around(figure)),
    bones: rename(figure.bones, bone => ({
      ...bone,
      at: put(bone.at),
      ...(bone.parent && { parent: named(bone.parent) }),
      ...(bone.turn && { turn: bone.turn * sign }),
    })),
    parts: figure.parts.map(part => ({
      ...part,
      whole: prefix + (part.whole ?? ''),
      slot: named(part.slot),
      bone: named(part.bone),
      svg: wrap(part.svg),
      ...(part.between && {
        between: {
          bones: mirror ? part.between.bones.map(named).reverse() : part.between.bones.map(named),
          at: put_box(part.between.at),
        },
      }),
      attachment: part.attachment ?? part.slot,
    })),
    boxes: figure.boxes?.map(box => ({ ...box, bone: named(box.bone), at: put_box(box.at) })),
    aims: figure.aims?.map(({ bone, target }) => ({ bone: named(bone), target: named(target) })),
    animations: Object.fromEntries(
      Object.entries(figure.animations ?? {}).map(([name, animation]) => [
        name,
        {
          ...animation,
          bones: rename(animation.bones, ({ turn, move, ...rest }) => ({
            ...rest,
            ...(turn && { turn: turn.map(([frame, degrees, ...ease]) => [frame, degrees * sign, ...ease]) }),
            ...(move && { move: move.map(([frame, x, y, ...ease]) => [frame, x * scale * sign, y * scale, ...ease]) }),
          })),
          slots: rename(animation.slots),
          ...(animation.order && { order: animation.order.map(([frame, slots]) => [frame, slots.map(named)]) }),
        },
      ]),
    ),
  };
}
