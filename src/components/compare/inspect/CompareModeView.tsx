/*
 * Chooses the basic or the advanced view by the compare mode in the store and sets the scan
 * buttons below it, all within a least height.
 */
import { useCompareMode } from '@/app/hooks/storeHooks';
import { CompareViewMode } from '@/app/state/slices/compare';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { LeastHeight } from '@/ui/LeastHeight';
import { AdvancedColorDifferenceContainer } from './AdvancedColorDifferenceContainer';
import { BasicColorDifferenceContainer } from './BasicColorDifferenceContainer';
import { InspectScanButtons } from './InspectScanButtons';

/**
 * Either color may be missing: the view is drawn all the same, with an empty swatch on that side.
 */
export interface ColorDifferenceProps {
  standard?: ColorWrapper;
  sample?: ColorWrapper;
}

/** Two colors in the view that the user has chosen, and the buttons to scan them. */
export function CompareModeView({ standard, sample }: ColorDifferenceProps) {
  const isBasic = useCompareMode() === CompareViewMode.Basic;
  // These are two component types, so a change of mode unmounts one view and mounts the other;
  // state kept inside them is lost.
  const Container = isBasic ? BasicColorDifferenceContainer : AdvancedColorDifferenceContainer;
  return (
    <LeastHeight height={verticalScale(450)}>
      <Container standard={standard} sample={sample} />
      <InspectScanButtons
        hasStandard={standard !== undefined}
        modes={isBasic ? ['color-1', 'color-2'] : themeManager.compareButtonModes}
        restWithInstrument={isBasic}
      />
    </LeastHeight>
  );
}
