import FontAwesome from '@expo/vector-icons/FontAwesome';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { contrastingHex } from '@/color/contrastingHex';
import { strings } from '@/i18n/strings';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { scale, verticalScale } from '@/theme/scaling';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { FoundProduct } from '../../similar/findProducts';
import { useSafeNavPush } from '../../useSafeNavPush';

interface SelectedColorInfoProps {
  hex: string;
  /** The closest product, once it is found. */
  match?: FoundProduct;
  /** Name of the harmony. */
  coordinatingType: string;
}

/** The color that is chosen on the wheel, with a product that has it. */
export function SelectedColorInfo({ hex, match, coordinatingType }: SelectedColorInfoProps) {
  const push = useSafeNavPush();
  const textColor = contrastingHex(hex);
  const openMatch = () =>
    push('ProductDetail', {
      screen: 'ProductDetailMain',
      params: { standardWrapper: match, title: strings.products.details_section_header },
    });
  return (
    <View style={styles.info}>
      <Text primary large bold>
        {coordinatingType}
      </Text>
      <Pressable
        accessibilityRole="button"
        disabled={!match}
        onPress={openMatch}
        style={[getShadowedCardStyle(), styles.card, { backgroundColor: hex }]}
      >
        {match ? (
          <>
            <Names product={match.product} color={textColor} />
            <FontAwesome name="angle-right" size={scale(18)} color={textColor} />
          </>
        ) : (
          <ActivityIndicator color={textColor} style={styles.names} />
        )}
      </Pressable>
    </View>
  );
}

function Names({ product, color }: { product: FoundProduct['product']; color: string }) {
  const lines = new ThemedAttrHelper(product).displayStringsWithSubscription(CurrentUser.active_subscription);
  return (
    <View style={styles.names}>
      {lines.map((line, index) => (
        <Text key={line} bold large={index === 0} medium={index > 0} numberOfLines={1} color={color}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  info: { flex: 1, gap: verticalScale(4) },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    borderRadius: scale(8),
    paddingHorizontal: scale(12),
  },
  names: { flex: 1 },
});
