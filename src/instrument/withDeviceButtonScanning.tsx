import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useRef } from 'react';
import { type DeviceButtonListener, scanOnButtonPress } from './scanning/scanOnButtonPress';
import { useDeviceButtonPresses } from './scanning/useDeviceButtonPresses';

export interface DeviceButtonScanningProps {
  /** The latest listener hears of presses, and of the scan that still runs. */
  registerDeviceButtonListener(listener: DeviceButtonListener): void;
  navigation: ReturnType<typeof useNavigation>;
}

/** For a page that chooses its listener as it goes on. Presses of the excluded device types do nothing. */
export const withDeviceButtonScanning = <Props extends object>(
  Screen: ComponentType<Props & DeviceButtonScanningProps>,
  excludedModels: readonly string[] = [],
) =>
  function WithDeviceButtonScanning(props: Props) {
    const navigation = useNavigation();
    const listener = useRef<DeviceButtonListener>({});
    useDeviceButtonPresses(() => void scanOnButtonPress(() => listener.current, excludedModels));
    const register = (next: DeviceButtonListener) => {
      listener.current = next;
    };
    return <Screen {...props} registerDeviceButtonListener={register} navigation={navigation} />;
  };
