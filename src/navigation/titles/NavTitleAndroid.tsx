/*
 * Draws header titles for Android, aligned left and in sizes that are not scaled to the screen.
 */
import { Image, StyleSheet, View } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import type { NavTitleProps, NavTitleWithIconProps } from './NavTitle';
import { TitleText } from './TitleText';

/** Whether a title needs several lines, which must fit into the header. */
const isLong = (title: string) => title.length > 40;

/**
 * A title of 40 characters still gets size 20, one of 41 gets 14. The three lines count only where
 * `TitleText` uses `Text`; its other branch keeps to one line.
 */
export const NavTitleAndroid = ({ title = '', color }: NavTitleProps) => (
  <View style={styles.container}>
    <TitleText textSize={isLong(title) ? 14 : 20} textAlign="left" color={color} numberOfLines={3}>
      {title}
    </TitleText>
  </View>
);

export const NavTitleWithIconAndroid = ({ title, textColor, source }: NavTitleWithIconProps) => (
  <View style={styles.row}>
    <Image source={source} style={styles.icon} resizeMode="contain" />
    <Text
      role="heading"
      bold
      textSize={20}
      textAlign="left"
      color={textColor}
      numberOfLines={1}
      style={styles.title}
    >
      {title}
    </Text>
  </View>
);

/**
 * `flex: 1` gives the title the width left beside the icon, so a long one is cut there.
 */
const styles = StyleSheet.create({
  container: { width: '100%', justifyContent: 'center' },
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: verticalScale(25), height: verticalScale(25) },
  title: { flex: 1, marginLeft: 6 },
});
