/*
 * Lays a message over its children while a connected instrument is of a type that can't measure
 * libraries. The connection state and the model's type decide this anew with each render, so the
 * bar goes away once another instrument is ready or the connection ends.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { incompatibleSensors } from './incompatibleSensors';

interface IncompatibleSensorOverlayProps {
  /** The model of the connected instrument. */
  model?: string;
  children: ReactNode;
}

/** Bars a page, also to keyboards, while the ready instrument can't measure libraries. */
export function IncompatibleSensorOverlay({ model, children }: IncompatibleSensorOverlayProps) {
  const isReady = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  const deviceType = ModelDetector.deviceType(model);
  // A model of no known type isn't barred, and neither is an instrument that is still connecting.
  const isBarred = isReady && deviceType !== undefined && incompatibleSensors.includes(deviceType);
  // The children stay mounted at the same place in the tree either way, so they keep their state
  // while barred. Covering them alone wouldn't keep keyboards and screen readers out, hence inert
  // and aria-hidden.
  return (
    <View style={styles.fill}>
      <View aria-hidden={isBarred} {...{ inert: isBarred }} style={styles.fill}>
        {children}
      </View>
      {isBarred && (
        <View style={[styles.overlay, { backgroundColor: themeProvider.colors.primary.background }]}>
          <Text large center primary>
            {strings.library_manager.incompatible_sensor}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 10, justifyContent: 'center', paddingHorizontal: scale(24) },
});
