import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ColorReading } from '@/color/ColorReading';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import { strings } from '@/i18n/strings';
import { useScanner } from '@/instrument/useScanner';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface IButtonBarProps {
  /** Those taken so far. Only with one of them the user can go on. */
  scans: readonly (ColorReading | null)[];
  /** The place to remember what the scan is for: the user may choose something else before it arrives. */
  onScanStarted?: () => void;
  onScanComplete: (reading: ColorReading) => void;
  onScanError?: (error: unknown) => void;
  onSubmit?: () => void;
  hideContinue?: boolean;
  mode?: 'scan-standard' | 'scan-sample';
  /** For the instrument's own button; that on the page never waits. */
  disableCooldown?: boolean;
}

/** Scans for the page, also when the instrument's own button is pressed. */
export function IButtonBar({
  scans,
  onScanStarted,
  onScanComplete,
  onScanError,
  onSubmit,
  hideContinue = false,
  mode = 'scan-standard',
  disableCooldown = false,
}: IButtonBarProps) {
  const { isScanning, ...handlers } = useScanner(onScanComplete, onScanStarted, onScanError, disableCooldown);
  return (
    <View style={styles.bar}>
      <ScanButtonWithIcon
        small
        loading={isScanning}
        mode={mode}
        disableCooldown
        {...handlers}
        style={styles.scan}
      />
      {!hideContinue && scans.some(Boolean) && <ContinueButton onPress={onSubmit} />}
    </View>
  );
}

function ContinueButton({ onPress }: { onPress?: () => void }) {
  const { background, content } = themeProvider.colors.navigation;
  return (
    <TouchableOpacity role="button" onPress={onPress} style={[styles.go, { backgroundColor: background }]}>
      <Text large bold color={content}>
        {strings.buttons.continue_button}
      </Text>
      <FontAwesome name="angle-right" size={scale(18)} color={content} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(10),
    height: verticalScale(48),
  },
  scan: { flex: 1, width: undefined },
  go: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    height: '100%',
    paddingHorizontal: scale(18),
    borderRadius: 50,
  },
});
