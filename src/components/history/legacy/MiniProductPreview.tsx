/*
 * Shows one product of a comparison in a row: a swatch, and beside it the name, the code if there
 * is one, and whether it is the standard or the sample. A wrapper without a product still gets its
 * row, with the color and the side but no name.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';

interface MiniProductPreviewProps {
  wrapper: ColorWrapper;
  hex: string;
  mode: 'standard' | 'sample';
}

/** One side of a comparison. */
export function MiniProductPreview({ wrapper, hex, mode }: MiniProductPreviewProps) {
  const { content } = themeProvider.colors.card;
  const source = wrapper.product;
  // Only the first picture is used; no product or an empty list leaves it undefined, and the plain
  // color shows.
  const [picture] = source?.images() ?? [];
  const code = new ThemedAttrHelper(source).code();
  // An empty name falls back to the title, and so does a product without a name method.
  return (
    <View style={styles.row}>
      <View style={[getShadowedCardStyle(), styles.color, { backgroundColor: hex }]}>
        {picture && <Image source={{ uri: picture }} resizeMode="cover" style={styles.picture} />}
      </View>
      <View style={styles.texts}>
        <Text bold numberOfLines={1} textSize={scale(12)} color={content}>
          {source?.name?.() || source?.title()}
        </Text>
        {code && (
          <Text fontWeight="200" numberOfLines={1} textSize={scale(10)} color={content}>
            {` • ${code}`}
          </Text>
        )}
        <Text fontWeight="200" textSize={scale(10)} color={content}>
          {strings.color_sensor[mode]}
        </Text>
      </View>
    </View>
  );
}

/**
 * A remote picture has no size of its own, so it is made to fill the swatch, which clips what
 * sticks out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  color: { width: scale(44), height: scale(44), overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1 },
});
