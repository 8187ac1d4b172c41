/*
 * Stacks a picture and up to three charts of a color, each under its own condition, so a color may
 * end up with none of them. The curve graph needs curves and leave to show them, the Lab plot is
 * left out for Corvane products, and the metamerism chart needs a sample with a curve.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReadPair } from '@/app/hooks/useReadPair';
import { useShouldShowCurves } from '@/app/hooks/useShouldShowCurves';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { BrantixGraph } from '@/ui/charts/BrantixGraph';
import { LabPlot } from '@/ui/charts/LabPlot';
import { MetamerismViz } from '@/ui/charts/MetamerismViz';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { Picture } from '@/ui/Picture';

interface ProductVisualizationsProps {
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
}

/** A color in charts, against its sample where it has one. */
export function ProductVisualizations({ standardWrapper, sampleWrapper }: ProductVisualizationsProps) {
  const shouldShowCurves = useShouldShowCurves();
  // The sample comes first in this pair, the standard second. Both hooks have to run before the
  // early return below, since React needs the same hooks in each render.
  const [sampleCurve, standardCurve] = useReadPair({ standardWrapper, sampleWrapper }).curves();
  if (!standardWrapper) return null;
  // One Corvane product among these is enough to leave out the Lab plot.
  const colors = sampleWrapper ? [standardWrapper, sampleWrapper] : [standardWrapper];
  // The sample's curve counts only when there is a sample: a standard with a curve is enough
  // alone, but not beside a sample without one.
  const haveCurves = standardCurve !== undefined && (!sampleWrapper || sampleCurve !== undefined);
  // Only the first image is used; with no product or no images this is undefined and the block is
  // left out.
  const [picture] = standardWrapper.product?.images() ?? [];
  const { products, color_sensor } = strings;
  return (
    <>
      {picture && (
        <Picture
          address={picture}
          resizeMode="cover"
          style={[styles.square, styles.picture, { borderColor: themeProvider.colors.primary.border }]}
        />
      )}
      {shouldShowCurves && haveCurves && (
        <Section title={products.brantix_graph_section_header}>
          <View style={styles.graph}>
            <BrantixGraph standardWrapper={standardWrapper} sampleWrapper={sampleWrapper} />
          </View>
        </Section>
      )}
      {!colors.some(isCorvaneProduct) && (
        <Section title={products.lab_plot_section_header}>
          <View style={styles.square}>
            <LabPlot standardWrapper={standardWrapper} sampleWrapper={sampleWrapper} />
          </View>
        </Section>
      )}
      {sampleWrapper && haveCurves && (
        <Section title={color_sensor.metamerism}>
          <View style={styles.square}>
            <MetamerismViz standardWrapper={standardWrapper} sampleWrapper={sampleWrapper} />
          </View>
        </Section>
      )}
    </>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <SectionHeader title={title} />
    {children}
  </View>
);

/**
 * A square takes its height from its width, so 360 wide is also 360 high.
 */
const styles = StyleSheet.create({
  section: { paddingTop: verticalScale(8) },
  graph: { height: verticalScale(300), paddingTop: scale(8) },
  square: { width: '100%', aspectRatio: 1 },
  picture: { borderWidth: 1 },
});
