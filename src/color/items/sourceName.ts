import type { ColorWrapper } from '../ColorWrapper';
import { getScan } from './getScan';
import { isPaletteItem } from './isPaletteItem';

/** What its user or its library calls a color; nothing for a scan that nobody has named, whatever record holds it. */
export function sourceName(wrapper: ColorWrapper): string | undefined {
  const records: unknown[] = [wrapper, wrapper.product];
  const saved = records.find(isPaletteItem);
  if (saved?.itemName) return saved.itemName;
  const scan = getScan(wrapper);
  return scan ? scan.extra_data.color_name || undefined : wrapper.product?.name?.();
}
