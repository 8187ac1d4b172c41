/*
 * Draws the picture of a menu row: the entry's image if it has one, else the battery or a warning
 * triangle.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Image, StyleSheet, View } from 'react-native';
import { moderateScale } from '@/theme/scaling';
import { Battery } from '@/ui/icons/Battery';
import type { MenuEntry } from './menuEntries';

interface MenuIconProps extends Pick<MenuEntry, 'icon' | 'glyph'> {
  color: string;
  batteryLevel?: number;
}

/**
 * The icon wins over a glyph. Only 'battery' is compared, so an entry with neither icon nor glyph
 * gets the triangle too.
 */
export function MenuIcon({ icon, glyph, color, batteryLevel = 0 }: MenuIconProps) {
  if (icon) return <Image source={icon} tintColor={color} resizeMode="contain" style={styles.icon} />;
  return (
    <View style={[styles.icon, styles.centered]}>
      {glyph === 'battery' ? (
        <Battery batteryLevel={batteryLevel} />
      ) : (
        <FontAwesome name="exclamation-triangle" size={moderateScale(18)} color={color} />
      )}
    </View>
  );
}

/**
 * Images and glyphs share this width, so the titles beside them line up.
 */
const styles = StyleSheet.create({
  icon: { width: moderateScale(24), height: '100%', marginHorizontal: moderateScale(12) },
  centered: { alignItems: 'center', justifyContent: 'center' },
});
