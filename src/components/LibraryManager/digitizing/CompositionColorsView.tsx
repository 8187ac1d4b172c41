/*
 * Lists, for each type of instrument in the catalogue, the measurements that a colour of a product
 * has from it. The measured colours are divided by type first, and each one then becomes a swatch
 * with its model and date. A type without measurements still gets a hatched swatch and a line of
 * text, so the gaps are as visible as the results.
 */
import { StyleSheet, View } from 'react-native';
import type { MeasuredColor } from '@/color/MeasuredColor';
import { deviceTypes } from '@/color-science/instrumentCatalog';
import type { ProductCompositionDetail } from '@/datastore/library/ProductCompositionDetail';
import { formatDate } from '@/i18n/dates';
import { toText } from '@/lib/json';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SubtleDivider } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { ColorView } from './ColorView';
import { measuredColorsOf } from './measuredColorsOf';

/** Which kinds of instruments have measured a colour, and what they saw. English in every language. */
export const CompositionColorsView = ({ detail }: { detail: ProductCompositionDetail }) => (
  <View style={styles.view}>
    <SubtleDivider />
    <Text role="heading" bold textSize={16} color={themeProvider.colors.card.content}>
      Colors Defined By
    </Text>
    <View style={styles.types}>
      {deviceTypes.map((type) => (
        <View key={type.id} style={styles.type}>
          <Text bold large color={themeProvider.colors.card.content}>
            {type.name}
          </Text>
          <Measurements colors={measuredColorsOf(type, detail.measured_colors)} />
        </View>
      ))}
    </View>
  </View>
);

/**
 * Model and batch together form the key, so a list should hold one colour for each such pair. The
 * swatch is worked out under D50 and 2°, whatever the instrument. A missing model or date gets a
 * text of its own, which keeps two lines in each entry.
 */
const Measurements = ({ colors }: { colors: readonly MeasuredColor[] }) =>
  colors.length === 0 ? (
    <Measurement lines={['No Measurement']} />
  ) : (
    colors.map((color) => (
      <Measurement
        key={`${color.model} ${color.batch}`}
        hex={color.labColor('D50', 'TWO_DEGREE').toHex()}
        lines={[
          toText(color.measurement_device_class?.model) ?? 'Unknown Model',
          color.created_at ? formatDate(color.created_at) : 'No Date',
        ]}
      />
    ))
  );

/**
 * Without a hex the swatch is hatched. The lines serve as their own keys and therefore have to
 * differ from each other.
 */
const Measurement = ({ hex, lines }: { hex?: string; lines: readonly string[] }) => (
  <View style={styles.measurement}>
    <ColorView hex={hex} size={scale(32)} />
    <View style={styles.lines}>
      {lines.map((line) => (
        <Text key={line} medium color={themeProvider.colors.card.content}>
          {line}
        </Text>
      ))}
    </View>
  </View>
);

/**
 * Each type takes exactly half the width, which is why there is a gap between rows only: one
 * between columns would make two types too wide for a row and wrap the second.
 */
const styles = StyleSheet.create({
  view: { gap: verticalScale(10) },
  // Two beside each other, or the scan button would lie below the screen.
  types: { flexDirection: 'row', flexWrap: 'wrap', rowGap: verticalScale(10) },
  type: { width: '50%', gap: verticalScale(4) },
  measurement: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  lines: { flex: 1 },
});
