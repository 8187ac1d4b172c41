/*
 * Builds the plot helper for two wrappers under the illuminant, observer and batch currently in
 * use. Without a sample color the helper still exists and describes the standard alone.
 */
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { extractMatchingLabs } from '@/color/delta/extractMatchingLabs';
import { LabPlotHelper } from './LabPlotHelper';

/** Null as long as the standard has no color. */
export function useLabPlotHelper(
  standardWrapper: ColorWrapper,
  sampleWrapper?: ColorWrapper | null,
): LabPlotHelper | null {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  // The sample comes first here, both in the arguments and in the result, but second in the
  // constructor below.
  const [sample, standard] = extractMatchingLabs(sampleWrapper, standardWrapper, illuminant, observer, batch);
  return standard ? new LabPlotHelper(standard, sample) : null;
}
