import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Image, StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { Battery } from '@/ui/icons/Battery';
import type { MenuEntry } from './menuEntries';

interface MenuIconProps extends Pick<MenuEntry, 'icon' | 'glyph'> {
  color: string;
  batteryLevel?: number;
}

export function MenuIcon({ icon, glyph, color, batteryLevel = 0 }: MenuIconProps) {
  if (icon) return <Image source={icon} tintColor={color} resizeMode="contain" style={styles.icon} />;
  return (
    <View style={[styles.icon, styles.centered]}>
      {glyph === 'battery' ? (
        <Battery batteryLevel={batteryLevel} />
      ) : (
        <FontAwesome name="exclamation-triangle" size={scale(18)} color={color} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { width: scale(24), height: '100%', marginHorizontal: scale(12) },
  centered: { alignItems: 'center', justifyContent: 'center' },
});
