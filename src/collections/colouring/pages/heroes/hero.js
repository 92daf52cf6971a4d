// What all heroes are made of. A hero plays the chief part on a page and nowhere else. It is drawn around (0, 0), the
// ground below the middle, in few and large areas, and has `does`: `start` is its one great moment, `idle` what goes on
// for ever. The first pose is the page to colour.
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

/// Through poses at given frames; eyes shut at the frames `blinks`.
export const acted = (keys, ...blinks) => ({
  frames: keys.at(-1)[0] + 1, // the last pose is kept, too
  pose: (t, rig, frame) => together(through(keys)(t, rig, frame), blinking(frame, ...blinks)),
});
export const glad = { lids: 'happy', mouth: 'laugh' };
