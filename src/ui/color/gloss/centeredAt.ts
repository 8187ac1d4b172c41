/** Puts a box of this width over a place on a strip; `position` goes from 0 to 1. */
export const centeredAt = (position: number, width: number) =>
  ({ position: 'absolute', left: `${100 * position}%`, width, marginLeft: -width / 2 }) as const;
