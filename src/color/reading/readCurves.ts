import { ModelDetector } from '@/color-science/ModelDetector';
import { toRecord, toText } from '@/lib/json';
import { BatchedSpectrum } from '../BatchedSpectrum';

const colorZephor2 = '16.0';
const { isColorZephor3, isBrantix3 } = ModelDetector;

/**
 * Reads the curves that an instrument measured, one per batch. Newer instruments give "cz2-2" twice, and the
 * second time as a Color Zephor 2 sees it, but leave the models out.
 */
export function readCurves(entries: unknown[], readingModel?: string): BatchedSpectrum[] {
  const seenBatches = new Set<string | undefined>();
  return entries.map((entry) => {
    const { batch, model, curve } = toRecord(entry);
    const spectrum = BatchedSpectrum.fromJSON({ ...toRecord(curve), batch, model });
    const isColorZephor2Curve =
      spectrum.batch === 'cz2-2' &&
      seenBatches.has(spectrum.batch) &&
      (isColorZephor3(readingModel) || isBrantix3(readingModel));
    seenBatches.add(spectrum.batch);

    const defaultModel = isColorZephor2Curve ? colorZephor2 : readingModel;
    return toText(model) ? spectrum : BatchedSpectrum.fromSpectrum(spectrum, spectrum.batch, defaultModel);
  });
}
