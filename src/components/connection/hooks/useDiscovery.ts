import { useEffect } from 'react';
import { isBackgrounding, isForegrounding } from '@/app/hooks/useAppState';
import { useAppStateChange } from '@/app/hooks/useAppStateChange';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { discoverySession } from './discoverySession';

const startWithoutSavedDevice = () => {
  if (!AppConnectionManager.hasSavedDevice()) discoverySession.start();
};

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
