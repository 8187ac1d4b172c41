/*
 * Thin styled layers over a View or a text component, from which a banner is put together. They
 * hold no state; each puts the caller's style last in its list, so one default can be overridden
 * while the others stay. The shared styles are built once, as the module loads, so the theme's
 * text sizes must be ready by then.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { FittedText } from '@/ui/text/FittedText';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';

// The pieces of the banner that every page of a colour begins with.

interface TopSectionProps extends ViewProps {
  color?: string;
}

/**
 * A backgroundColor in style wins over color, because it comes later in the list.
 */
export const TopSection = ({ color, style, ...props }: TopSectionProps) => (
  <View {...props} style={[styles.section, { backgroundColor: color }, style]} />
);

export const FirstLineWrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.firstLine, style]} />
);

interface TitleTextProps {
  color: string;
  style?: StyleProp<TextStyle>;
  children?: string;
}

/** In one line, and smaller rather than cut. */
export const TitleText = ({ color, style, children }: TitleTextProps) => (
  <View style={styles.title}>
    <FittedText
      balance={false}
      maxLines={1}
      minFontSize={themeProvider.textSizes.large}
      style={[styles.titleText, { color }, style]}
    >
      {children}
    </FittedText>
  </View>
);

/**
 * The size comes before the spread, so a caller can still pass large={false}.
 */
export const SubTitleText = ({ style, ...props }: TextProps) => (
  <Text large {...props} style={[styles.indented, style]} />
);

export const NotesText = ({ style, ...props }: TextProps) => (
  <Text large {...props} style={[styles.indented, styles.notes, style]} />
);

export const ColorTextWrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.indented, styles.values, style]} />
);

/**
 * The padding of the first line and the margin of the indented rows are both 7.5% of the parent's
 * width, 30 on a parent 400 wide. Change them together, or the title and the rows below it no
 * longer line up.
 */
const styles = StyleSheet.create({
  section: {
    width: '100%',
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingVertical: verticalScale(14),
  },
  firstLine: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: '7.5%',
  },
  title: { flexShrink: 1, maxWidth: '85%' },
  titleText: { fontSize: themeProvider.textSizes.massive_plus, fontWeight: 'bold' },
  indented: { marginLeft: '7.5%', marginRight: scale(12) },
  // As wide as they are, a rounded width could send the last of them to a second line.
  values: { alignSelf: 'stretch' },
  notes: { marginTop: verticalScale(6), fontStyle: 'italic' },
});
