import { Alerts } from '@/app/alerts/Alerts';
import type { PendingCompare } from '@/app/state/slices/compare';
import { storeActions } from '@/app/state/storeActions';
import { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { haveCommonBatches } from '@/color/haveCommonBatches';
import { strings } from '@/i18n/strings';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { keepComparison } from './keepComparison';
import { type CompareRole, otherRole, sides } from './sides';

/** The titles of a reading that nobody has named: its own, the translated one of fresh scans, and that of each side. */
const unnamedTitles = () => [
  'Scanned Color',
  strings.color_sensor.color_scan_title,
  ...Object.values(sides).map(({ scanTitle }) => scanTitle()),
];

/** A scan that nobody has named is named by its side, and stays as it is everywhere else. */
function namedBySide(role: CompareRole, wrapper: ColorWrapper): ColorWrapper {
  const { product } = wrapper;
  return product instanceof ColorReading && unnamedTitles().includes(product.title())
    ? product.withTitle(sides[role].scanTitle).asWrapper()
    : wrapper;
}

/** Answers whether the other side could stay. */
function takeColor(role: CompareRole, wrapper: ColorWrapper, otherWrapper?: ColorWrapper): boolean {
  const other = sides[otherRole(role)];
  const fits = haveCommonBatches({
    standardWrapper: wrapper,
    sampleWrapper: otherWrapper ?? other.read(),
  });
  const named = namedBySide(role, wrapper);
  sides[role].set(named);
  if (!fits) other.set(undefined);
  MeasurementModeManager.ensureMeasurementModeForWrapper(named);
  return fits;
}

/** Makes a comparison, or a color for one, that another page has left the current one. */
export function applyPendingCompare(pending: PendingCompare): void {
  const { inspection, standardWrapper, sampleWrapper } = pending;
  storeActions.setCurrentCompareInspection(inspection);
  if (inspection) {
    sides.standard.set(inspection.standardWrapper);
    sides.sample.set(inspection.sampleWrapper);
  } else {
    const standardFits = !standardWrapper || takeColor('standard', standardWrapper, sampleWrapper);
    const sampleFits = !sampleWrapper || takeColor('sample', sampleWrapper, standardWrapper);
    if (!standardFits || !sampleFits) Alerts.CompareModelMismatch.show();
    keepComparison();
  }
  storeActions.clearPendingCompare();
}
