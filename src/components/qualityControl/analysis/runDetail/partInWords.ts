import { strings } from '@/i18n/strings';
import type { RunDetailPart } from '@/qc/analysis/runDetailPart';
import { formatToleranceValue, withResult } from '../../results/resultLook';

/** The table of a part for those who can't see it: first how each scan came out, then limit by limit. */
export const partInWords = (name: string, { scans, rows }: RunDetailPart): string =>
  [
    name,
    ...scans.map((result, index) =>
      withResult(`${strings.quality_control.sample_scan_label} ${index + 1}`, result),
    ),
    ...rows.flatMap(({ label, digits, cells }) => [
      label,
      ...cells.map(({ value, result }) => withResult(formatToleranceValue(value, digits), result)),
    ]),
  ].join(', ');
