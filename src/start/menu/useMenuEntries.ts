import { useConnectionState, useLastConnectedDevice } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useRootState } from '@/app/hooks/useRootState';
import { type MenuEntry, menuEntries } from './menuEntries';

/** The menu lies beside every screen, so it reads no more of the instrument's state than it shows. */
export const useMenuEntries = (): MenuEntry[] => {
  const user = useCurrentUser();
  const connectionState = useConnectionState();
  const connectedDeviceInfo = useRootState(({ device }) => device.connectedDeviceInfo);
  const lastConnectedDevice = useLastConnectedDevice();
  return menuEntries({ user, device: { connectionState, connectedDeviceInfo, lastConnectedDevice } });
};
