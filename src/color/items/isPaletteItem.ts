import { isRecord } from '@/lib/json';
import type { Product } from '../Product';
import type { Scan } from '../Scan';

/**
 * A colour saved in a palette, as far as the colour records look into one. Its class belongs to a higher layer
 * and shows this mark instead, as a getter, so that it never gets into stored JSON.
 */
export interface PaletteItemLike {
  readonly isPaletteItem: true;
  /** The name that the user gave it. */
  readonly itemName?: string;
  /** The library product, else the saved scan. */
  readonly product?: Product | Scan | null;
  readonly scan?: Scan | null;
  readonly image?: object | null;
}

export const isPaletteItem = (item: unknown): item is PaletteItemLike =>
  isRecord(item) && item.isPaletteItem === true;

export const isPaletteItemImage = (item: unknown): boolean => isPaletteItem(item) && !!item.image;
