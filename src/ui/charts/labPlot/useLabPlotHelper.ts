import { useReadPair } from '@/app/hooks/useReadPair';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { LabPlotHelper } from './LabPlotHelper';

/** Null as long as the standard has no color. */
export function useLabPlotHelper(
  standardWrapper: ColorWrapper,
  sampleWrapper?: ColorWrapper | null,
): LabPlotHelper | null {
  const [sample, standard] = useReadPair({ standardWrapper, sampleWrapper }).labs();
  return standard ? new LabPlotHelper(standard, sample) : null;
}
