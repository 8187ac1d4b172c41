import { StyleSheet, View, type ViewProps } from 'react-native';
import { host } from '@/platform/host';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowStyle } from '../shadows';
import { inputColors } from './inputColors';

export interface TextInputContainerProps extends ViewProps {
  fill?: boolean;
  shadowed?: boolean;
}

/** The frame of an input. */
export function TextInputContainer({ fill, shadowed, style, ...props }: TextInputContainerProps) {
  const look = {
    paddingVertical: verticalScale(host.os === 'ios' ? 12 : 4),
    borderColor: themeProvider.colors.primaryInput.border,
    backgroundColor: inputColors(fill).background,
  };
  return <View {...props} style={[styles.frame, look, shadowed && getShadowStyle(), style]} />;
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
});
