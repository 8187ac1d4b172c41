/*
 * Shows the name of a harmony above a card painted in the chosen color, whose content follows the
 * state of a product search. A found product gives its text lines and an arrow, an empty answer a
 * notice, a failure its title with a retry label, and a running search a spinner. The whole card
 * is one button, which opens the product if there is one and otherwise repeats a failed search.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { contrastingHex } from '@/color/contrastingHex';
import { failureWords } from '@/components/productViews/failureWords';
import { strings } from '@/i18n/strings';
import { resultsOf, type SearchOutcome } from '@/search/SearchOutcome';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { scale, verticalScale } from '@/theme/scaling';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { FoundProduct } from '../../similar/findProducts';
import { useSafeNavPush } from '../../useSafeNavPush';

interface SelectedColorInfoProps {
  /**
   * Background of the card, and the color from which that of the text and icons is derived.
   */
  hex: string;
  /** The search for the closest product. */
  match: SearchOutcome<FoundProduct | undefined>;
  /**
   * A press gets here only when there is no product and the search has failed; while it runs, or
   * after an empty answer, the card is disabled.
   */
  onRetry: () => void;
  /** Name of the harmony. */
  coordinatingType: string;
}

/** The color that is chosen on the wheel, with a product that has it. */
export function SelectedColorInfo({ hex, match, onRetry, coordinatingType }: SelectedColorInfoProps) {
  const push = useSafeNavPush();
  const textColor = contrastingHex(hex);
  // A missing product alone does not tell an empty answer from a search that still runs or has
  // failed, so the branches below look at match.state too.
  const product = resultsOf(match);
  const openMatch = () =>
    push('ProductDetail', {
      screen: 'ProductDetailMain',
      params: { standardWrapper: product, title: strings.products.details_section_header },
    });
  return (
    <View style={styles.info}>
      <Text primary large bold>
        {coordinatingType}
      </Text>
      <Pressable
        accessibilityRole="button"
        disabled={!product && match.state !== 'failed'}
        onPress={product ? openMatch : onRetry}
        style={[getShadowedCardStyle(), styles.card, { backgroundColor: hex }]}
      >
        {product && (
          <>
            <Lines lines={displayLines(product)} color={textColor} />
            <FontAwesome name="angle-right" size={scale(18)} color={textColor} />
          </>
        )}
        {match.state === 'found' && !product && (
          <Lines lines={[strings.common.nothing_found]} color={textColor} />
        )}
        {match.state === 'failed' && (
          <>
            <Lines lines={[failureWords(match.error).title, strings.buttons.retry]} color={textColor} />
            <FontAwesome name="refresh" size={scale(18)} color={textColor} />
          </>
        )}
        {match.state === 'searching' && <ActivityIndicator color={textColor} style={styles.lines} />}
      </Pressable>
    </View>
  );
}

/**
 * The lines depend on the subscription of the current user, which is read when the card renders.
 */
const displayLines = ({ product }: FoundProduct): string[] =>
  new ThemedAttrHelper(product).displayStringsWithSubscription(CurrentUser.active_subscription);

/**
 * The first line is large and the others medium, each cut to a single row. The text itself is the
 * key, so the lines should differ from each other.
 */
const Lines = ({ lines, color }: { lines: readonly string[]; color: string }) => (
  <View style={styles.lines}>
    {lines.map((line, index) => (
      <Text key={line} bold large={index === 0} medium={index > 0} numberOfLines={1} color={color}>
        {line}
      </Text>
    ))}
  </View>
);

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
  lines: { flex: 1 },
});
