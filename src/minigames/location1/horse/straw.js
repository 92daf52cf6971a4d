// Hay by the handful.
import { gradient, line, random, shape } from '#workshop';

export const straw = ['#f7dc8a', '#ecc65c', '#dcb044', '#c89a35'];

/// A loose bundle lying on (0, 0), with stalks sticking out all around.
export function bunch(wide, high, count, seed = 'bunch') {
  const next = random(seed),
    half = wide / 2;
  const mound = `M${-half * 0.8} 0 C${-half * 0.9} ${-high * 0.6} ${-half * 0.4} ${-high * 0.9} 0 ${-high * 0.9} C${half * 0.4} ${-high * 0.9} ${half * 0.9} ${-high * 0.6} ${half * 0.8} 0 Q0 ${high * 0.16} ${-half * 0.8} 0Z`;
  const stalks = Array.from({ length: count }, (_, n) => {
    const across = (n / (count - 1)) * 2 - 1,
      up = next() * Math.sqrt(1 - across * across * 0.8),
      lean = (across * 0.13 + (next() - 0.5) * 0.28) * wide;
    return line(
      `M${across * half * 0.72} ${-up * high * 0.62} q${lean * 0.2} ${-high * 0.2} ${lean} ${-high * (0.16 + next() * 0.24)}`,
      straw[n % straw.length],
      Math.max(3, wide / 26),
    );
  });
  return shape(mound, gradient([straw[1], straw[2], straw[3]])) + stalks.join('');
}
