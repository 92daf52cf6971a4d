// Turns recipes of pictures, strips and backdrops into .png, and skeletons into .json, .atlas and their pages.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { edges, ground, icon, outline, by_hand, recolor, svg_document } from '../lib/index.js';
import { compile, pose_svg, with_poses } from '../lib/skeleton.js';
import { fingerprint } from '../lib/sources.js';
import { stand_in } from '../lib/stand-ins.js';

const pair = value => (Array.isArray(value) ? value : [value, value]);
const joined = art => [art].flat(9).join('');
const document = (art, width, height, left = 0, top = 0) =>
  svg_document(art, { width, height, viewBox: `${left} ${top} ${width} ${height}` });

/// The icon of a recipe in the middle of its box, with room for a shadow and a rim.
function fitted_icon({ icon: name, shadow, rim = 0, color, turn, mirror }, [width, height]) {
  const edge = pair(rim)[0] * 2 + 1;
  const low = shadow ? height * 0.05 : 0;
  return icon(name, {
    at: [width / 2, (height - low) / 2],
    size: [width - edge, height - edge - low],
    color,
    turn,
    mirror,
  });
}

function still({ art, rim, shadow, color, ...given }, size) {
  let drawing = given.icon
    ? fitted_icon({ ...given, rim, shadow, color }, size) + joined(art ?? '')
    : color
      ? recolor(joined(art), color)
      : joined(art);
  if (rim) drawing = outline(drawing, ...[rim].flat());
  const [width, height] = size;
  return shadow ? ground(width / 2, height * 0.95, width * 0.9, height * 0.1) + drawing : drawing;
}

/// A scene is drawn in the room's coordinates and extends beyond all its edges.
function backdrop_job({ art, shown, exact }) {
  const { left, top, right, bottom } = edges;
  const [width, height] = [right - left, bottom - top];
  const density = 1.5 * shown;
  return {
    draw: {
      svg: document(by_hand(joined(art)), width, height, left, top),
      note: `density ${density}`,
      ...(!exact && { hand: 1.5, brush: true }),
      pixels: [width * 1.5, Math.round(height * 1.5)],
    },
  };
}

/// Things to read or press look printed, not hand-drawn. So do frames, since wobbly edges would pull at their
/// neighbours.
const printed = file =>
  /^ui\/|button|btn|panel|progress|fact_bg|archive\/closed|_bar(?![a-z])|_star|_tray|frame/i.test(file);
const crisp = ({ file, frames = [] }, art) => frames.length > 1 || art.includes('<text') || printed(file);

function picture_job(made) {
  const size = pair(made.size).map(Math.ceil);
  const [width, height] = size;
  const frames = made.frames ?? [undefined];
  const density = made.density ?? 2;
  const art = frames
    .map((frame, n) => {
      const drawing = still({ ...made, art: frame ?? made.art }, size);
      return frames.length === 1
        ? drawing
        : `<svg x="${n * width}" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`;
    })
    .join('');
  const exact = crisp(made, art);
  const note = [
    `density ${density}`,
    made.origin && `origin ${made.origin.join(' ')}`,
    frames.length > 1 && `frames ${frames.length}`,
  ];
  return {
    draw: {
      svg: document(exact ? art : by_hand(art), width * frames.length, height),
      note: note.filter(Boolean).join(' '),
      ...(!exact && { hand: density }),
      ...(!/<text|class="unlit"/.test(art) && !made.rim && !printed(made.file) && { light: density }), // a rim makes a sticker
      pixels: [Math.round(width * density) * frames.length, Math.round(height * density)],
    },
  };
}

/// A figure as wide as the room is drawn as coarsely as a backdrop.
const density_for = figure => (pair(figure.size)[0] > 1000 ? 1.5 : 2);

function skeleton_job({ file, figure, density = density_for(figure), pages, least_pages = 1 }) {
  const name = file.replace(/^.*\/|\.json$/g, '');
  const compiled = compile(figure);
  const { skeleton, layers, canvas } = compiled;
  const light = !figure.regions && !printed(file);
  return {
    skeleton,
    pack: {
      layers: light ? with_poses(compiled, figure.origin, density) : layers,
      density,
      least_pages,
      light,
      page: pages ?? `${name}.png`,
      pixels: [Math.round(canvas[2] * density), Math.round(canvas[3] * density)],
    },
  };
}

/// What a contact sheet shows: a picture once, a skeleton at several moments of each animation and in each skin.
function cells_of(full, file) {
  const name = file.replace(/^.*\/|\.\w+$/g, '');
  if (full.kind !== 'skeleton') {
    const {
      svg,
      pixels: [width, height],
    } = (full.kind === 'backdrop' ? backdrop_job(full) : picture_job(full)).draw;
    return [{ label: name, size: [width, height], svg }];
  }
  const { figure } = full;
  const skins = [...new Set(figure.parts.map(part => part.skin ?? 'default'))];
  const cell = (label, ...which) => ({
    label,
    size: figure.size,
    svg: document(pose_svg(figure, ...which), ...figure.size, ...(figure.corner ?? [])),
  });
  return [
    ...Object.entries(figure.animations ?? {}).flatMap(([animation, { frames }]) =>
      [0, 0.25, 0.5, 0.75].map(part =>
        cell(`${name}: ${animation} ${Math.round(frames * part)}`, animation, Math.round(frames * part)),
      ),
    ),
    ...skins.filter(skin => skin !== 'default').map(skin => cell(`${name}: ${skin}`, undefined, 0, skin)),
  ];
}

const says_nothing = made => (made.kind === 'skeleton' ? !made.figure : !(made.icon || made.art || made.frames));

export function plan({ recipes, assets, out, press, version, tools }) {
  const standing_in = fingerprint(fileURLToPath(new URL('../lib/stand-ins.js', import.meta.url)));
  const known = new Map(
    assets.filter(({ kind }) => ['picture', 'skeleton'].includes(kind)).map(row => [row.name, row]),
  );
  const made = recipes.filter(({ kind }) => ['picture', 'strip', 'backdrop', 'skeleton'].includes(kind));
  const written = new Map();
  for (const recipe of made) if (!written.has(recipe.file)) written.set(recipe.file, recipe);
  const missing = [...known.values()]
    .filter(({ name }) => !written.has(name))
    .map(({ name, kind }) => ({ kind, file: name, where: 'workshop/assets.tsv' }));

  return [...made, ...missing].map(recipe => {
    const { file, where, source } = recipe;
    const empty = (recipe.empty ??= says_nothing(recipe));
    // Only done on demand, so that making one picture does not compose all the others.
    const job = () => {
      const first = written.get(file);
      if (first && first !== recipe) throw new Error(`it has a recipe already, in ${first.where}`);
      const full = empty ? stand_in(recipe, known.get(file)) : recipe;
      if (['picture', 'strip'].includes(full.kind) && !full.size)
        throw new Error('expected a size: 120 or [width, height]');
      if (full.kind === 'backdrop') return backdrop_job(full);
      return full.kind === 'skeleton' ? skeleton_job({ ...full, file }) : picture_job(full);
    };
    const own = (source ? fingerprint(source) : JSON.stringify(known.get(file)) + standing_in) + tools;
    return {
      name: file,
      where,
      stand_in: empty,
      fingerprint: own,
      cells: () => cells_of(empty ? stand_in(recipe, known.get(file)) : recipe, file),
      plan() {
        const { skeleton, draw, pack } = job();
        return {
          key: JSON.stringify([version, skeleton, draw, pack]),
          async make() {
            mkdirSync(dirname(out(file)), { recursive: true });
            if (draw) return (await press.ask({ draw: { ...draw, file: out(file) } })).files;
            writeFileSync(out(file), JSON.stringify(skeleton));
            return [
              out(file),
              ...(await press.ask({ pack: { ...pack, atlas: out(file.replace(/json$/, 'atlas')) } })).files,
            ];
          },
        };
      },
    };
  });
}
