/*
 * Draws the menu symbol from text bullets in the navigation color, not from a picture.
 */
import { StyleSheet, View } from 'react-native';
import { host } from '@/platform/host';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';

/** Three dots: side by side on iOS, one above the other on Android. */
export function ActionMenuIcon({ size }: { size?: number }) {
  const dots = (
    <Text bold medium color={themeProvider.colors.navigation.content} numberOfLines={1}>
      • • •
    </Text>
  );
  // On iOS `size` has no effect, as the text sets its own size.
  if (host.os === 'ios') return dots;
  // The box is at least square because turning it by 90° doesn't change the room it takes in the
  // layout.
  const side = size || scale(32);
  return <View style={[styles.upright, { minWidth: side, height: side }]}>{dots}</View>;
}

const styles = StyleSheet.create({
  upright: { alignItems: 'center', justifyContent: 'center', transform: [{ rotate: '90deg' }] },
});
