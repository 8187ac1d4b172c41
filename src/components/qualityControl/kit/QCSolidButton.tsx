/*
 * A `SolidButton` with a fixed height, a shadow and dimming while it is disabled. The caller's
 * style comes last and so wins over these.
 */
import { StyleSheet } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { SolidButton, type SolidButtonProps } from '@/ui/buttons/SolidButton';
import { getShadowStyle } from '@/ui/shadows';

export const QCSolidButton = ({ style, ...props }: SolidButtonProps) => (
  <SolidButton
    {...props}
    style={[styles.button, getShadowStyle(), props.disabled && styles.disabled, style]}
  />
);

const styles = StyleSheet.create({
  button: { height: verticalScale(48), minWidth: scale(150), alignSelf: 'center' },
  disabled: { opacity: 0.4 },
});
