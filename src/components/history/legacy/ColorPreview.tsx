import { StyleSheet, View } from 'react-native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { DeltaECircleVisual } from '@/components/compare/ring/DeltaECircleVisual';
import { useHelpers } from '@/components/compare/useHelpers';
import type { InspectionResult } from '@/datastore/records/InspectionResult';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowStyle } from '@/ui/shadows';

/** The difference by the formula that the user has chosen now. */
export function ColorPreview({ inspection }: { inspection: InspectionResult }) {
  const { standardWrapper: standard, sampleWrapper: sample } = inspection;
  const { cdh } = useHelpers({ standard, sample, deltaEType: useDeltaEType() });
  return (
    <View
      style={[getShadowStyle(), styles.circle, { backgroundColor: themeProvider.colors.card.background }]}
    >
      <DeltaECircleVisual deltaHelper={cdh} hideSmallText />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { width: scale(80), height: scale(80), borderRadius: scale(40) },
});
