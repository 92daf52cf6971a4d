// What all heroes have in common. A hero plays the main part on one page and appears nowhere else. It is drawn around
// (0, 0), with the ground below the middle, in a few large areas. In `does`, `start` is its one great moment and `idle`
// what it keeps doing afterwards. The first pose is the page to colour.
import { place } from '#workshop';
import { blinking, eye, lid, mouths, pupil, through, together } from '#puppets';

export const fine = '#3a2a24'; // lines within an area
export const mirrored = art => place(art, { mirror: true });

export const drawing = (bones, parts) => ({ size: [400, 400], corner: [-200, -400], origin: [0, 0], bones, parts });
export const piece = (slot, svg, bone = slot) => ({ slot, bone, svg });
export const hidden = (slot, svg, bone = slot) => ({ slot, bone, svg, at_rest: false });

/// Eyes that look about and blink, and a mouth, all on the bones `head` and `look`. An eye is [x, y, size].
export const face = (places, skin, mouth) => {
  const eyes = places.map(place => [...place, skin, skin]);
  return [
    piece('eyes', eyes.map(eye).join(''), 'head'),
    piece('pupils', eyes.map(pupil).join(''), 'look'),
    ...['shut', 'happy'].map(name => ({ ...hidden('lids', lid(name, eyes), 'head'), attachment: name })),
    ...(mouth
      ? ['smile', 'laugh', 'open'].map(name => ({
          ...piece('mouth', mouths[name]([...mouth, fine]), 'head'),
          attachment: name,
          at_rest: name === 'smile',
        }))
      : []),
  ];
};

/// Moves through poses at given frames; at the frames `blinks` the eyes shut.
export const acted = (keys, ...blinks) => ({
  frames: keys.at(-1)[0] + 1, // so that the last pose is kept, too
  pose: (t, rig, frame) => together(through(keys)(t, rig, frame), blinking(frame, ...blinks)),
});
export const glad = { lids: 'happy', mouth: 'laugh' };
