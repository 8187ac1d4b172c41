/*
 * Renders a bitmap icon in a square box, tinted in the navigation color by default; GetSVG does
 * the same for vector drawings.
 */
import { type ColorValue, Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { iconSize } from './iconSize';

export interface GetVIconProps {
  src?: ImageSourcePropType;
  color?: ColorValue;
  /** Keep the picture's own colors. */
  noTint?: boolean;
  size?: number;
}

/**
 * Without `src` the empty box still takes its room, so the layout around it doesn't shift.
 */
export function GetVIcon({ src, color, noTint = false, size }: GetVIconProps) {
  // A size of 0 counts as not given and yields the default.
  const side = size || iconSize(18);
  return (
    <View style={{ width: side, height: side }}>
      {src && (
        <Image
          source={src}
          resizeMode="contain"
          tintColor={noTint ? undefined : color || themeProvider.colors.navigation.content}
          style={styles.fill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
