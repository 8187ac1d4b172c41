/** A turned body, from top to bottom. All lengths share one unit; the top's middle is the origin. */
export interface Instrument {
  bands: Band[];
  /** Light ring around the main button. */
  light: string;
  button?: string;
  hasPowerButton?: boolean;
  /** Shapes on the front, drawn flat. */
  front?: string;
}

export interface Band {
  height: number;
  /** Upper and lower radius. */
  radii: [number, number];
  color: string;
  /** Grip notches. */
  isRibbed?: boolean;
}

export const heightOf = ({ bands }: Instrument) => bands.reduce((sum, { height }) => sum + height, 0);
export const widthOf = ({ bands }: Instrument) => 2 * Math.max(...bands.flatMap(({ radii }) => radii));
