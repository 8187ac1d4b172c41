/*
 * Draws header titles for iOS, in sizes scaled to the screen and without a line limit of their
 * own.
 */
import { Image, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import type { NavTitleProps, NavTitleWithIconProps } from './NavTitle';
import { TitleText } from './TitleText';

/**
 * `title` is optional in the shared props, but `TitleText` searches its text for a space, so it
 * must get at least an empty one.
 */
export const NavTitleIOS = ({ title = '', color }: NavTitleProps) => (
  <TitleText textSize={scale(14)} color={color}>
    {title}
  </TitleText>
);

export const NavTitleWithIconIOS = ({ title, textColor, source }: NavTitleWithIconProps) => (
  <View style={styles.row}>
    <Image source={source} style={styles.icon} resizeMode="contain" />
    <Text role="heading" bold textSize={scale(14)} color={textColor} style={styles.title}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: verticalScale(25), height: verticalScale(25) },
  title: { marginLeft: 6 },
});
