/*
 * Draws the spectral curve of a scan under its header, but only if the selected color has a
 * spectrum with points for the target batch.
 */
import { StyleSheet, View } from 'react-native';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { BrantixGraph } from '@/ui/charts/BrantixGraph';
import { SectionHeader } from '@/ui/lists/SectionHeader';

export function MeasureSpectralCurve({ searchWrapper }: { searchWrapper: ColorWrapper }) {
  const batch = useTargetBatch();
  // One test covers no selected color, no spectrum for the batch and an empty curve; in each case
  // the header goes as well.
  if (!searchWrapper.selectedColor()?.spectrum({ batch })?.curve.length) return null;
  return (
    <>
      <SectionHeader title={strings.products.brantix_graph_section_header} />
      <View style={styles.graph}>
        <BrantixGraph standardWrapper={searchWrapper} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ graph: { width: '100%', height: verticalScale(300) } });
