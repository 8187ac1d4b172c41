/*
 * Draws a section's title in one of two looks: a plain heading, left to `MinimalSectionHeader`, or
 * a full-width heading with a line below it. The theme can call for the plain look whatever the
 * caller passes. Title padding, alignment and divider settings count only in the look with the
 * line.
 */
import { type ColorValue, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';
import { MinimalSectionHeader } from './MinimalSectionHeader';
import { sectionHeaderFrame } from './sectionHeaderFrame';

interface SectionHeaderProps extends ViewProps {
  title: string;
  titlePadding?: number;
  align?: TextStyle['textAlign'];
  dividerColor?: ColorValue;
  hideBorder?: boolean;
  minimal?: boolean;
}

export function SectionHeader({
  title,
  titlePadding = 12,
  align,
  dividerColor,
  hideBorder = false,
  minimal = false,
  style,
  ...props
}: SectionHeaderProps) {
  if (minimal || themeManager.hasPlainHeadings) {
    return <MinimalSectionHeader {...props} title={title} style={[styles.minimal, style]} />;
  }
  // `hideBorder` sets the width to 0 and leaves the colour. The caller's `style` comes after this,
  // so it can still change either.
  const rule = {
    borderBottomWidth: hideBorder ? 0 : 1,
    borderBottomColor: dividerColor || themeProvider.colors.primary.contentSubtle,
  };
  return (
    <View {...props} style={[sectionHeaderFrame, rule, style]}>
      <Text
        role="heading"
        primary
        huge
        bold
        padding={titlePadding}
        textAlign={align || (themeManager.isBrantix ? 'left' : 'center')}
        style={styles.title}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  minimal: { width: '100%', paddingHorizontal: scale(12) },
  title: { width: '100%' },
});
