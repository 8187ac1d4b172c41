import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { isBackgrounding, isForegrounding } from '@/app/hooks/useAppState';
import { useAppStateChange } from '@/app/hooks/useAppStateChange';
import { store } from '@/app/state/store';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { isOnItsWay } from '@/instrument/connection/isOnItsWay';
import { appState } from '@/platform/appState';
import { discoverySession } from './discoverySession';

/** A search would end the connection that is being made. */
const startWithoutDevice = () => {
  const { currentState } = store.getState().device.connectionState;
  const hasDevice = AppConnectionManager.hasSavedDevice() || ConnectionManager.isConnected;
  if (!hasDevice && !isOnItsWay(currentState)) discoverySession.start();
};

const startUnlessSearching = () => {
  // The list comes anew whenever the permissions have been checked, also in the background.
  if (appState.current() === 'active' && !ConnectionManager.inDiscoveryMode) startWithoutDevice();
};

/** For the list of what is found: a failed connection and the help pages have ended the search. */
export const useDiscoveryInFront = () => useFocusEffect(startUnlessSearching);

export function useAutoStartDiscovery(): void {
  useEffect(startWithoutDevice, []);
  useAppStateChange((previous, next) => {
    if (isForegrounding(previous, next)) startWithoutDevice();
  });
}

export function useAutoStopDiscovery(): void {
  useEffect(() => () => discoverySession.stop('unmount'), []);
  useAppStateChange((previous, next) => {
    if (isBackgrounding(previous, next)) discoverySession.stop('appBackground');
  });
}
