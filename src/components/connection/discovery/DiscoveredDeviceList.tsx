/*
 * Lists the instruments found, at first just two of them, and connects the one that is pressed.
 * Nothing is sorted here: the rows follow the order of the array passed in. useAppearance
 * remembers in which order the ids were first seen, and a row turns its place into the delay of
 * its fade-in. Rows are memoized on the serial, so frequent signal reports don't draw them again.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { memo, useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { ConnectionEventType } from '@/app/tracking/eventTypes';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { Text } from '@/ui/text/Text';
import { DeviceView } from './DeviceView';

const shownAtFirst = 2;

function connect(peripheral: Peripheral): void {
  appTracker.trackConnectionEvent(ConnectionEventType.ConnectionStarted, null, {
    connectionType: 'discovered_device_selected_by_user',
    deviceModel: peripheral.deviceModel,
    deviceSerial: peripheral.serial ?? '',
  });
  // The promise isn't awaited, so the press returns at once and progress has to be followed
  // elsewhere.
  void ConnectionManager.connect(peripheral);
}

/** The strongest signals first; the others on request. */
export function DiscoveredDeviceList({ discoveredDevices }: { discoveredDevices: Peripheral[] }) {
  const [visibleCount, setVisibleCount] = useState(shownAtFirst);
  const placeOf = useAppearance(discoveredDevices);
  // This return stands after the hooks, which React needs in the same order on every render.
  if (discoveredDevices.length === 0) return null;
  // With one device this is 1 - 2 = -1 and no button appears. Once a press has set the count to 5,
  // a sixth device makes it 1 and the button comes back.
  const hiddenCount = discoveredDevices.length - visibleCount;
  const { card, textSizes } = { card: themeProvider.colors.card, textSizes: themeProvider.textSizes };
  return (
    <>
      <ScrollView nestedScrollEnabled style={styles.list} contentContainerStyle={styles.rows}>
        {discoveredDevices.slice(0, visibleCount).map((peripheral) => (
          <AppearingDevice key={peripheral.peripheral_id} peripheral={peripheral} placeOf={placeOf} />
        ))}
      </ScrollView>
      {hiddenCount > 0 && (
        <PlainButton style={styles.more} onPress={() => setVisibleCount(discoveredDevices.length)}>
          <Text medium color={card.content}>
            {strings.color_sensor.show_more_devices({ count: hiddenCount })}
          </Text>
          <FontAwesome name="chevron-right" size={textSizes.small} color={card.content} />
        </PlainButton>
      )}
    </>
  );
}

/** When each instrument was found: 0 for the first. Unknown ones have only just been found. */
function useAppearance(devices: Peripheral[]) {
  // Ids are never removed, so the map's size is always a free place for the next one, and an
  // instrument that vanishes and returns keeps its old place. A ref is enough, as recording a
  // place needs no new drawing.
  const places = useRef(new Map<string, number>());
  useEffect(() => {
    for (const { peripheral_id } of devices) {
      if (!places.current.has(peripheral_id)) places.current.set(peripheral_id, places.current.size);
    }
  }, [devices]);
  // The same function is kept for the life of the list, so as an effect dependency it can't
  // restart the animation of a row.
  const placeOf = useRef((peripheral_id: string) => places.current.get(peripheral_id) ?? 0);
  return placeOf;
}

interface AppearingDeviceProps {
  peripheral: Peripheral;
  placeOf: { readonly current: (peripheral_id: string) => number };
}

/** Instruments report several times a second; a row that is drawn changes only when its serial comes late. */
const AppearingDevice = memo(
  function AppearingDevice({ peripheral, placeOf }: AppearingDeviceProps) {
    // The comparison at the end looks at the serial alone. A new rssi therefore isn't drawn, and a
    // press hands over the peripheral from the row's last drawing.
    const { peripheral_id } = peripheral;
    // The initializer runs once for a mounted row, so later drawings go on with the same animated
    // value.
    const [entry] = useState(() => new Animated.Value(0));
    // Only the place at the row's first drawing counts, and a row that is drawn again doesn't appear anew.
    useEffect(() => {
      // React runs the effects of a child before those of its parent, so a row found just now has
      // no place yet and starts without delay. One revealed by the button is known already: place
      // 2 waits 300 ms and place 3 waits 450 ms.
      const delay = 150 * placeOf.current(peripheral_id);
      Animated.timing(entry, { toValue: 1, duration: 500, delay, useNativeDriver: hasNativeDriver }).start();
    }, [entry, placeOf, peripheral_id]);
    // Opacity and position share one value: at 0.5 the row is half opaque and 25 below its final
    // position.
    const translateY = entry.interpolate({ inputRange: [0, 1], outputRange: [50, 0] });
    return (
      <Animated.View style={{ opacity: entry, transform: [{ translateY }] }}>
        <DeviceView peripheral={peripheral} onPress={connect} />
      </Animated.View>
    );
  },
  (before, after) => before.peripheral.serial === after.peripheral.serial,
);

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  rows: { gap: verticalScale(10) },
  more: { flexDirection: 'row', alignSelf: 'flex-end', gap: scale(8) },
});
