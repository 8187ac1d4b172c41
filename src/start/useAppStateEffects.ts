import { useEffect } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { isBackgrounding, isForegrounding } from '@/app/hooks/useAppState';
import { shortenScanCooldown } from '@/app/state/scanCooldown';
import { flushLogs } from '@/app/tracking/remoteLog';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { isOnItsWay } from '@/instrument/connection/isOnItsWay';
import { savedDeviceStore } from '@/instrument/connection/savedDeviceStore';
import { appState } from '@/platform/appState';
import { host } from '@/platform/host';

/** While the app is away the instrument may sleep, and nobody looks for it. */
function restInstrument(): void {
  const { connectedDevice, savedDevice, isConnectingToSelectedDevice, diagnosticState } = ConnectionManager;
  if (connectedDevice) {
    ConnectionManager.shouldPreventAutoReconnect = true;
    connectedDevice.updateKeepAliveTimeout(0);
    return;
  }
  // One that was chosen or found already still connects.
  const isSearching = savedDevice && !isConnectingToSelectedDevice && !isOnItsWay(diagnosticState);
  if (host.os === 'android' && isSearching) ConnectionManager.haltConnect();
}

async function wakeInstrument(bluetoothQuestion?: Promise<void>): Promise<void> {
  const { connectedDevice, keepAliveMins } = ConnectionManager;
  ConnectionManager.shouldPreventAutoReconnect = false;
  if (connectedDevice) {
    connectedDevice.updateKeepAliveTimeout(keepAliveMins);
    return;
  }
  // Nobody would hear of it yet. The start looks for it itself.
  if (!ConnectionManager.listener) return;
  // Android's question counts as leaving the app. Whoever refuses, which fails here, would be asked again and again.
  await bluetoothQuestion;
  const saved = await savedDeviceStore.read();
  // The connect page looks for it too, and may have been faster.
  if (ConnectionManager.connectedDevice || ConnectionManager.isConnectingToSelectedDevice) return;
  if (saved) ConnectionManager.lowPowerDiscoveryAndConnect(saved.peripheral_id);
}

/** What the app does when it goes to the background and when it comes back. */
function followAppState(): () => void {
  let previous = appState.current();
  let wentAwayAt = Date.now();
  let bluetoothQuestion: Promise<void> | undefined;

  return appState.onChange((next) => {
    if (isForegrounding(previous, next)) {
      // An ended session is handled where the request fails.
      if (CurrentUser.isAuthed) cas.fetchProfile().catch(() => {});
      wakeInstrument(bluetoothQuestion).catch(() => {});
      shortenScanCooldown(wentAwayAt);
    }
    if (isBackgrounding(previous, next)) {
      wentAwayAt = Date.now();
      flushLogs();
      bluetoothQuestion = ConnectionManager.bluetoothQuestion;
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
