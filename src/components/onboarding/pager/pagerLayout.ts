/** Each page leaves a sliver of its neighbours in sight. */
export const pageWidthIn = (width: number): number => 0.95 * width;

/** The page that covers most of the screen at this scroll position. */
export const pageIndexAt = (offset: number, pageWidth: number, pageCount: number): number =>
  Math.min(Math.max(Math.round(offset / pageWidth), 0), pageCount - 1);
