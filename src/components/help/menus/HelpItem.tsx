/*
 * Draws one pressable help entry with a picture, a title and an optional second line. The whole
 * row is the button, and what a press does is left to the caller.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface HelpItemProps {
  title: string;
  /**
   * An empty string counts as missing, so no blank line with its margin is drawn.
   */
  subTitle?: string;
  /**
   * Tinted in the content colour, so only the picture's shape and transparency show.
   */
  imageSource: ImageSourcePropType;
  onPress: () => void;
}

export function HelpItem({ title, subTitle, imageSource, onPress }: HelpItemProps) {
  const { content, contentSubtle } = themeProvider.colors.primary;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.item, { borderBottomColor: contentSubtle }]}
    >
      <Image source={imageSource} resizeMode="contain" tintColor={content} style={styles.image} />
      <View style={styles.texts}>
        <Text large primary>
          {title}
        </Text>
        {subTitle ? (
          <Text medium primary style={styles.subTitle}>
            {subTitle}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
}

/**
 * The picture with its margins takes 36 + 2 × 11 = 58, which fits the fixed height of 65. These
 * three sizes are unscaled and should change together.
 */
const styles = StyleSheet.create({
  item: {
    width: '100%',
    height: 65,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  image: { width: 36, height: 36, margin: 11 },
  texts: { flex: 1 },
  subTitle: { marginTop: 8 },
});
