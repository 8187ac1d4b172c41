import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { strings } from '@/i18n/strings';
import { recordOf } from './ExportedRecord';
import { getPropForObject } from './getPropForObject';

export type CompareRole = 'standard' | 'sample';

/** What a color is called that stands alone. Scans don't tell the name that they were given by themselves. */
export function nameOfColor(wrapper: ColorWrapper, unnamedScan?: string): string {
  const record = recordOf(wrapper);
  // A color of a folder is no scan but holds one, and has the name of the folder's page.
  const scan = record && 'scan' in record ? undefined : getScan(record);
  return (scan && (scan.extra_data.color_name || unnamedScan)) || getPropForObject('name', record);
}

/** What a color of a comparison is called. A scan that nobody has named goes by its side, wherever it was kept. */
export function nameOfSide(role: CompareRole, wrapper: ColorWrapper): string {
  const { scanned_standed_color_scan_title, scanned_sample_color_scan_title } = strings.color_sensor;
  return nameOfColor(
    wrapper,
    role === 'standard' ? scanned_standed_color_scan_title : scanned_sample_color_scan_title,
  );
}
