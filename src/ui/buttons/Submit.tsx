/*
 * A SolidButton with a fixed, translated label and some room above it; the caller's `style` comes
 * later and can change that margin.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { SolidButton, type SolidButtonProps } from './SolidButton';

export const Submit = ({ style, ...props }: Omit<SolidButtonProps, 'children'>) => (
  <SolidButton {...props} style={[styles.submit, style]}>
    {strings.buttons.submit}
  </SolidButton>
);

const styles = StyleSheet.create({ submit: { marginTop: verticalScale(12) } });
