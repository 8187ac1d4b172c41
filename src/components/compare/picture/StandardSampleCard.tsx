/*
 * Shows one side of a comparison as a small preview with up to three texts beside it. The preview
 * gets the first image of the product and a field in the measured color. The texts are the name,
 * the collection line and the role of the color.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import { ArrivingPicture } from '@/components/shareImage/ArrivingPicture';
import { nameOfSide } from '@/export/nameOfSide';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import type { CompareRole } from '../current/sides';

interface StandardSampleCardProps {
  wrapper: ColorWrapper;
  hex: string;
  /**
   * Picks both the role label from the strings and the side whose name is looked up.
   */
  mode: CompareRole;
}

/** One of the compared colors, with what it is called. */
export function StandardSampleCard({ wrapper, hex, mode }: StandardSampleCardProps) {
  // May be missing, hence the optional calls below. The title then has only the name of the side
  // to show.
  const { product } = wrapper;
  const { content } = themeProvider.colors.card;
  // Parts such as A and B become "A • B". Without parts the join gives an empty string, which the
  // filter below drops, so no blank line takes up room.
  const lines = [
    new ProductAttributeHelper(product).collectionVendorText().join(' • '),
    strings.color_sensor[mode],
  ];
  return (
    <View style={styles.row}>
      <View style={styles.preview}>
        <ArrivingPicture address={product?.images()[0]} resizeMode="cover" style={styles.fill}>
          <View style={[styles.fill, { backgroundColor: hex }]} />
        </ArrivingPicture>
      </View>
      <View style={styles.texts}>
        <Text textSize={12} fontWeight="600" color={content} numberOfLines={2}>
          {nameOfSide(mode, wrapper) || product?.title()}
        </Text>
        {lines.filter(Boolean).map((line) => (
          <Text key={line} textSize={10} fontWeight="100" color={content} numberOfLines={1}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * Hiding the overflow clips the filling image or color to the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: 4, padding: 6 },
  preview: { width: '30%', borderRadius: 2, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: 2, padding: 4 },
});
