import { useAutoConnectToSavedDevice } from './useAutoConnectToSavedDevice';
import { useConnectionManagerAutoConfig } from './useConnectionManagerAutoConfig';
import { useConnectionStateAsTitleEffect } from './useConnectionStateAsTitleEffect';
import { useAutoStartDiscovery, useAutoStopDiscovery } from './useDiscovery';
import { useEnsurePermissions } from './useEnsurePermissions';

/** Looks for instruments while the connect pages are open. The order of the hooks is that of their first steps. */
export function useConnectionHooks(): void {
  useAutoStartDiscovery();
  useAutoStopDiscovery();
  useAutoConnectToSavedDevice();
  useConnectionManagerAutoConfig();
  useEnsurePermissions();
  useConnectionStateAsTitleEffect();
}
