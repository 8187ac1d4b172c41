/** One picture: the content of an SVG over a box, in units that become `pixelsPerUnit` pixels each. */
export interface Drawing {
  width: number;
  height: number;
  svg: string;
  pixelsPerUnit?: number;
  /** Cut away the clear margin, so that a logo fills its frame. */
  isTrimmed?: boolean;
  /** Shown whole in a frame of exactly so many pixels. */
  fit?: { width: number; height: number };
}

/** Drawings by the file that they become, below `src/res/img` and without ".png". */
export type Drawings = Record<string, Drawing>;
