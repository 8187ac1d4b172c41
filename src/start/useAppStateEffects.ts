import { useEffect } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { isBackgrounding, isForegrounding } from '@/app/hooks/useAppState';
import { shortenScanCooldown } from '@/app/state/scanCooldown';
import { flushLogs } from '@/app/tracking/remoteLog';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { savedDeviceStore } from '@/instrument/connection/savedDeviceStore';
import { appState } from '@/platform/appState';

/** While the app is away the instrument may sleep, and nobody looks for it. */
function restInstrument(): void {
  if (!ConnectionManager.connectedDevice) return;
  ConnectionManager.shouldPreventAutoReconnect = true;
  ConnectionManager.connectedDevice.updateKeepAliveTimeout(0);
}

async function wakeInstrument(): Promise<void> {
  const { connectedDevice, keepAliveMins } = ConnectionManager;
  ConnectionManager.shouldPreventAutoReconnect = false;
  if (connectedDevice) {
    connectedDevice.updateKeepAliveTimeout(keepAliveMins);
    return;
  }
  // Nobody would hear of it yet. The start looks for it itself.
  if (!ConnectionManager.listener) return;
  const saved = await savedDeviceStore.read();
  // The connect page looks for it too, and may have been faster.
  if (ConnectionManager.connectedDevice || ConnectionManager.isConnectingToSelectedDevice) return;
  if (saved) ConnectionManager.lowPowerDiscoveryAndConnect(saved.peripheral_id);
}

/** What the app does when it goes to the background and when it comes back. */
function followAppState(): () => void {
  let previous = appState.current();
  let wentAwayAt = Date.now();

  return appState.onChange((next) => {
    if (isForegrounding(previous, next)) {
      // An ended session is handled where the request fails.
      if (CurrentUser.isAuthed) cas.fetchProfile().catch(() => {});
      wakeInstrument().catch(() => {});
      shortenScanCooldown(wentAwayAt);
    }
    if (isBackgrounding(previous, next)) {
      wentAwayAt = Date.now();
      flushLogs();
      restInstrument();
    }
    previous = next;
  });
}

export const useAppStateEffects = () => {
  useEffect(() => {
    SessionNavTracker.init();
    return followAppState();
  }, []);
};
