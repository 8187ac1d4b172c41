export type Cmyk = Record<'c' | 'm' | 'y' | 'k', number>;

/** Euclidean distance of two ink mixtures in percent. */
export const cmykDistance = (first: Cmyk, second: Cmyk): number =>
  Math.hypot(first.c - second.c, first.m - second.m, first.y - second.y, first.k - second.k);
