/*
 * Gives the instrument 15 seconds in DEVICE_CONNECTION or AWAITING_CONFIRMATION, and shows an
 * alert if the state hasn't moved on by then. Both buttons go through giveUp, which unpairs the
 * instrument and then leads to the previous page or to the help page. A store subscription notices
 * an answer that comes while the alert is open, and the buttons then unpair nothing and lead
 * nowhere.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { store } from '@/app/state/store';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { Screen } from '@/navigation/Screen';

const { FETCHING_CALIBRATION, AUTO_CALIBRATING, AWAITING_WHITEPOINT_CALIBRATION, DEVICE_READY } =
  ConnectionState;

const answeredStates = [
  FETCHING_CALIBRATION,
  AUTO_CALIBRATING,
  AWAITING_WHITEPOINT_CALIBRATION,
  DEVICE_READY,
];

const timeoutMs = 15_000;

/** Tells whether an instrument has answered since. By the time of the question it may have fallen asleep again. */
function watchForAnswer(): () => boolean {
  let hasAnswered = false;
  const stop = store.subscribe(() => {
    if (!answeredStates.includes(store.getState().device.connectionState.currentState)) return;
    hasAnswered = true;
    // One answer is enough, so the subscription ends here and hasAnswered stays true whatever
    // state follows.
    stop();
  });
  return () => hasAnswered;
}

/** Tells the user when the instrument doesn't answer. Each of the first two states has the whole time. */
export function useConnectionTimeout(): void {
  const navigation = useNavigation();
  const { currentState } = useConnectionState();
  const showAlert = useEffectEvent(() => {
    const { connectingDevice, savedDevice } = ConnectionManager;
    const targetDevice =
      ModelDetector.deviceType((connectingDevice ?? savedDevice)?.deviceModel) ?? undefined;
    const hasAnswered = watchForAnswer();
    const giveUp = (goOn: () => void) => async () => {
      // Asked at the press and not when the alert opens: an instrument that reaches
      // AUTO_CALIBRATING two seconds after the alert stays paired.
      if (hasAnswered()) return;
      await AppConnectionManager.unpair();
      goOn();
    };
    const startAgain = giveUp(() => goBackIfInFront(navigation));
    const getHelp = giveUp(() => navigation.navigate(Screen.ConnectionHelp, { targetDevice }));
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
    // A change between the two waiting states clears this timer and sets a new one, so 10 seconds
    // in each raise no alert.
    const timer = setTimeout(() => showAlert(), timeoutMs);
    return () => clearTimeout(timer);
  }, [currentState]);
}
