// What is made of ostrich feathers: a boa, a handbag and a fan. The child puts the feathers on and colours them.
import { backdrop, box, circle, gradient, line, oval, picture, place, props, scene, shape } from '#workshop';
import { bird, looks } from '#puppets';

const folder = 'games/ostrich/mini3/sprites/';
const thing = (name, size, art) =>
  picture(`${folder}${name}.png`, { size, art: place(art, { at: [size[0] / 2, size[1] / 2] }) });

/// A plume, its tip up and curled over. White, so that any colour can be laid over it.
const vane =
  'M0 50 C-16 50 -36 34 -39 14 L-26 15 C-44 0 -46 -18 -39 -32 L-27 -27 C-36 -52 -20 -74 6 -77 ' +
  'C34 -78 46 -58 35 -48 C44 -36 44 -20 38 -8 L27 -10 C42 6 30 46 0 50Z';
const barbs = [38, 28, 18, 8, -2, -12, -22, -32, -42]
  .map((y, n) => `M0 ${y} Q${-14 + n} ${y - 3} ${-28 + n} ${y - 13} M0 ${y} Q14 ${y - 3} 27 ${y - 13}`)
  .join(' ');
const plume =
  line('M-3 78 Q-3 60 0 44', '#a99bb5', 8) +
  shape(vane, gradient(['#ffffff', '#f1ecf5']), { stroke: '#a99bb5', 'stroke-width': 4, 'stroke-linejoin': 'round' }) +
  line(barbs, '#dcd3e4', 2.5) +
  line('M0 50 C2 10 -6 -34 10 -60', '#b5a8c1', 5);
/// Where a plume is missing.
const gap =
  shape(vane, '#fff3a0', { opacity: 0.75 }) +
  line(vane, '#ffffff', 9, { 'stroke-linejoin': 'round' }) +
  line(vane, '#f0a01e', 5, { 'stroke-dasharray': '11 10', 'stroke-linejoin': 'round' });

// --- what they are put on ----------------------------------------------------------------------------------------------
const ribbon = 'M-101 113 C-150 60 -170 -30 -110 -78 C-50 -112 60 -118 112 -76 C150 -44 166 10 145 61';
/// The ostrich that gets the boa. It lies on her shoulders, behind her neck.
const lady = is_seen =>
  place(
    bird(looks.ostrich, 'upright')
      .parts.filter(({ slot, at_rest }) => at_rest !== false && slot !== 'shadow' && is_seen(slot))
      .map(({ svg }) => svg)
      .join(''),
    { at: [4, 118], scale: 1.6 },
  );
const above_shoulders = slot => ['neck', 'crest', 'skull', 'eyes', 'pupils', 'mouth'].includes(slot);
const boa =
  lady(slot => !above_shoulders(slot)) +
  line(ribbon, '#8f4f9c', 44) +
  line(ribbon, '#c07acb', 36) +
  line(ribbon, '#e3b0ea', 8, { 'stroke-dasharray': '2 26' }) +
  lady(above_shoulders);

const leather = { stroke: '#8a3f2e', 'stroke-width': 4, 'stroke-linejoin': 'round' };
const handbag =
  line('M-92 -14 C-96 -140 122 -140 122 -14', '#8a3f2e', 22) +
  line('M-92 -14 C-96 -140 122 -140 122 -14', '#e58a5c', 14) +
  shape(
    'M-118 -16 H148 C176 40 186 96 160 122 Q140 140 15 140 Q-110 140 -130 122 C-156 96 -146 40 -118 -16Z',
    gradient(['#f2a878', '#d9704a']),
    leather,
  );
const crossbar =
  box(-140, -14, 280, 28, gradient(['#ffe28a', '#e9b23c']), { round: 14, stroke: '#b07d1e', 'stroke-width': 3.5 }) +
  line('M-122 -5 H122', '#fff6cf', 4, { opacity: 0.8 });

const sticks = [-66, -44, -22, 0, 22, 44, 66];
const fan =
  sticks.map(turn => place(line('M0 0 V-132', '#8a5a34', 15) + line('M0 0 V-130', '#e3b27c', 9), { turn })).join('') +
  shape('M-112 -50 A122 122 0 0 1 112 -50 L66 -30 A74 74 0 0 0 -66 -30Z', gradient(['#f7a8bf', '#e2708f']), {
    stroke: '#b2486a',
    'stroke-width': 4,
    'stroke-linejoin': 'round',
  }) +
  circle(0, 0, 17, '#ffd34d', { stroke: '#c98f22', 'stroke-width': 4 });
const ball =
  circle(0, 0, 25, glowing('#ffe28a'), { stroke: '#d9a02e', 'stroke-width': 3 }) +
  circle(-8, -9, 6, '#ffffff', { opacity: 0.8 });
function glowing(color) {
  return gradient(['#fff3c0', color]);
}

// --- the palette: the game counts on a swatch every 65 units -------------------------------------------------------------
const colors = ['#fddd18', '#3d95e9', '#a8dd20', '#cc3333', '#f77c14', '#8f8f8f'];
const palette =
  box(-41, -202, 82, 404, gradient(['#f2d3a4', '#d9a868']), { round: 34, stroke: '#a9743c', 'stroke-width': 5 }) +
  colors
    .map(
      (color, n) =>
        circle(0, -163 + 65 * n, 25, color, { stroke: '#ffffff', 'stroke-width': 4 }) +
        oval(-8, -172 + 65 * n, 8, 5, '#ffffff', { opacity: 0.55 }),
    )
    .join('');
/// Full of plumes, of which the foremost can be taken.
const basket_back =
  oval(0, 0, 92, 20, '#c58747') +
  oval(0, 2, 82, 15, '#7a4f2a') +
  [-30, 30, -16, 16]
    .map(turn => place(plume, { at: [turn * 1.7, -34 - (30 - Math.abs(turn)) * 0.7], turn, scale: 0.8 }))
    .join('');
const ring = circle(0, 0, 30, null, { stroke: '#5a3a1c', 'stroke-width': 6 });

export const crafts_game = [
  backdrop('games/ostrich/rm_ostrich_game3.png', scene('room window rug', { horizon: 380 })),
  thing('feather', [104, 164], plume),
  thing('feather_gap', [104, 164], gap),
  thing('boa', [380, 620], boa),
  thing('women_bag', [380, 290], handbag),
  thing('crossbar_bag', [290, 36], crossbar),
  thing('fan', [290, 290], fan),
  thing('boa_ball', [60, 60], ball),
  thing('palette', [92, 414], palette),
  thing('outline', [70, 70], ring),
  thing('basket_osrt_3', [220, 130], place(props.basket_front(186, '#d99a55', 112), { at: [0, 58] })),
  thing('basket_osrt_3_back', [220, 200], place(basket_back, { at: [0, 75] })),
];
