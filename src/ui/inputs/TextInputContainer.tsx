/*
 * Draws the rounded row in which inputs place their glyph and field, centered and no wider than a
 * scaled 400 unless fullWidth is set.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { host } from '@/platform/host';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowStyle } from '../shadows';
import { inputColors } from './inputColors';

export interface TextInputContainerProps extends ViewProps {
  /**
   * Uses the border color as the ground. The fields inside must take their text colors from
   * inputColors with the same flag to stay readable.
   */
  fill?: boolean;
  shadowed?: boolean;
  /** As wide as the page, also on a tablet: its title stands at the left. */
  fullWidth?: boolean;
}

/** The frame of an input. */
export function TextInputContainer({ fill, shadowed, fullWidth, style, ...props }: TextInputContainerProps) {
  const look = {
    paddingVertical: verticalScale(host.os === 'ios' ? 12 : 4),
    borderColor: themeProvider.colors.primaryInput.border,
    backgroundColor: inputColors(fill).background,
  };
  // Later styles win: fullWidth lifts the maximum width of the frame, and the caller's style can
  // change anything before it. Flags that aren't set leave false or undefined in the list, which
  // React Native skips.
  return (
    <View
      {...props}
      style={[styles.frame, look, shadowed && getShadowStyle(), fullWidth && styles.fullWidth, style]}
    />
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: scale(400),
    marginVertical: verticalScale(6),
    paddingHorizontal: scale(6),
    borderWidth: 1,
    borderRadius: 12,
  },
  fullWidth: { maxWidth: '100%' },
});
