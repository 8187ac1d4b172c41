import { StyleSheet } from 'react-native';
import type { ColorContainer } from '@/color/ColorWrapper';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/** Which paints the colour can be had in, where only some of the Pelmont edition's are mixed in it. */
export function VerdaneNote({ product }: { product?: ColorContainer | null }) {
  if (!themeManager.isPelmont || !new ProductAttributeHelper(product).isPelmontVerdaneProduct()) return null;
  return (
    <Text primary medium style={styles.note}>
      {strings.pelmont.verdane_disclaimer}
    </Text>
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: scale(18), paddingVertical: verticalScale(10) },
});
