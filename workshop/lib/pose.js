// Draws a figure's pose as SVG from the compiled skeleton, so that a contact sheet shows exactly what the game will
// show.
import { compile } from './skeleton.js';

const eases = {
  linear: t => t,
  step: () => 0,
  smooth: t => t * t * (3 - 2 * t),
  in: t => t * t,
  out: t => t * (2 - t),
};

function cubic([x1, y1, x2, y2], t) {
  const at = (a, b, s) => 3 * a * s * (1 - s) ** 2 + 3 * b * s * s * (1 - s) + s ** 3;
  let low = 0;
  let high = 1;
  for (let n = 0; n < 24; n++) {
    const s = (low + high) / 2;
    if (at(x1, x2, s) < t) low = s;
    else high = s;
  }
  return at(y1, y2, low);
}

/// Reads a timeline with `count` numbers per key. Without a key the value is `rest`.
function read(keys, frame, rest) {
  if (!keys?.length) return rest;
  const next = keys.findIndex(key => key[0] > frame);
  const count = rest.length;
  if (next === 0) return keys[0].slice(1, 1 + count);
  const from = keys.at(next < 0 ? -1 : next - 1);
  const to = keys[next];
  if (!to) return from.slice(1, 1 + count);
  const ease = from[1 + count] ?? 'linear';
  const t = (frame - from[0]) / (to[0] - from[0]);
  const part = Array.isArray(ease) ? cubic(ease, t) : eases[ease](t);
  return rest.map((_, n) => from[1 + n] + (to[1 + n] - from[1 + n]) * part);
}
const stepped = (keys, frame, rest) => keys?.findLast(key => key[0] <= frame)?.[1] ?? rest;
const shown = (keys, frame, rest) => {
  const key = keys?.findLast(key => key[0] <= frame);
  return key ? key[1] : rest;
};

// Matrices [a b c d e f] as in SVG.
const times = ([a, b, c, d, e, f], [g, h, i, j, k, l]) => [
  a * g + c * h,
  b * g + d * h,
  a * i + c * j,
  b * i + d * j,
  a * k + c * l + e,
  b * k + d * l + f,
];
const placing = (x, y, degrees = 0, xscale = 1, yscale = 1) => {
  const turn = (degrees * Math.PI) / 180;
  const cos = Math.cos(turn);
  const sin = Math.sin(turn);
  return [cos * xscale, sin * xscale, -sin * yscale, cos * yscale, x, y];
};

/// The world matrix of every bone, y up and relative to the origin.
export function pose(skeleton, animation = {}, frame = 0) {
  const world = {};
  for (const { name, parent, x = 0, y = 0, turn = 0, scale = [1, 1] } of skeleton.bones) {
    const lines = animation.bones?.[name] ?? {};
    const [angle] = read(lines.turn, frame, [0]);
    const [dx, dy] = read(lines.move, frame, [0, 0]);
    const [xscale, yscale] = read(lines.scale, frame, [1, 1]);
    const own = placing(x + dx, y + dy, turn + angle, scale[0] * xscale, scale[1] * yscale);
    world[name] = parent ? times(world[parent], own) : own;
  }
  return world;
}

const inverse = ([a, b, c, d, e, f]) => {
  const size = a * d - b * c;
  return [d / size, -b / size, -c / size, a / size, (c * f - d * e) / size, (b * e - a * f) / size];
};

/// The layers of a compiled figure with their `poses`, at moments all through the animations: matrices from a layer's
/// place on the canvas at rest, in pixels, or null while it does not show. Only joints count, not where a whole figure
/// goes: when it leaps, its shadow may stay on the ground.
export function with_poses({ skeleton, layers, canvas: [left, top] }, [x, y], density) {
  const to_canvas = [density, 0, 0, -density, (x - left) * density, (y - top) * density];
  const rest = pose(skeleton);
  const hung = Object.fromEntries(skeleton.slots.map(slot => [slot.name, slot]));
  const joints = skeleton.bones.filter(({ parent }) => parent && parent !== 'root').map(({ name }) => name);
  const moments = Object.values(skeleton.animations).flatMap(({ frames, bones = {}, slots = {} }) => {
    const bent = { bones: Object.fromEntries(joints.map(name => [name, bones[name]])) };
    const count = Math.max(12, Math.ceil(frames / 10));
    return Array.from({ length: count }, (_, n) => (n * frames) / count).map(frame => ({
      frame,
      slots,
      bones: pose(skeleton, bent, frame),
    }));
  });
  return layers.map(layer => {
    const { bone, attachment } = hung[layer.slot];
    const back = inverse(times(to_canvas, rest[bone]));
    const poses = moments.map(({ frame, slots, bones }) =>
      shown(slots[layer.slot]?.attachment, frame, attachment) === layer.attachment
        ? [to_canvas, bones[bone], back].reduce(times).map(value => +value.toFixed(3))
        : null,
    );
    return { ...layer, poses };
  });
}

const compiled = new WeakMap();

/// One pose as a group in the figure's own picture coordinates. `animation` is a name; without one it is the rest pose.
export function pose_svg(figure, animation, frame = 0, skin = 'default') {
  if (!compiled.has(figure)) compiled.set(figure, compile(figure));
  const {
    skeleton,
    layers,
    canvas: [left, top, width, height],
  } = compiled.get(figure);
  const playing = animation === undefined ? {} : skeleton.animations[animation];
  if (!playing) throw new Error(`no animation '${animation}', only ${Object.keys(skeleton.animations).join(', ')}`);
  const bones = pose(skeleton, playing, frame);
  const to_picture = [1, 0, 0, -1, ...figure.origin]; // y up to y down
  const from_canvas = [1, 0, 0, -1, -(left + width / 2), top + height / 2]; // from layer to region's middle
  const drawing = Object.fromEntries(layers.map(({ region, svg }, n) => [region, own_ids(svg, `l${n}`)]));

  const order = stepped(
    playing.order,
    frame,
    skeleton.slots.map(slot => slot.name),
  );
  const slots = Object.fromEntries(skeleton.slots.map(slot => [slot.name, slot]));
  return order
    .map(name => {
      const slot = slots[name];
      const lines = playing.slots?.[name] ?? {};
      const attachment = shown(lines.attachment, frame, slot.attachment);
      const piece = skeleton.skins[skin]?.[name]?.[attachment] ?? skeleton.skins.default[name]?.[attachment];
      if (!piece?.region) return '';
      const matrix = piece.weights
        ? stretched(piece, bones, figure, [left, top, width, height])
        : [
            to_picture,
            bones[slot.bone],
            placing(piece.x ?? 0, piece.y ?? 0, piece.turn, ...(piece.scale ?? [])),
            from_canvas,
          ].reduce(times);
      const opacity = read(
        lines.color?.map(([at, color, ease]) => [at, parseInt(color.slice(6, 8) || 'ff', 16) / 255, ease]),
        frame,
        [parseInt(slot.color?.slice(6, 8) || 'ff', 16) / 255],
      )[0];
      const seen = opacity < 1 ? ` opacity="${opacity}"` : '';
      const place = matrix.map(value => +value.toFixed(4));
      return `<g transform="matrix(${place})"${seen}>${drawing[piece.region]}</g>`;
    })
    .join('');
}

/// The matrix that stretches a drawing between two bones to where its corners are now.
function stretched({ weights, uv }, bones, { origin }, [left, top, width, height]) {
  const at = n =>
    times(bones[weights[n][0][0]], [1, 0, 0, 1, weights[n][0][1], weights[n][0][2]])
      .slice(4)
      .map((value, axis) => origin[axis] + (axis ? -value : value));
  const [a, b, , d] = [0, 1, 2, 3].map(at);
  const from = [left + uv[0] * width, top + uv[1] * height];
  const wide = (uv[2] - uv[0]) * width;
  const high = (uv[7] - uv[1]) * height;
  const along = [(b[0] - a[0]) / wide, (b[1] - a[1]) / wide];
  const down = [(d[0] - a[0]) / high, (d[1] - a[1]) / high];
  return [
    ...along,
    ...down,
    a[0] - along[0] * from[0] - down[0] * from[1],
    a[1] - along[1] * from[0] - down[1] * from[1],
  ];
}

/// Removes the document's frame, and keeps ids from clashing with those of other layers.
const own_ids = (svg, prefix) =>
  svg
    .replace(/^<svg[^>]*>/, '')
    .replace(/<\/svg>$/, '')
    .replaceAll(/\bid="/g, `id="${prefix}`)
    .replaceAll('url(#', `url(#${prefix}`)
    .replaceAll('href="#', `href="#${prefix}`);
