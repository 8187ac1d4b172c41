/*
 * Picks the items that may appear on a shared picture, keeping their order and leaving the given
 * list as it is.
 */
import { isScan } from '@/color/items/isScan';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { themeManager } from '@/theme/themeManager';

/** The licence allows no more on one picture. */
const maxCorvaneProducts = 25;

export function imageShareablePaletteItems(items: readonly PaletteItem[]): PaletteItem[] {
  let corvaneProducts = 0;
  return items.filter((item) => {
    // Counts in list order: the 25th such product gives 25 <= 25 and stays, the 26th is dropped.
    // Other items do not use up the count.
    if (item.isCorvaneProduct) return ++corvaneProducts <= maxCorvaneProducts;
    return !themeManager.isPelmont || !isScan(item) || isTolvaneFormulationScan(item);
  });
}
