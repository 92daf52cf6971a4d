// The other look that the horse may wear: what recolor() makes of its brown coat.
export const white_coat = { grey: 0.8, light: 0.45 };
