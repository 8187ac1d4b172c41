/*
 * Supplies the building blocks that the settings rows share: a titled group, the tappable
 * container, the title line and two text styles. Each spreads the caller's props after its own
 * defaults, so a caller can replace a default, while `style` is merged with the caller's part
 * last.
 */
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps, View, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';

/**
 * Without a title no header is drawn, only the children.
 */
interface SectionProps extends ViewProps {
  title?: string;
}

/** A group of rows. */
export const Section = ({ title, style, children, ...props }: SectionProps) => (
  <View {...props} style={[styles.section, style]}>
    {title && <SectionHeader align="left" titlePadding={scale(4)} title={title} />}
    {children}
  </View>
);

/**
 * Defaults for role and `disabled` follow from `onPress`, but a passed prop wins: a row with
 * `disabled={false}` and no `onPress` would react to touch without doing anything. The border
 * colour appends two hex digits for opacity to a theme colour, which works only if that colour is
 * written as six hex digits.
 */
interface ItemContainerProps extends TouchableOpacityProps {
  /** A line along the bottom. */
  border?: boolean;
  /** Holds a button, which has a padding of its own. */
  button?: boolean;
}

/** One row; without `onPress` it can't be tapped. */
export const ItemContainer = ({ border, button, style, ...props }: ItemContainerProps) => (
  <TouchableOpacity
    accessibilityRole={props.onPress ? 'button' : undefined}
    disabled={!props.onPress}
    {...props}
    style={[
      styles.item,
      !button && styles.padded,
      border && {
        borderBottomWidth: 1,
        borderBottomColor: `${themeProvider.colors.primary.contentSubtle}44`,
      },
      style,
    ]}
  />
);

/** The title at the left, and what belongs to it at the right. */
export const ItemTitleRow = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.titleRow, style]} />
);

/**
 * Can shrink, so a long title wraps beside the value and doesn't push it out of the row.
 */
export const ItemTitle = ({ style, ...props }: TextProps) => (
  <Text large bold primary {...props} style={[styles.title, style]} />
);

/**
 * Takes its colour before the spread, so a caller may pass another.
 */
export const ItemDesc = (props: TextProps) => (
  <Text medium color={themeProvider.colors.primary.contentSubtle} {...props} />
);

/**
 * `padded` is separate from `item` because a container with `button` leaves the vertical padding
 * out.
 */
const styles = StyleSheet.create({
  section: { width: '100%', marginBottom: verticalScale(12) },
  item: { width: '100%', paddingHorizontal: scale(12) },
  padded: { paddingVertical: verticalScale(8) },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
    minHeight: verticalScale(28),
  },
  title: { flexShrink: 1 },
});
