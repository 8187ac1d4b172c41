/** What the firm knows of a color beyond the libraries. Colors name one another by `id`. */
export interface PelmontColor {
  colorNumber: string;
  coordinatingColors?: { coord1ColorId: string; coord2ColorId: string; whiteColorId?: string };
  id: string;
  isExterior: boolean;
  isInterior: boolean;
  name: string;
  /** From 0 to 100. */
  lrv: number;
  red: number;
  green: number;
  blue: number;
  /** Number of the strip in the stores, "-C" and the place on it. */
  storeStripLocator?: string;
  similarColors: string[];
  /** Only other colors lead to it. */
  ignore: boolean;
}

/** Read when it is first needed: most editions never do. */
export const loadCatalogue = async (): Promise<readonly PelmontColor[]> =>
  (await import('./colors.json')).default;
