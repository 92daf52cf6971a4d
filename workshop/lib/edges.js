import { box } from './shapes.js';

export const room = { width: 1024, height: 575 };
/// The area that backdrops cover, larger than the room: left, top, right, bottom.
export const edges = { left: -188, top: -263, right: 1212, bottom: 838 };

/// Fills everything between two heights, from edge to edge.
export const fill = (from, to, paint) => box(edges.left, from, edges.right - edges.left, to - from, paint);
