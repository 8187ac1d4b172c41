/*
 * Picks the items of a folder that may go behind a link or on a picture, keeping their order and
 * leaving the given list unchanged.
 */
import { isScan } from '@/color/items/isScan';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { themeManager } from '@/theme/themeManager';

/** The licence allows no more behind one link or on one picture. */
const maxCorvaneProducts = 25;

export function linkShareablePaletteItems(items: readonly PaletteItem[]): PaletteItem[] {
  let corvaneProducts = 0;
  // The counter rises for Corvane products alone, so the first 25 of them stay and other items
  // pass wherever they stand.
  return items.filter((item) => !isCorvaneProduct(item) || ++corvaneProducts <= maxCorvaneProducts);
}

export const imageShareablePaletteItems = (items: readonly PaletteItem[]): PaletteItem[] =>
  linkShareablePaletteItems(items).filter(
    (item) => !themeManager.isPelmont || !isScan(item) || isTolvaneFormulationScan(item),
  );
