/*
 * Shows the stored battery level as a header button while the connection state is `DEVICE_READY`,
 * and nothing otherwise.
 */
import { HeaderButton } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { useRootState } from '@/app/hooks/useRootState';
import { ConnectionState } from '@/app/state/ConnectionState';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { Battery } from '@/ui/icons/Battery';

/**
 * A quarter turn counterclockwise, used on Android only; elsewhere the style is `false`, which
 * React Native ignores.
 */
const upright = { transform: [{ rotate: '-90deg' }] };

/** The battery of the ready instrument; leads to the page of the instrument. */
export function DeviceBatteryLevel() {
  const navigation = useNavigation();
  const isReady = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  const batteryLevel = useRootState(({ device }) => device.deviceBatteryLevel);
  // Must stay below the hooks: React needs the same hooks in the same order at each drawing, ready
  // or not.
  if (!isReady) return null;
  return (
    <HeaderButton
      accessibilityLabel={strings.page_titles.manage_device}
      onPress={() => navigation.navigate('DeviceReady')}
    >
      <View style={host.os === 'android' && upright}>
        <Battery batteryLevel={batteryLevel} />
      </View>
    </HeaderButton>
  );
}
