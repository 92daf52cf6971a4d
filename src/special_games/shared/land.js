// Shapes of land that goes by: hills whose height the game can compute, and endless ground.
import { shape } from '#workshop';

/// A single wave, highest in its middle.
export function hill(width, height, paint, more) {
  const crest = Array.from({ length: 41 }, (_, n) => {
    const share = n / 40;
    return `${share * width} ${height * (0.5 + 0.5 * Math.cos(2 * Math.PI * share))}`;
  });
  return shape(`M0 ${height} L${crest.join(' L')}Z`, paint, more);
}

/// The height of a band's edge along its width, ending where it began. Waves are [how often, how high, shift].
export const edge = (width, waves) => x =>
  waves.reduce((sum, [times, high, shift]) => sum + high * Math.sin((2 * Math.PI * times * x) / width + shift), 0);
/// Ground whose right end continues at its left one, `low` units below the picture's top.
export function band(width, height, low, rise, paint, more) {
  const points = Array.from({ length: 73 }, (_, n) => `${(n * width) / 72} ${low - rise((n * width) / 72)}`);
  return shape(`M0 ${height} L${points.join(' L')} L${width} ${height}Z`, paint, more);
}
