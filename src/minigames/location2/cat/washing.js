// A cat that washes her face: for this, one of her front paws is nearest.
import { also, animals, four_legged, hold, wash } from '#puppets';

const standing = four_legged(animals.cat);
const is_arm = ({ slot }) => slot.startsWith('front_near') && !slot.endsWith('root');
export const clean_cat = {
  ...standing,
  parts: [...standing.parts.filter(part => !is_arm(part)), ...standing.parts.filter(is_arm)],
};

/// She bends down to her paw and rubs her cheek with it.
export const washing = (given = {}) =>
  also(wash(given), (t, { ahead, step }) => {
    const up = hold(t, 0.05, 0.2, 0.8, 0.95);
    return {
      head: { move: [0, 12 * up] },
      feet: { front_near: { at: [ahead * step * 0.2 * up, -step * 0.5 * up], turn: -ahead * 170 * up } },
    };
  });
