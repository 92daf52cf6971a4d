// Animals that crawl or swim: snake, turtle, chameleon and fish, drawn around (0, 0).
//
// Snake, turtle and chameleon stand on the ground below their middle; a fish has its middle at (0, 0). `front` faces
// left towards the viewer, `back` faces right and away, `upright` faces the viewer.
import { eye, gaze, lid, lid_names, mouths, pupil, turned_eye } from './face.js';
import { pen, rim, strand } from './pen.js';
import { clip, darker, line, oval, place, rows, shape } from '../lib/shapes.js';

const shadow = (width, at = 0) => ({
  slot: 'shadow',
  bone: 'root',
  svg: oval(at, -1, width, width * 0.15, '#2d5a1e', { opacity: 0.2 }),
});
const boxed = (wide, high, low = 20) => ({
  size: [wide * 2, high + low],
  corner: [-wide, -high],
  canvas: [-wide - 90, -high - 90, wide * 2 + 180, high + low + 170],
});
/// Coral, and strong enough that green skin does not turn it brown.
const cheeks = (y, apart, x = -2) =>
  oval(x - apart, y, 7.5, 5, '#ff9a7a', { opacity: 0.85 }) + oval(x + apart, y, 8, 5, '#ff9a7a', { opacity: 0.85 });
const round_face = (rx, ry) => `M${-rx} 0 A${rx} ${ry} 0 0 1 ${rx} 0 A${rx} ${ry} 0 0 1 ${-rx} 0Z`;

/// Eyes, lids and mouths around `at`, on the bones head, look and muzzle.
function face(at, { eyes, mouth, size = 1, tilt = 0 }) {
  const layer = (slot, bone, svg, attachment, at_rest) => ({
    slot,
    bone,
    svg: place(svg, { at, scale: size, turn: tilt }),
    attachment,
    at_rest,
  });
  return [
    layer('eyes', 'head', eyes.map(eye).join('')),
    layer('pupils', 'look', eyes.map(pupil).join('')),
    ...lid_names.map(name => layer('lids', 'head', lid(name, eyes), name, false)),
    ...Object.entries(mouths).map(([name, draw]) => layer('mouth', 'muzzle', draw(mouth), name, name === 'smile')),
  ];
}
const face_bones = (parent, at, pivot, mouth = 14) => ({
  head: { parent, at: pivot },
  look: gaze(at),
  muzzle: { parent: 'head', at: [at[0], at[1] + mouth] },
});

/// A short leg that swings from its hip: a flipper, a paw.
const paw = (slot, [x, y], svg, mirror) => ({ slot, bone: slot, svg: place(svg, { at: [x, y], mirror }) });

// --- the turtle -----------------------------------------------------------------------------------------------------
const turtle_colors = { skin: '#7fc95f', shell: '#c98b4a', plate: '#e0a862', rim: '#f0c987' };
const stub = color =>
  shape('M-11 -6 C-12 10 -14 22 -13 26 C-12 32 12 32 13 26 C13 18 11 6 11 -6Z', color, rim(color)) +
  line('M-5 29 l0 -4 M3 29 l0 -4', darker(color, 0.25), 2.4);
/// The shell's outline, around the middle of the walking turtle.
export const dome = 'M-66 8 C-66 -44 -34 -66 2 -66 C40 -66 70 -42 70 8Z';
const plates = color =>
  [
    'M-20 -50 L20 -50 L30 -22 L0 -6 L-30 -22Z',
    'M-62 -10 L-38 -20 L-12 -2 L-16 8 L-64 8Z',
    'M66 -10 L40 -20 L12 -2 L16 8 L68 8Z',
    'M-50 -40 L-28 -50 L-38 -28 L-60 -18Z',
    'M52 -40 L28 -50 L40 -28 L62 -18Z',
  ]
    .map(path => shape(path, color, { stroke: color, 'stroke-width': 5, 'stroke-linejoin': 'round' }))
    .join('');

function turtle_walking({ skin, shell, plate, rim: edge }, seen) {
  const front = seen === 'front';
  const side = front ? -1 : 1;
  const x = value => -side * value;
  const y = -34;
  const at = [x(-82), y - 26];
  const hips = {
    leg_near_front: [-40, y + 6],
    leg_near_hind: [44, y + 6],
    leg_far_front: [-20, y],
    leg_far_hind: [28, y],
  };
  const legs = Object.entries(hips).map(([name, [a, b]]) =>
    paw(name, [x(a), b], stub(name.includes('far') ? darker(skin, 0.16) : skin)),
  );
  const skull = {
    slot: 'skull',
    bone: 'head',
    svg: oval(...at, 33, 30, skin, rim(skin)) + (front ? place(clip(round_face(32, 29), cheeks(10, 21)), { at }) : ''),
  };
  const throat = {
    slot: 'neck',
    bone: 'neck',
    svg: strand(`M${at[0]} ${at[1] + 8} Q${x(-64)} ${y + 4} ${x(-40)} ${y}`, skin, 26),
  };
  const body = {
    slot: 'body',
    bone: 'torso',
    svg: place(
      shape(dome, shell, rim(shell)) +
        clip(dome, plates(plate)) +
        line('M-68 8 L72 8', darker(edge, 0.18), 17) +
        line('M-68 8 L72 8', edge, 13),
      { at: [0, y], mirror: !front },
    ),
  };
  const tail = {
    slot: 'tail',
    bone: 'tail',
    svg: shape(`M${x(66)} ${y + 2} L${x(92)} ${y + 18} L${x(62)} ${y + 18}Z`, skin, rim(skin)),
  };
  const eyes = rows([-15, -7, 9, darker(skin, 0.12), skin, 'puppy'], [11, -7, 9.6, darker(skin, 0.12), skin, 'puppy']);
  const ink = darker(skin, 0.6);
  const looks = face(
    at,
    front ? { eyes, mouth: [-2, 12, 11, ink, 'broad'] } : { eyes: [turned_eye(eyes[1], 12)], mouth: [21, 10, 7, ink] },
  );
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, y] },
      torso: { parent: 'body', at: [0, y + 10] },
      tail: { parent: 'body', at: [x(66), y + 8] },
      neck: { parent: 'body', at: [x(-46), y] },
      ...face_bones('neck', at, [at[0], at[1] + 18]),
      ...Object.fromEntries(Object.entries(hips).map(([name, [a, b]]) => [name, { parent: 'body', at: [x(a), b] }])),
    },
    parts: front
      ? [shadow(84), tail, ...legs.slice(2), throat, ...legs.slice(0, 2), skull, ...looks, body]
      : [shadow(84), ...legs.slice(2), throat, skull, ...looks, ...legs.slice(0, 2), tail, body],
    rig: { ahead: side, step: 24 },
    ...boxed(118, 112),
  };
}
function turtle_upright({ skin, shell, plate, rim: edge }) {
  const y = -56;
  const at = [0, y - 62];
  const belly = 'M0 -46 C30 -46 44 -20 44 4 C44 32 24 44 0 44 C-24 44 -44 32 -44 4 C-44 -20 -30 -46 0 -46Z';
  const limbs = {
    arm_near: [40, y - 16, 'arm'],
    arm_far: [-40, y - 16, 'arm'],
    leg_near: [20, y + 34, 'leg'],
    leg_far: [-20, y + 34, 'leg'],
  };
  const art = {
    arm: shape('M-6 -8 C14 -8 28 10 32 28 C30 38 18 36 14 30 C8 18 0 10 -8 8Z', skin, rim(skin)),
    leg: stub(skin),
  };
  const eyes = rows(
    [-15, -7, 9.4, darker(skin, 0.12), skin, 'puppy'],
    [15, -7, 9.4, darker(skin, 0.12), skin, 'puppy'],
  );
  const drawn = Object.entries(limbs).map(([name, [a, b, kind]]) => paw(name, [a, b], art[kind], a < 0));
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, y + 34] },
      torso: { parent: 'body', at: [0, y + 34] },
      neck: { parent: 'body', at: [0, y - 34] },
      ...face_bones('neck', at, [0, at[1] + 22]),
      ...Object.fromEntries(Object.entries(limbs).map(([name, [a, b]]) => [name, { parent: 'body', at: [a, b] }])),
    },
    parts: [
      shadow(56),
      drawn[2],
      drawn[3],
      {
        slot: 'body',
        bone: 'torso',
        svg:
          oval(0, y, 58, 54, shell, rim(shell)) +
          oval(0, y, 51, 48, plate) +
          place(
            shape(belly, edge, rim(edge)) +
              clip(belly, line('M0 -50 L0 50 M-50 -14 Q0 -6 50 -14 M-50 16 Q0 24 50 16', darker(edge, 0.14), 3)),
            { at: [0, y] },
          ),
      },
      drawn[0],
      drawn[1],
      { slot: 'neck', bone: 'neck', svg: oval(0, y - 40, 16, 20, darker(skin, 0.1)) },
      {
        slot: 'skull',
        bone: 'head',
        svg: oval(...at, 35, 32, skin, rim(skin)) + place(clip(round_face(34, 31), cheeks(10, 23, 0)), { at }),
      },
      ...face(at, { eyes, mouth: [0, 13, 12, darker(skin, 0.6), 'broad'] }),
    ],
    rig: { ahead: 0, step: 22 },
    ...boxed(98, 160),
  };
}
export const turtle = (seen = 'front', colors = turtle_colors) => ({
  origin: [0, 0],
  ...(seen === 'upright' ? turtle_upright(colors) : turtle_walking(colors, seen)),
});

// --- the chameleon --------------------------------------------------------------------------------------------------
export const chameleon_colors = { skin: '#4fc08a', light: '#c9ec8a', spots: '#ffb84d' };
const gripping = color => strand('M4 26 l-10 4 M4 26 l9 4', color, 8) + strand('M0 -6 L-6 12 L4 26', color, 12, 12);

const spiral = 'M0 0 C40 10 56 34 36 50 C18 62 -4 48 4 32 C10 20 28 24 24 36';
const curled = color => strand(spiral, color, 14.5, 14);
const spots_of = (color, places) => places.map(([x, y, r]) => oval(x, y, r, r, color)).join('');

/// Head and face, with eyes in turrets. When `away` it looks back over its shoulder, and only one eye can be seen.
function chameleon_head(at, { skin, light }, away = false) {
  const outline = 'M-36 6 C-38 -18 -20 -30 0 -34 C16 -56 34 -50 34 -28 C40 -14 40 8 32 18 C18 34 -26 34 -36 6Z';
  const helmet = shape(outline, skin, rim(skin)) + line('M8 -34 Q24 -42 30 -26', light, 6);
  const both = rows([-18, -6, 9.6, light, light, 'turret'], [16, -6, 10.4, light, light, 'turret']);
  const eyes = away ? both.slice(1) : both;
  const turrets = eyes.map(([x, y, r]) => oval(x, y, r + 7, r + 8, light, rim(light))).join('');
  return [
    {
      slot: 'skull',
      bone: 'head',
      svg: place(place(helmet, { mirror: away }) + turrets + (away ? '' : clip(outline, cheeks(14, 25, 0))), { at }),
    },
    ...face(at, {
      eyes,
      mouth: away ? [20, 17, 9, darker(skin, 0.6)] : [-2, 16, 13, darker(skin, 0.6)],
    }),
  ];
}
function chameleon_walking({ skin, light, spots }, seen) {
  const front = seen === 'front';
  const side = front ? -1 : 1;
  const x = value => -side * value;
  const y = -62;
  const at = [x(-64), y - 22];
  const trunk = 'M-52 4 C-48 -26 -22 -46 6 -44 C34 -42 54 -20 60 8 C50 28 16 36 -10 34 C-34 32 -54 22 -52 4Z';
  const crest = Array.from({ length: 8 }, (_, n) =>
    oval(-34 + n * 11, -34 - 9 * Math.sin(((n + 1) / 9) * Math.PI), 7, 7, light, rim(light)),
  ).join('');
  const marks = spots_of(spots, rows([-14, -10, 10], [10, -16, 12], [32, -4, 9], [0, 12, 8], [24, 16, 9]));
  const hips = { leg_near_front: [-30, 22], leg_near_hind: [36, 22], leg_far_front: [-14, 18], leg_far_hind: [22, 18] };
  const legs = Object.entries(hips).map(([name, [a, b]]) =>
    paw(
      name,
      [x(a), y + b],
      place(gripping(name.includes('far') ? darker(skin, 0.16) : skin), { scale: [1, 1.22] }),
      !front,
    ),
  );
  const tail = { slot: 'tail', bone: 'tail', svg: place(curled(skin), { at: [x(50), y + 6], mirror: !front }) };
  const body = {
    slot: 'body',
    bone: 'torso',
    svg: place(crest + shape(trunk, skin, rim(skin)) + clip(trunk, marks, oval(0, 36, 60, 16, light)), {
      at: [0, y],
      mirror: !front,
    }),
  };
  const head = chameleon_head(at, { skin, light }, !front);
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, y] },
      torso: { parent: 'body', at: [0, y + 14] },
      tail: { parent: 'body', at: [x(50), y + 6] },
      neck: { parent: 'body', at: [x(-40), y] },
      ...face_bones('neck', at, [at[0] - side * 16, at[1] + 16]),
      ...Object.fromEntries(
        Object.entries(hips).map(([name, [a, b]]) => [name, { parent: 'body', at: [x(a), y + b] }]),
      ),
    },
    parts: front
      ? [shadow(76), tail, ...legs.slice(2), body, ...legs.slice(0, 2), ...head]
      : [shadow(76), ...head, ...legs.slice(2), body, tail, ...legs.slice(0, 2)],
    rig: { ahead: side, step: 30, followers: { tail: { hang: [40, 30], stiff: 0.1, most: 16 } } },
    ...boxed(116, 146),
  };
}
function chameleon_upright({ skin, light, spots }) {
  const y = -58;
  const at = [0, y - 66];
  const egg = 'M0 -48 C26 -48 38 -20 38 6 C38 34 20 46 0 46 C-20 46 -38 34 -38 6 C-38 -20 -26 -48 0 -48Z';
  const limbs = {
    arm_near: [30, y - 18, 'arm'],
    arm_far: [-30, y - 18, 'arm'],
    leg_near: [18, y + 32, 'leg'],
    leg_far: [-18, y + 32, 'leg'],
  };
  const arm = strand('M14 22 l1 11 M14 22 l10 6', skin, 8) + strand('M0 0 L14 22', skin, 12, 10);
  const drawn = Object.entries(limbs).map(([name, [a, b, kind]]) =>
    paw(name, [a, b], kind === 'arm' ? arm : stub(skin), a < 0),
  );
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, y + 32] },
      torso: { parent: 'body', at: [0, y + 32] },
      tail: { parent: 'body', at: [24, y + 22] },
      neck: { parent: 'body', at: [0, y - 38] },
      ...face_bones('neck', at, [0, at[1] + 24]),
      ...Object.fromEntries(Object.entries(limbs).map(([name, [a, b]]) => [name, { parent: 'body', at: [a, b] }])),
    },
    parts: [
      shadow(52),
      { slot: 'tail', bone: 'tail', svg: place(curled(skin), { at: [24, y + 20], scale: 0.95 }) },
      ...drawn.slice(2),
      {
        slot: 'body',
        bone: 'torso',
        svg: place(
          shape(egg, skin, rim(skin)) +
            clip(
              egg,
              oval(0, 10, 24, 36, light),
              spots_of(spots, rows([-32, -16, 8], [32, -10, 8], [-34, 14, 7], [34, 18, 7])),
            ),
          { at: [0, y] },
        ),
      },
      ...drawn.slice(0, 2),
      ...chameleon_head(at, { skin, light }),
    ],
    rig: { ahead: 0, step: 22 },
    ...boxed(92, 182),
  };
}
export const chameleon = (seen = 'front', colors = chameleon_colors) => ({
  origin: [0, 0],
  ...(seen === 'upright' ? chameleon_upright(colors) : chameleon_walking(colors, seen)),
});

// --- the snake ------------------------------------------------------------------------------------------------------
export const snake_colors = {
  green: { skin: '#8ccf4d', belly: '#f2eb9a', mark: '#4f9a3c' },
  blue: { skin: '#58b6d9', belly: '#dff3ee', mark: '#2f7ea8' },
  pink: { skin: '#f08fb0', belly: '#ffe3d6', mark: '#c75a86' },
  orange: { skin: '#f5a348', belly: '#fff0c2', mark: '#d06a2c' },
};

/// A chain of links from `from` towards the head; each turns at its joint with the previous one. Rims lie below all
/// skins.
function links(from, step, count, { skin, mark, belly }, width) {
  const at = n => [from[0] + step[0] * n, from[1] + step[1] * n];
  const name = n => `link_${n + 1}`;
  const all = Array.from({ length: count }, (_, n) => n);
  const wide = n => width(n / (count - 1));
  const stroke = (n, color, extra) => line(`M${at(n)} L${at(n + 1)}`, color, wide(n) + extra);
  const back = n =>
    n % 2
      ? ''
      : place(shape('M0 -10 Q13 0 0 10 Q-13 0 0 -10Z', mark), { at: at(n + 0.7), scale: wide(n) / 26, turn: 90 });
  const front = n =>
    line(`M${at(n)} L${at(n + 1)}`, belly, wide(n) * 0.56) +
    line(
      `M${at(n)[0] - wide(n) * 0.24} ${at(n + 0.5)[1]} q${wide(n) * 0.24} 4 ${wide(n) * 0.48} 0`,
      darker(belly, 0.2),
      2.4,
    );
  return {
    bones: Object.fromEntries(all.map(n => [name(n), { parent: n ? name(n - 1) : 'body', at: at(n) }])),
    parts: [
      ...all.map(n => ({ slot: `rim_${n + 1}`, bone: name(n), svg: stroke(n, pen(skin), 4) })),
      ...all.map(n => ({ slot: name(n), bone: name(n), svg: stroke(n, skin, 0) })),
      ...all
        .map(n => ({ slot: `mark_${n + 1}`, bone: name(n), svg: step[0] ? back(n) : front(n) }))
        .filter(part => part.svg),
    ],
    end: at(count),
    last: name(count - 1),
  };
}
function snake_head(at, parent, { skin, belly, mark }) {
  const eyes = rows(
    [-16, -8, 9.6, darker(skin, 0.14), skin, 'snake'],
    [13, -8, 10.2, darker(skin, 0.14), skin, 'snake'],
  );
  const tongue = line('M0 0 L0 13 M0 13 l-5 6 M0 13 l5 6', '#e8506a', 3.4);
  const where = [at[0] - 2, at[1] + 17];
  return {
    bones: { ...face_bones(parent, at, [at[0], at[1] + 14]), tongue: { parent: 'muzzle', at: where } },
    parts: [
      {
        slot: 'skull',
        bone: 'head',
        svg: place(
          shape(
            'M0 -30 C22 -30 34 -16 36 2 C36 22 18 29 0 29 C-18 29 -36 22 -36 2 C-34 -16 -22 -30 0 -30Z',
            skin,
            rim(skin),
          ) +
            oval(-1, 17, 21, 9, belly) +
            shape('M0 -29 Q10 -20 0 -12 Q-10 -20 0 -29Z', mark) +
            cheeks(9, 25),
          { at },
        ),
      },
      ...face(at, { eyes, mouth: [-1, 13, 11, darker(skin, 0.6), 'aside'] }),
      { slot: 'tongue', bone: 'tongue', svg: place(tongue, { at: where }), at_rest: false },
    ],
  };
}
/// `crawling` on the ground to the left, with its tail on the right; or `rising` out of its own coils, or without
/// `coils`, out of a basket.
export function snake(
  colors = snake_colors.green,
  seen = 'crawling',
  { count = seen === 'rising' ? 6 : 14, coils = true } = {},
) {
  const rising = seen === 'rising';
  const base = rising ? [0, -24] : [124, -14];
  const step = rising ? [0, -19] : [-16, 0];
  const chain = links(base, step, count, colors, share =>
    rising ? 32 - 6 * share : 9 + 25 * Math.min(1, share * 2.2) - 4 * share,
  );
  const top = [chain.end[0], chain.end[1] - 8];
  const head = snake_head(top, chain.last, colors);
  const { skin } = colors;
  const ring = (y, rx, ry) =>
    oval(0, y, rx, ry, skin, rim(skin)) +
    line(`M${-rx + 14} ${y + 5} Q0 ${y + ry + 5} ${rx - 14} ${y + 5}`, colors.mark, 4, { 'stroke-dasharray': '1 15' });
  const coil = {
    slot: 'coils',
    bone: 'body',
    svg: strand('M50 -12 Q78 -6 84 -22', skin, 11) + ring(-14, 62, 16) + ring(-30, 50, 14),
  };
  return {
    origin: [0, 0],
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: rising ? [0, -10] : base },
      ...chain.bones,
      ...head.bones,
    },
    parts: [shadow(rising ? 70 : 120), ...(rising && coils ? [coil] : []), ...chain.parts, ...head.parts],
    rig: { ahead: rising ? 0 : -1, links: count },
    ...(rising ? boxed(92, -top[1] + 40) : boxed(136, 70)),
  };
}

// --- fish -----------------------------------------------------------------------------------------------------------
export const fish_colors = {
  orange: { skin: '#ff9a3d', fin: '#ffb96b', band: '#fff6e6' },
  blue: { skin: '#4aa8e8', fin: '#ffd84f', band: '#2f7fc4' },
  pink: { skin: '#ff8fb3', fin: '#ffb8cf', band: '#ffd9e5' },
  yellow: { skin: '#ffd23f', fin: '#ffb02e', band: '#fff0a8' },
  green: { skin: '#63c78a', fin: '#a5e3b4', band: '#3da06a' },
  violet: { skin: '#a98be0', fin: '#d3bff5', band: '#8162c4' },
};
/// It swims to the left, with its middle at (0, 0). A `fry` is small and nearly all head.
export function fish({ skin, fin, band } = fish_colors.orange, { fry = false } = {}) {
  const long = fry ? 46 : 62;
  const outline =
    `M${-long} 2 C${-long} -30 -30 -46 0 -44 C32 -42 52 -22 ${long + 8} 0 C52 24 30 42 0 42 ` +
    `C-32 42 ${-long} 30 ${-long} 2Z`;
  const rays = (svg, lines) => shape(svg, fin, rim(fin)) + line(lines, darker(fin, 0.14), 2.6);
  const at = [fry ? -10 : -24, -2];
  const eyes = rows([-19, -7, 10, darker(skin, 0.14), skin, 'round'], [13, -7, 12, darker(skin, 0.14), skin, 'round']);
  const layer = (slot, svg, x, y) => ({ slot, bone: slot, svg: place(svg, { at: [x, y] }) });
  const stripes = fry ? '' : line('M16 -60 Q30 0 16 60 M42 -40 Q50 0 42 40', band, 11);
  const tail = rays(
    'M-8 0 C6 -12 20 -34 40 -36 C46 -24 36 -10 34 0 C36 10 46 24 40 36 C20 34 6 12 -8 0Z',
    'M10 -6 L30 -22 M12 0 L28 0 M10 6 L30 22',
  );
  const back = rays('M-26 10 C-22 -14 -4 -28 26 -22 C22 -10 26 0 32 10Z', 'M-8 2 L0 -14 M8 2 L14 -14');
  const side = rays('M-4 -8 C12 -14 28 -6 32 8 C20 16 4 14 -6 8Z', 'M6 -2 L22 2 M4 4 L16 9');
  return {
    origin: [0, 0],
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, 0] },
      torso: { parent: 'body', at: [0, 0] },
      tail: { parent: 'body', at: [long - 4, 0] },
      back_fin: { parent: 'body', at: [6, -38] },
      ...face_bones('torso', at, at),
      side_fin: { parent: 'torso', at: [14, 14] },
      low_fin: { parent: 'body', at: [10, 38] },
    },
    parts: [
      layer('tail', tail, long - 2, 0),
      layer('back_fin', back, 6, -40),
      layer('low_fin', place(side, { turn: 62 }), 10, 36),
      {
        slot: 'body',
        bone: 'torso',
        svg:
          shape(outline, skin, rim(skin)) +
          clip(outline, stripes, oval(0, 40, 52, 14, '#fff', { opacity: 0.28 })) +
          place(cheeks(10, 25), { at }),
      },
      ...face(at, { eyes, mouth: [-7, 13, 9, darker(skin, 0.55), 'merry'] }),
      layer('side_fin', side, 14, 14),
    ],
    rig: { ahead: -1, followers: { side_fin: { hang: [24, 6], stiff: 0.1, most: 30 } } },
    size: [200, 130],
    corner: [-84, -70],
    canvas: [-120, -110, 280, 220],
  };
}
