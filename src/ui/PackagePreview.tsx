/*
 * Draws one content package as a pressable card: a round picture if wanted, the name with a
 * subtitle, and a disclosure mark. The card's colors come from the app's theme, while the picture
 * and the color behind it come from the package's own. Other touchable props pass through to the
 * card.
 */
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Disclosure } from './lists/Disclosure';
import { Picture } from './Picture';
import { packageSubtitle } from './packageSubtitle';
import { Text } from './text/Text';

/**
 * The touchable's own onPress is left out because this one receives the package, not the touch
 * event.
 */
interface PackagePreviewProps extends Omit<TouchableOpacityProps, 'onPress'> {
  packageInfo?: ProductSubscription;
  onPress?: (packageInfo: ProductSubscription) => void;
  hideDisclosure?: boolean;
  showImage?: boolean;
}

/** The card of a content package. */
export function PackagePreview({
  packageInfo,
  onPress,
  hideDisclosure = false,
  showImage = false,
  style,
  ...props
}: PackagePreviewProps) {
  if (!packageInfo) return null;
  const { background, content, border } = themeProvider.colors.card;
  // A package without a theme falls back to an empty object, so colors and images are undefined
  // and the destructuring does not throw.
  const { colors, images } = packageInfo.theme ?? {};
  // Stays falsy unless the caller asks for an image and the theme has one; without it the round
  // frame is left out and the texts take its room.
  const picture = showImage && images?.splash?.png;
  const subtitle = packageSubtitle(packageInfo);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...props}
      onPress={() => onPress?.(packageInfo)}
      style={[styles.card, { backgroundColor: background, borderColor: border }, style]}
    >
      {picture && (
        <View
          style={[
            styles.frame,
            { borderColor: border, backgroundColor: colors?.splashBackgroundColor || 'transparent' },
          ]}
        >
          <Picture address={picture} resizeMode="contain" style={styles.picture} />
        </View>
      )}
      <View style={styles.texts}>
        <Text bold large color={content} numberOfLines={1} adjustsFontSizeToFit>
          {packageInfo.package_name}
        </Text>
        {subtitle && (
          <Text medium color={content} numberOfLines={1} adjustsFontSizeToFit>
            {subtitle}
          </Text>
        )}
      </View>
      <Disclosure hide={hideDisclosure} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: verticalScale(60),
    paddingHorizontal: scale(14),
    paddingVertical: verticalScale(10),
    borderWidth: 1,
    borderRadius: 12,
  },
  frame: { width: 48, height: 48, borderWidth: 1, borderRadius: 24, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: verticalScale(2) },
});
