/*
 * Draws a card that can be pressed, with a picture or glyph on a tinted square, one or two texts
 * and an arrow. The texts take the width that is left between the square and the arrow, and each
 * is cut after two lines. What the press does is left to the caller.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { innerFocusMark } from './innerFocusMark';

interface WideIconButtonProps {
  iconSource?: ImageSourcePropType;
  /** In place of a picture. */
  glyph?: ComponentProps<typeof FontAwesome>['name'];
  /**
   * Fills the square behind the picture; the picture itself is drawn in the content colour of the
   * theme.
   */
  iconTintColor?: string;
  title: string;
  /**
   * Only undefined leaves the second text out; an empty string still renders its element.
   */
  subTitle?: string;
  /** While the row is being swiped open, its right edge joins what appears behind it. */
  isSwiping?: boolean;
  /**
   * Comes last in the list of styles, so it wins over the card's own, such as its vertical margin.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A card that leads on, such as "Add QC Job". */
export function WideIconButton(props: WideIconButtonProps) {
  const { iconSource, glyph, title, subTitle, isSwiping, style, onPress } = props;
  const { navigation, primary, primaryButton } = themeProvider.colors;
  // Read apart from the other props because its default comes from the theme colours, which have
  // to be looked up first.
  const { iconTintColor = primaryButton.background } = props;
  // The border has the colour of the ground, so it is not seen unless `style` gives it another.
  const frame = { backgroundColor: navigation.background, borderColor: navigation.background };
  return (
    <TouchableOpacity
      role="button"
      onPress={onPress}
      style={[styles.card, frame, isSwiping && styles.joined, style]}
    >
      <View aria-hidden style={[styles.icon, { backgroundColor: iconTintColor }]}>
        {glyph && <FontAwesome name={glyph} size={verticalScale(14)} color={primary.content} />}
        {iconSource !== undefined && (
          <Image
            source={iconSource}
            tintColor={primary.content}
            resizeMode="contain"
            style={styles.picture}
          />
        )}
      </View>
      <View style={styles.texts}>
        <Text large color={primaryButton.background} numberOfLines={2}>
          {title}
        </Text>
        {subTitle !== undefined && (
          <Text
            textSize={themeProvider.textSizes.small}
            color={`${primaryButton.background}cc`}
            numberOfLines={2}
          >
            {subTitle}
          </Text>
        )}
      </View>
      <FontAwesome name="angle-right" size={scale(20)} color={primary.contentSubtle} />
    </TouchableOpacity>
  );
}

/**
 * The picture takes 65% of its square: of 28 units, before scaling, that is about 18.
 */
const styles = StyleSheet.create({
  card: {
    ...innerFocusMark,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: verticalScale(58),
    paddingVertical: verticalScale(6),
    marginVertical: verticalScale(4),
    paddingHorizontal: scale(12),
    borderWidth: 1,
    borderRadius: 8,
  },
  joined: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  icon: {
    width: verticalScale(28),
    height: verticalScale(28),
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: '65%', height: '65%' },
  texts: { flex: 1 },
});
