// Scenes that fill a room, described in a few words: scene('meadow fence trees sun').
//
// Everything is in the room's own coordinates, 1024 by 575, and continues far enough that no screen shows an edge.
// Where children's hands work it stays calm; things stand along the horizon and at the sides.
import { edges, room } from './edges.js';
import { indoors } from './interiors.js';
import { near, outdoor, outdoors, seen_in, times } from './landscapes.js';
import { foreground } from './foreground.js';
import { flying, landmarks, smaller } from './landmarks.js';
import { far_house, houses, lands } from './lands.js';
import { furniture } from './furniture.js';
import * as things from './scenery.js';
import {
  box,
  circle,
  clip,
  darker,
  edge,
  glow,
  gradient,
  grounded,
  lighter,
  line,
  oval,
  place,
  random,
  recolor,
  rows,
  shape,
  shone_on,
  soft,
  sunlit,
  unlit,
} from './shapes.js';

export { edges, room };
const { left, top, right, bottom } = edges;
const width = right - left;

const lit = (x, y, r) => circle(x, y, r, glow(['#fff7cf88', '#fff7cf00']));

// --- what can stand there ------------------------------------------------------------------------------------------
/// A single thing, at its usual place or where the word puts it.
const one =
  (draw, usual, y) =>
  ({ horizon, x = usual }) => [{ foot: y, art: place(draw(), { at: [x, horizon + y] }) }];
/// Several things along the horizon. Their places and sizes vary a little from picture to picture. Nearer ones cover
/// farther ones.
const row =
  (draw, spots) =>
  ({ horizon, next, land, shore }) => {
    const mirrored = next() > 0.5;
    return spots.map(([x, y, size = 1]) => {
      const at = [(mirrored ? room.width - x : x) + 36 * (next() - 0.5), horizon + y + shore];
      return { foot: y, art: place(draw(next, land), { at, scale: size * (0.85 + 0.3 * next()) }) };
    });
  };
/// From edge to edge, with a gap where a path comes through.
const border =
  draw =>
  ({ horizon, gate }) => {
    const art = gate ? draw(left, gate - 34) + draw(gate + 34, right) : draw(left, right);
    return [{ foot: 42, art: place(art, { at: [0, horizon + 42] }) }];
  };
const green = next => ['#6fb83f', '#7cc447', '#5fae4a'][Math.floor(next() * 3)];

/// A landmark is as large as the sky leaves room for. At the sea it floats. `down` is how far in front of the horizon it
/// stands: more than 42 is in front of what encloses the place.
const landmark =
  (draw, size = 1, down = 18) =>
  ({ horizon, shore, x = 560 }) => [
    {
      foot: shore ? -20 : down,
      art: place(draw(shore), {
        at: [x, horizon + (shore ? -14 : down)],
        scale: size * Math.min(1.25, Math.max(0.6, horizon / 150)),
      }),
    },
  ];

/// In the sky, behind the hills.
const lights = {
  sun: ({ horizon, sun }) => place(things.sun(), { at: [sun, Math.min(92, horizon / 2.2)], scale: 0.84 }),
  moon: ({ x = 150 }) =>
    circle(x, 96, 150, glow(['#fff9d688', '#fff9d600'])) +
    circle(x, 96, 48, '#fff3c4') +
    circle(x - 16, 84, 10, '#f0e0a4') +
    circle(x + 14, 108, 7, '#f0e0a4'),
  // The whole arch is seen, also under a low sky.
  rainbow({ horizon, x = 560 }) {
    const high = Math.min(330, horizon + 76);
    const wide = 4 + high / 36;
    const bows = ['#ff6b6b', '#ffa53f', '#ffe348', '#74dc62', '#4fb6fa', '#b486f5'].map((color, n) =>
      circle(x, horizon + 90, high - wide * n, 'none', { stroke: color, 'stroke-width': wide + 1 }),
    );
    return place(bows, { opacity: 0.88 });
  },
  // Rows of clouds: small ones near the hills, larger ones above, and two rows that only tall screens show. The sun and
  // what flies have the sky for themselves.
  clouds: ({ horizon, next, aloft, sky_below }) =>
    rows([0.88, 6, 0.4], [0.5, 5, 1], [-0.5, 4, 1], [-1.2, 4, 1])
      .flatMap(([low, count, size]) =>
        Array.from({ length: count }, (_, n) => {
          const at = [left + ((n + 0.3 + 0.4 * next()) * width) / count, (horizon - 50) * (low + 0.2 * (next() - 0.5))];
          const wide = size * Math.min(200, 0.95 * horizon) * (0.7 + 0.4 * next());
          if (aloft.some(x => Math.abs(at[0] - x) < wide / 2 + 70)) return '';
          return place(things.heaped_cloud(wide, next, sky_below), {
            at,
            mirror: next() > 0.5,
            opacity: size < 1 ? 0.7 : 0.95,
          });
        }),
      )
      .join(''),
};

const props = {
  trees: row(
    (next, land) => land.tree(next),
    rows([-120, 18, 0.9], [40, 22, 0.95], [118, 14, 0.7], [880, 18, 0.8], [972, 26, 1.05], [1130, 20, 0.95]),
  ),
  firs: row(
    next => things.fir(200, next() > 0.5 ? '#3f8f5a' : '#4b9c63'),
    rows([-120, 20], [30, 24, 1.05], [112, 14, 0.75], [872, 14, 0.75], [960, 26, 1.1], [1120, 22]),
  ),
  snowy_firs: row(
    next => things.fir(200, next() > 0.5 ? '#3f8f7a' : '#4b9c8a', true),
    rows([-120, 20], [30, 24, 1.05], [112, 14, 0.75], [872, 14, 0.75], [960, 26, 1.1], [1120, 22]),
  ),
  palms: row(() => things.palm(270), rows([-90, 30], [60, 34, 1.05], [930, 28, 1.1], [1110, 36])),
  acacias: row(() => things.acacia(230), rows([-90, 20], [120, 14, 0.8], [880, 22, 1.05], [1120, 18])),
  cacti: row(() => things.cactus(150), rows([-60, 24], [70, 20, 0.9], [900, 14, 0.7], [980, 30, 1.1], [1120, 20])),
  bushes: row(next => things.bush(130, green(next)), rows([-90, 34], [70, 30, 0.9], [960, 34], [1130, 40, 1.1])),
  berries: row(
    next => things.bush(130, green(next), '#ff6b6b'),
    rows([-90, 34], [64, 32, 0.95], [966, 34], [1130, 40, 1.1]),
  ),
  rocks: row(() => things.rock(90), rows([-60, 40], [52, 46, 0.8], [900, 30, 0.6], [985, 52], [1130, 50, 1.2])),
  flowers: ({ horizon, next }) =>
    [...Array(26)]
      .map((_, n) => {
        const x = n % 2 ? left + next() * 250 : right - next() * 250;
        return place(
          things.flower(30, ['#ffffff', '#ffb3cf', '#ffe27a', '#c9b6ff'][n % 4], n % 4 === 2 ? '#ff9d3c' : undefined),
          { at: [x, horizon + 60 + next() * 300] },
        );
      })
      .join(''),
  fence: border(things.fence),
  pickets: border(things.pickets),
  hedge: border(things.hedge),
  field_stones: border(things.field_stones),
  barn_house: one(() => things.barn_house(230), 226, 20),
  cottage: one(() => things.cottage(170), 300, 14),
  windmill: one(() => things.windmill(190), 790, 12),
  hay: row(() => things.hay(190), rows([930, 44], [1120, 60, 1.2], [-80, 56])),
  bales: row(() => things.bale(110), rows([70, 44], [-50, 50], [960, 46], [1090, 52])),
  reeds: row(
    () => things.reeds(100),
    rows([24, 70], [70, 48, 0.8], [960, 50, 0.85], [1000, 74], [-70, 90], [1110, 80]),
  ),
  // Shows the land outside, and throws light on the floor.
  window({ horizon, land, next, x = 236 }) {
    const size = Math.min(1, horizon / 340);
    const view =
      box(-78, -78, 156, 156, gradient(['#7cc8f2', '#d5f1fb', land.light])) +
      place(things.cloud(70), { at: [20, -30] }) +
      place(land.tree(next), { at: [-44, 66], scale: 0.5 }) +
      oval(-30, 96, 120, 50, lighter(land.grass, 0.15)) +
      oval(70, 100, 110, 44, land.grass);
    const fabric =
      shape('M-112 -104 H-30 Q-40 -20 -88 24 L-84 92 H-112Z', land.cloth) +
      line('M-92 -98 Q-92 -40 -100 14 M-66 -98 Q-70 -34 -92 18', darker(land.cloth, 0.1), 3) +
      line('M-112 22 H-84', lighter(land.cloth, 0.5), 7);
    const curtains = sunlit(fabric + place(fabric, { mirror: true }) + line('M-124 -104 H124', '#b98456', 8), 7);
    const art =
      lit(0, 0, 260) +
      box(-92, -92, 184, 184, '#ffffff', { round: 14 }) +
      clip('M-78 -78h156v156h-156z', view) +
      line('M0 -78 V78 M-78 0 H78', '#ffffff', 9) +
      sunlit(box(-104, 88, 208, 16, '#fffaf0', { round: 6 }), 5) +
      curtains;
    const corner = (right, down) => `${(right - 1) * 92 + down * 62} ${down * 62}`;
    const sunlight = rows([0, 0], [1.07, 0], [0, 1.07], [1.07, 1.07]).map(([right, down]) =>
      shape(
        `M${corner(right, down)}L${corner(right + 1, down)}L${corner(right + 1, down + 1)}L${corner(right, down + 1)}Z`,
        '#fff6cc',
      ),
    );
    return [
      { foot: -1000, art: place(art, { at: [x, Math.min(160, horizon - 190 * size)], scale: size }) },
      { foot: -900, art: place(sunlight, { at: [x, horizon + 22], opacity: 0.4 }) },
    ];
  },
  shelf: ({ horizon, x = 800 }) =>
    place(
      sunlit(
        box(-110, 0, 220, 14, '#b98456', { round: 6 }) +
          rows([-80, 26, 62], [-50, 22, 54], [-24, 24, 66])
            .map(([left, wide, high], n) => {
              const color = ['#f07a6a', '#6ab7e8', '#ffd05c'][n];
              return (
                box(left, -high, wide, high, color, edge(color)) +
                line(`M${left + 5} ${14 - high} h${wide - 10} M${left + 5} -12 h${wide - 10}`, lighter(color, 0.45), 3)
              );
            })
            .join('') +
          circle(56, -26, 26, '#8ed07a') +
          line('M34 -38 Q56 -26 78 -38 M34 -14 Q56 -26 78 -14', '#ffffff', 4),
        7,
      ),
      { at: [x, horizon - 180] },
    ),
  pictures: ({ horizon, land, x = 500 }) =>
    rows([-52, 0, 84, 104], [56, 16, 92, 72])
      .map(([dx, dy, wide, high]) => {
        const [from, to] = [x + dx - wide / 2, Math.min(70, horizon - 290) + dy - high / 2];
        return (
          sunlit(box(from, to, wide, high, '#d9a066', { round: 6 }), 5) +
          clip(
            `M${from + 8} ${to + 8}h${wide - 16}v${high - 16}h${16 - wide}Z`,
            box(from, to, wide, high, '#d9f1fb') +
              circle(from + wide * 0.68, to + high * 0.36, 10, '#ffd34d') +
              oval(from + wide * 0.3, to + high, wide * 0.6, high * 0.36, land.grass),
          )
        );
      })
      .join(''),
  plant: ({ horizon, land, next, x = 60 }) => [
    {
      foot: 24,
      art: place(
        oval(0, 0, 50, 9, '#3b2a14', { opacity: 0.18 }) +
          place(foreground('leaves', next, land), { at: [0, -52] }) +
          shape('M-38 -62 H38 L28 0 H-28Z', gradient(['#f0a070', '#d97f52'])) +
          box(-43, -70, 86, 18, '#f4b085', { round: 6 }),
        { at: [x, horizon + 24] },
      ),
    },
  ],
  rug({ horizon, land, x = 512 }) {
    const deep = room.height - horizon;
    return rows([340, 0.1], [318, 0.75], [292, 0.4], [190, 0.52])
      .map(([wide, pale]) => oval(x, horizon + 0.58 * deep, wide, (wide * deep) / 1150, lighter(land.cloth, pale)))
      .join('');
  },
  lamp: ({ x = 800 }) =>
    line(`M${x} ${top} V40`, '#8a6a50', 5) +
    lit(x, 90, 260) +
    place(soft('M-40 84 Q-36 40 0 36 Q36 40 40 84Z', '#ffc95c', 6), { at: [x, 0] }) +
    circle(x, 92, 14, '#fff6cf'),
  ...Object.fromEntries(
    Object.entries(flying).map(([name, [draw, up]]) => [
      name,
      ({ horizon, x = 560 }) => {
        const colored = recolor(draw(), { '#f47f8c': ['#f47f8c', '#6fb1ea', '#a98be0'][x % 3] });
        return [
          { foot: -100, art: place(colored, { at: [x, horizon * (1 - up)], scale: Math.min(1, horizon / 200) }) },
        ];
      },
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(landmarks).map(([name, draw]) => [name, landmark(draw, smaller[name], name === 'swing' ? 48 : 18)]),
  ),
  ...Object.fromEntries(
    Object.entries(furniture).map(([name, draw]) => [
      name,
      ({ horizon, land, x = 860 }) => [{ foot: 8, art: place(draw(land), { at: [x, horizon + 8] }) }],
    ]),
  ),
  // Far away, where the path begins: cow_house, bee_house, …
  ...Object.fromEntries(
    Object.entries(houses).map(([name, { animal }]) => [name, one(() => far_house(animal), 300, 26)]),
  ),
};

/// The first word is the place, the others are things in it: 'meadow sun fence cow_house'. An animal's house brings a
/// path, and the light and plants of its land. 'cow_house@640' puts it at x 640; this works for all single things.
/// `land` names the land if there is no house. Outdoors, words like 'evening' or 'autumn' set the time. `add` is more
/// art, in the room's coordinates, and `horizon` is the line where ground or floor begin. Without `sky` the room's own
/// shows through, without `corners` no large plants grow there, and `corners: 'left'` leaves the right one free. `wall` is the colour of a room's or barn's wall,
/// `posts` are the x of its posts, and without `corner` a room has no side wall.
export function scene(
  words,
  {
    add = '',
    horizon,
    land,
    seed = `${words} ${horizon}`,
    sky = true,
    corners = true,
    corner = true,
    wall,
    posts,
  } = {},
) {
  const [where, ...rest] = words.split(/\s+/);
  if (!outdoors[where] && !indoors[where])
    throw new Error(
      `there is no scene '${where}', only ${[...Object.keys(outdoors), ...Object.keys(indoors)].join(', ')}`,
    );
  const named = Object.fromEntries(rest.map(word => word.split('@')).map(([name, x]) => [name, x && Number(x)]));
  const odd = Object.keys(named).find(name => !props[name] && !lights[name] && !times[name]);
  if (odd) throw new Error(`scene '${words}': nothing is called '${odd}', only ${scene_words.things.join(', ')}`);

  const house = Object.keys(named).find(name => houses[name]);
  const {
    sky: time_sky,
    light_of_day = '#ffffff',
    ...season
  } = Object.assign({}, ...Object.keys(named).map(name => times[name]));
  const own_land = { ...(lands[land] ?? houses[house]?.land ?? outdoors[where]?.land ?? lands.farm), ...season };
  const look = outdoors[where] && seen_in(own_land, outdoors[where], time_sky);
  const around = {
    horizon: horizon ?? (look ? 258 : 350),
    land: own_land,
    gate: house && (named[house] ?? 300),
    way: houses[house]?.way,
    rightmost: Math.max(0, ...Object.values(named).map(x => x ?? 0)),
    shore: look?.sea ? 36 : 0, // nothing grows in the surf
    sky_below: look?.sky,
    sun: 'sun' in named ? (named.sun ?? 124) : undefined,
    aloft: ['balloon', 'airship', 'kite', 'sun'].filter(name => name in named).map(name => named[name] ?? 124),
    next: random(seed),
    seed,
    sky,
    corners,
    corner,
    wall,
    posts,
  };
  const drawn = from => Object.entries(named).flatMap(([name, x]) => from[name]?.({ ...around, x }) ?? []);
  const stands = drawn(props).map(thing => (thing.art ? thing : { foot: -1000, art: thing }));
  const [above, land_below] = look ? outdoor(look, { ...around, lights: drawn(lights) }) : ['', indoors[where](around)];
  const standing = shone_on(
    stands.sort((a, b) => a.foot - b.foot).map(({ art, foot }) => (foot > -900 ? sunlit(art) : art)),
    look?.moonlight ?? '#ffffff',
  );
  const light = look ? light_of_day : lighter(light_of_day, 0.6);
  return unlit(
    clip(
      `M${left} ${top} H${right} V${bottom} H${left}Z`,
      above,
      // Shades on the ground are found by their colour, so before the light changes it.
      shone_on(grounded([land_below, standing, look ? near(look, around) : '', add].flat(9).join('')), light),
    ),
  );
}
export const scene_words = {
  places: [...Object.keys(outdoors), ...Object.keys(indoors)],
  things: Object.keys({ ...lights, ...props, ...times }),
};
