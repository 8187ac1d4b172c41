import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { sourceName } from '@/color/items/sourceName';
import { strings } from '@/i18n/strings';
import { recordOf } from './ExportedRecord';
import { getPropForObject } from './getPropForObject';

export type CompareRole = 'standard' | 'sample';

/** What a color is called that stands alone. */
export const nameOfColor = (wrapper: ColorWrapper): string =>
  sourceName(wrapper) || getPropForObject('name', recordOf(wrapper));

/** What a color of a comparison is called. A scan that nobody has named goes by its side, wherever it was kept. */
export function nameOfSide(role: CompareRole, wrapper: ColorWrapper): string {
  const { scanned_standed_color_scan_title, scanned_sample_color_scan_title } = strings.color_sensor;
  if (!getScan(wrapper) || sourceName(wrapper)) return nameOfColor(wrapper);
  return role === 'standard' ? scanned_standed_color_scan_title : scanned_sample_color_scan_title;
}
