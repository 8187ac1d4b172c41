import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { isBackgrounding, isForegrounding } from '@/app/hooks/useAppState';
import { useAppStateChange } from '@/app/hooks/useAppStateChange';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { appState } from '@/platform/appState';
import { discoverySession } from './discoverySession';

const startWithoutSavedDevice = () => {
  if (!AppConnectionManager.hasSavedDevice() && !ConnectionManager.isConnected) discoverySession.start();
};

const startUnlessSearching = () => {
  // The list comes anew whenever the permissions have been checked, also in the background.
  if (appState.current() === 'active' && !ConnectionManager.inDiscoveryMode) startWithoutSavedDevice();
};

/** For the list of what is found: a failed connection and the help pages have ended the search. */
export const useDiscoveryInFront = () => useFocusEffect(startUnlessSearching);

export function useAutoStartDiscovery(): void {
  useEffect(startWithoutSavedDevice, []);
  useAppStateChange((previous, next) => {
    if (isForegrounding(previous, next)) startWithoutSavedDevice();
  });
}

export function useAutoStopDiscovery(): void {
  useEffect(() => () => discoverySession.stop('unmount'), []);
  useAppStateChange((previous, next) => {
    if (isBackgrounding(previous, next)) discoverySession.stop('appBackground');
  });
}
