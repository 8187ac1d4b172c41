import { useEffect } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { ConnectionManager } from '@/instrument/ConnectionManager';

/** While the user waits for an instrument, it is connected as directly as can be. */
export function useConnectionManagerAutoConfig(): void {
  useEffect(() => {
    let isShown = true;
    const configure = () => {
      if (isShown && !ConnectionManager.connectedDevice) ConnectionManager.aggressiveMode = true;
      ConnectionManager.allowedDevices = CurrentUser.allowableHardware;
    };
    ConnectionManager.checkConnectionState().then(configure, configure);
    return () => {
      isShown = false;
      ConnectionManager.aggressiveMode = false;
    };
  }, []);
}
