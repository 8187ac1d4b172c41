import type { ColorWrapper } from '@/color/ColorWrapper';

export interface SpectralPair {
  standardWrapper: ColorWrapper;
  sampleWrapper: ColorWrapper;
}

/** Both colors, provided that each has a curve in this batch. */
export function spectralPairOf(
  standardWrapper: ColorWrapper | undefined,
  sampleWrapper: ColorWrapper | undefined,
  batch: string | null,
): SpectralPair | undefined {
  // A wrapper without a selected color counts as having no curve, and one side without a curve is
  // enough to yield undefined instead of half a pair.
  const hasCurve = (wrapper: ColorWrapper) => !!wrapper.selectedColor()?.spectrum({ batch });
  return standardWrapper && sampleWrapper && hasCurve(standardWrapper) && hasCurve(sampleWrapper)
    ? { standardWrapper, sampleWrapper }
    : undefined;
}
