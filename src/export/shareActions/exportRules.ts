/*
 * Decides which exports of colors may be offered, from the switches of the edition and from the
 * records themselves. The switches are read anew at each call, and a missing `sharing` block
 * disables nothing.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isPaletteItemImage } from '@/color/items/isPaletteItem';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { themeProvider } from '@/theme/themeManager';
import { recordOf } from '../ExportedRecord';

const sharing = () => themeProvider.options.sharing ?? {};

export const canExportCSV = (): boolean => !sharing().disableCSV;

/** Whether the edition has any export of colours at all. */
export function canExportData(): boolean {
  const { disableCSV, disableQTX, disableCxF } = sharing();
  return !(disableCSV && disableQTX && disableCxF);
}

/**
 * One exportable step is enough, so a list may still hold others; an empty list gives false.
 */
export const canExportJobRunSteps = (runSteps: readonly { isExportable(): boolean }[]): boolean =>
  canExportCSV() && runSteps.some((runStep) => runStep.isExportable());

export const canExportPaletteAsCSV = (items: readonly PaletteItem[]): boolean =>
  canExportCSV() && items.some((item) => item.isExportableAsCSV());

export function canExportWrapperAsCSV(wrapper: ColorWrapper): boolean {
  const record = recordOf(wrapper);
  // A record without a vendor becomes an empty text, which passes the check on the prefix below.
  const vendor = new ProductAttributeHelper(record).vendor()?.toLowerCase() ?? '';
  return canExportCSV() && !isPaletteItemImage(record) && !vendor.startsWith('corvane');
}
