import { StyleSheet, View, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';

// The pieces of the banner that every page of a colour begins with.

interface TopSectionProps extends ViewProps {
  color?: string;
}

export const TopSection = ({ color, style, ...props }: TopSectionProps) => (
  <View {...props} style={[styles.section, { backgroundColor: color }, style]} />
);

export const FirstLineWrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.firstLine, style]} />
);

export const TitleText = ({ style, ...props }: TextProps) => (
  <Text bold textSize={themeProvider.textSizes.massive_plus} {...props} style={[styles.title, style]} />
);

export const SubTitleText = ({ style, ...props }: TextProps) => (
  <Text large {...props} style={[styles.indented, style]} />
);

export const NotesText = ({ style, ...props }: TextProps) => (
  <Text large {...props} style={[styles.indented, styles.notes, style]} />
);

export const ColorTextWrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.indented, style]} />
);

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
  title: { maxWidth: '85%' },
  indented: { marginLeft: '7.5%', marginRight: scale(12) },
  notes: { marginTop: verticalScale(6), fontStyle: 'italic' },
});
