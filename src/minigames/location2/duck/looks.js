// What all the ducks here share: either of their two looks, seen from both sides.
import { also_as, bird, both_views, looks } from '#puppets';

/// Every duck can also wear the drake's colours.
export const in_both = make => also_as(make(looks.duck), 'skin', make(looks.mallard));
export const seen_twice = (looks_like, given, change = figure => figure) =>
  both_views(seen => change(bird(looks_like, seen)), { right: true, ...given });
