/*
 * Shows a card with the instruments found, or a note that the search is going on, and nothing at
 * all outside the discovery state. The devices come from the connection state and are narrowed to
 * the selected type before the heading is chosen, so heading and rows agree.
 */
import { StyleSheet, View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { shadow } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { DiscoveredDeviceList } from './DiscoveredDeviceList';

/** The instruments found so far: those of the selected kind, else all. */
export function DiscoveryStatus({ selectedHardware }: { selectedHardware?: DeviceTypeId }) {
  // Stands before the early return because it is a hook.
  const paddingBottom = useRoomBelow(verticalScale(28));
  const { currentState, discoveredDevices = [] } = useConnectionState();
  if (currentState !== ConnectionState.DEVICE_DISCOVERY) return null;
  // With zephor selected and just a color_zephor_3 found, the result is empty and the card goes on
  // showing the search. The filter keeps the order of the store, which decides the rows that are
  // visible at first.
  const devices = discoveredDevices.filter(
    ({ deviceModel }) => !selectedHardware || deviceModel === selectedHardware,
  );
  const { card } = themeProvider.colors;
  // The list stays mounted even when it is empty and draws nothing, so it keeps its visible count
  // and the places of known instruments while devices come and go.
  return (
    <View style={[shadow, styles.card, { paddingBottom, backgroundColor: card.background }]}>
      {devices.length > 0 ? (
        <Text large bold center color={card.content}>
          {strings.color_sensor.select_device_below}
        </Text>
      ) : (
        <View style={styles.searching}>
          <ActivityIndicator size="small" color={card.content} />
          <Text large color={card.content}>
            {strings.color_sensor.searching_for_devices}
          </Text>
        </View>
      )}
      <DiscoveredDeviceList discoveredDevices={devices} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxHeight: '55%',
    gap: verticalScale(12),
    paddingHorizontal: scale(16),
    paddingTop: verticalScale(16),
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  searching: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scale(10) },
});
