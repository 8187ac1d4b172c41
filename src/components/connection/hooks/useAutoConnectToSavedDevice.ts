/*
 * Connects to the saved instrument when the page mounts and again when the app returns to the
 * foreground; without a saved instrument neither path does anything.
 */
import { useEffect } from 'react';
import { isForegrounding } from '@/app/hooks/useAppState';
import { useAppStateChange } from '@/app/hooks/useAppStateChange';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';

function connect(): void {
  AppConnectionManager.setAutoConnect(true);
  void AppConnectionManager.connectToSavedDevice();
}

export function useAutoConnectToSavedDevice(): void {
  useEffect(() => {
    if (ConnectionManager.isConnected || !AppConnectionManager.hasSavedDevice()) return;
    // The mount path halts a connect first, while the return to the foreground goes straight to
    // connect().
    ConnectionManager.haltConnect();
    connect();
  }, []);
  useAppStateChange((previous, next) => {
    if (isForegrounding(previous, next) && AppConnectionManager.hasSavedDevice()) connect();
  });
}
