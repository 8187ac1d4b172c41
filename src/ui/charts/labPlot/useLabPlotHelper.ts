import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { LabPlotHelper } from './LabPlotHelper';

/** Null as long as the standard has no color. */
export function useLabPlotHelper(
  standardWrapper: ColorWrapper,
  sampleWrapper?: ColorWrapper | null,
): LabPlotHelper | null {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  const standard = standardWrapper.selectedColor()?.labColor(illuminant, observer, { batch });
  const sample = sampleWrapper?.selectedColor()?.labColor(illuminant, observer, { batch });
  return standard ? new LabPlotHelper(standard, sample) : null;
}
