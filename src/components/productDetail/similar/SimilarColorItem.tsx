/*
 * Draws one card of a strip: a product in its own color, or a bordered blank where there is none.
 * A press on a product hands its wrapper to the caller, while a blank card does not react. Both
 * kinds share one size, and their texts go through CodeText, which picks the font size.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { extractProductNameAndCode } from '@/color/items/extractProductNameAndCode';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { type FoundProduct, findAttribute } from './findProducts';

interface SimilarColorItemProps {
  wrapper: FoundProduct | null;
  showBrand: boolean;
  onPress(wrapper: FoundProduct): void;
}

/**
 * Exported so that the waiting view of SimilarColors can reserve the same height.
 */
export const cardSize = { width: scale(105), height: verticalScale(120) };

/**
 * The check for null is made here, so ColorCard can call its hook unconditionally with a real
 * product.
 */
export const SimilarColorItem = ({ wrapper, ...props }: SimilarColorItemProps) =>
  wrapper ? <ColorCard wrapper={wrapper} {...props} /> : <BlankCard />;

function ColorCard({ wrapper, showBrand, onPress }: SimilarColorItemProps & { wrapper: FoundProduct }) {
  const { hex, conHex } = useProductColor(wrapper);
  // The card shows the code, and the name only where the code is empty or missing.
  const [name, code] = extractProductNameAndCode(wrapper);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(wrapper)}
      style={[styles.card, { backgroundColor: hex }]}
    >
      {showBrand && (
        <CodeText small color={conHex}>
          {findAttribute(wrapper, 'brand')?.vt ?? ''}
        </CodeText>
      )}
      <CodeText big color={conHex}>
        {code || name}
      </CodeText>
    </Pressable>
  );
}

/**
 * Also stands in for a whole list that is empty. It has text in the Orvik edition only.
 */
function BlankCard() {
  const { card, lightBackground } = themeProvider.colors;
  const borderColor = themeManager.isColorZephor ? lightBackground.border : card.content;
  return (
    <View style={[styles.card, styles.blank, { backgroundColor: card.background, borderColor }]}>
      {themeManager.isOrvik && <CodeText color={card.content}>{strings.orvik.no_related_colors_2}</CodeText>}
    </View>
  );
}

interface CodeTextProps {
  children: string;
  color: string;
  big?: boolean;
  small?: boolean;
}

const longestBigCode = 7;

/**
 * Despite its name, big only makes the text bold; the size depends on small and on the length.
 * "ABC 123" has 7 characters and stays medium, while "ABC 1234" has 8 and becomes small.
 */
function CodeText({ children, color, big = false, small = false }: CodeTextProps) {
  const { textSizes } = themeProvider;
  const isSmall = small || children.length > longestBigCode;
  return (
    <Text bold={big} numberOfLines={2} color={color} textSize={isSmall ? textSizes.small : textSizes.medium}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSize, justifyContent: 'flex-end', padding: scale(8), borderRadius: scale(4) },
  blank: { borderWidth: 1 },
});
