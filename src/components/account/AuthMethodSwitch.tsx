/*
 * Draws the centred text button that the account forms place below their fields. It keeps no state
 * and leaves the action to onPress, so it also serves to change the address or to ask for another
 * code.
 */
import { StyleSheet } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';

interface AuthMethodSwitchProps {
  label: string;
  onPress: () => void;
  disabled: boolean;
}

/** Changes between password and mailed code. */
export const AuthMethodSwitch = ({ label, onPress, disabled }: AuthMethodSwitchProps) => (
  <PlainButton
    onPress={onPress}
    disabled={disabled}
    aria-disabled={disabled}
    size={themeProvider.textSizes.medium}
    textStyle={{ color: themeProvider.colors.primary.content }}
    style={styles.button}
  >
    {label}
  </PlainButton>
);

const styles = StyleSheet.create({ button: { alignSelf: 'center', marginTop: verticalScale(12) } });
