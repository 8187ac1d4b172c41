import { StyleSheet, View } from 'react-native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { DeltaECircleVisual } from '@/components/compare/ring/DeltaECircleVisual';
import { useHelpers } from '@/components/compare/useHelpers';
import type { InspectionResult } from '@/datastore/records/InspectionResult';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';

/** The difference by the formula that the user has chosen now. */
export function ColorPreview({ inspection }: { inspection: InspectionResult }) {
  const { standardWrapper: standard, sampleWrapper: sample } = inspection;
  const { cdh } = useHelpers({ standard, sample, deltaEType: useDeltaEType() });
  const { background, contentSubtle } = themeProvider.colors.card;
  return (
    <>
      <View style={[getShadowStyle(), styles.circle, { backgroundColor: background }]}>
        <DeltaECircleVisual deltaHelper={cdh} hideSmallText />
      </View>
      <Text center color={contentSubtle} textSize={themeProvider.textSizes.small} style={styles.formula}>
        {cdh.deltaTypeText}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  circle: { width: scale(80), height: scale(80), borderRadius: scale(40) },
  formula: { maxWidth: scale(80) },
});
