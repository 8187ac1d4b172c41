import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { Screen } from '@/navigation/Screen';

const timeoutMs = 15_000;

/** Tells the user when the instrument doesn't answer. Each of the first two states has the whole time. */
export function useConnectionTimeout(): void {
  const navigation = useNavigation();
  const { currentState } = useConnectionState();
  const showAlert = useEffectEvent(() => {
    const startAgain = () => {
      ConnectionManager.haltConnect();
      void ConnectionManager.forgetSavedDevice();
      ConnectionManager.disconnect();
      goBackIfInFront(navigation);
    };
    const getHelp = () => {
      const { connectingDevice, savedDevice } = ConnectionManager;
      const targetDevice = ModelDetector.deviceType((connectingDevice ?? savedDevice)?.deviceModel);
      void ConnectionManager.forgetSavedDevice();
      ConnectionManager.stopDiscovery();
      ConnectionManager.haltConnect();
      navigation.navigate(Screen.ConnectionHelp, { targetDevice: targetDevice ?? undefined });
    };
    const { connection_timeout_title, connection_timeout_message, get_help } = strings.color_sensor;
    AlertManager.showAlert(connection_timeout_title, connection_timeout_message, [
      { text: strings.common.ok, onPress: startAgain },
      { text: get_help, style: 'destructive', onPress: getHelp },
    ]);
  });
  useEffect(() => {
    const isWaiting =
      currentState === ConnectionState.DEVICE_CONNECTION ||
      currentState === ConnectionState.AWAITING_CONFIRMATION;
    if (!isWaiting) return;
    const timer = setTimeout(() => showAlert(), timeoutMs);
    return () => clearTimeout(timer);
  }, [currentState]);
}
