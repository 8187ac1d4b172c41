/*
 * Draws a button whose press starts a scan and whose text follows the connection. Its props part
 * three ways: callbacks and scan options go to useScanning, text options to
 * useButtonTextForConnectionState, and the rest to the TouchableOpacity. The loading flag belongs
 * to the caller; the button does not track a running scan itself.
 */
import {
  type ColorValue,
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { type ScanningOptions, useScanning } from '@/instrument/useScanning';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ScanButtonText } from '@/ui/buttons/ScanButtonText';
import { DeviceIcon } from '@/ui/icons/DeviceIcon';
import {
  type ScanButtonTextOptions,
  useButtonTextForConnectionState,
} from './useButtonTextForConnectionState';

/**
 * ignoreCapDetection is left out because the button does not hand it on to useScanning; onPress
 * and children, because the button sets both itself.
 */
interface ScanButtonWithIconProps
  extends Omit<ScanningOptions, 'ignoreCapDetection'>,
    ScanButtonTextOptions,
    Omit<TouchableOpacityProps, 'onPress' | 'children'> {
  /** Shows a spinner. */
  loading?: boolean;
  /**
   * Last in the list of styles, so it wins over style, but just while disabled is true.
   */
  disabledStyle?: StyleProp<ViewStyle>;
  /**
   * Works only together with disabled. The accessibility label keeps the text, so the button still
   * has a name for a screen reader.
   */
  hideTextWhenDisabled?: boolean;
  /**
   * The icon is also absent while loading, whatever is given here.
   */
  hideIcon?: boolean;
  /** That of its container unless given. */
  height?: DimensionValue;
  small?: boolean;
  textStyle?: StyleProp<TextStyle>;
  spinnerColor?: ColorValue;
}

/** The scan button within a page, as wide as its container. */
export function ScanButtonWithIcon({
  onScanStarted,
  onScan,
  onScanError,
  extraAnalyticsAttrs,
  ignoreCalibration,
  disableCooldown,
  mode,
  useShortDisconnectString,
  loading = false,
  disabled = false,
  disabledStyle,
  hideTextWhenDisabled = false,
  hideIcon = false,
  height = '100%',
  small = false,
  textStyle,
  spinnerColor,
  style,
  ...props
}: ScanButtonWithIconProps) {
  // ignoreCalibration and disableCooldown go to this hook and to the next one; given to one alone,
  // the text could disagree with what a press does.
  const { handleStartScan } = useScanning({
    onScanStarted,
    onScan,
    onScanError,
    extraAnalyticsAttrs,
    ignoreCalibration,
    disableCooldown,
  });
  const text = useButtonTextForConnectionState({
    mode,
    ignoreCalibration,
    useShortDisconnectString,
    disableCooldown,
  });
  // The caller's props come after the accessibility values and may replace them, but before
  // disabled, onPress and style, which are settled here. A button that is loading still takes
  // presses unless disabled is set too.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      aria-busy={loading}
      {...props}
      disabled={disabled}
      onPress={() => void handleStartScan()}
      style={[
        styles.button,
        {
          height,
          backgroundColor: themeProvider.colors.primaryButton.background,
          borderRadius: themeManager.buttonRadius,
        },
        style,
        disabled && disabledStyle,
      ]}
    >
      <View style={styles.content}>
        {!hideIcon && !loading && <DeviceIcon />}
        <ScanButtonText
          text={hideTextWhenDisabled && disabled ? '' : text}
          loading={loading}
          small={small}
          style={textStyle}
          spinnerColor={spinnerColor}
        />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 2,
    elevation: 2,
  },
  content: {
    maxWidth: '100%',
    height: '100%',
    paddingHorizontal: scale(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
