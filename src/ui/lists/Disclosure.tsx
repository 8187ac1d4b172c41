/*
 * Draws a chevron pointing right, or nothing at all when hidden, so a hidden one takes no room in
 * its row. The default colour and size are read on each render, so they follow the theme of that
 * moment.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

interface DisclosureProps extends ViewProps {
  hide?: boolean;
  iconColor?: string;
  iconSize?: number;
}

/** The chevron at the end of a row that opens a detail. */
export const Disclosure = ({
  hide,
  iconColor = themeProvider.colors.card.content,
  iconSize = scale(40),
  style,
  ...props
}: DisclosureProps) =>
  hide ? null : (
    <View {...props} style={[styles.frame, style]}>
      <FontAwesome name="angle-right" size={iconSize} color={iconColor} />
    </View>
  );

/**
 * Scaled once, when the module loads.
 */
const styles = StyleSheet.create({ frame: { justifyContent: 'center', paddingLeft: scale(6) } });
