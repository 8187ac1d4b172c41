import { StyleSheet, View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { incompatibleSensors } from './incompatibleSensors';

/** Bars the page it lies on while the ready instrument can't measure libraries. */
export function IncompatibleSensorOverlay({ model }: { model?: string }) {
  const isReady = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  const deviceType = ModelDetector.deviceType(model);
  if (!isReady || !deviceType || !incompatibleSensors.includes(deviceType)) return null;
  return (
    <View style={[styles.overlay, { backgroundColor: themeProvider.colors.primary.background }]}>
      <Text large center primary>
        {strings.library_manager.incompatible_sensor}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 10, justifyContent: 'center', paddingHorizontal: scale(24) },
});
