import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';
import { network } from '@/platform/network';
import { themeManager } from '@/theme/themeManager';
import { onlineModeForSub } from './onlineModeForSub';

async function isSearchedOnline(): Promise<boolean> {
  if (!themeManager.isBrantix) return themeManager.searchesExpensiveMatchesOnline;
  const [mode] = await onlineModeForSub();
  return mode === 'online';
}

/** Whether a colour search can go ahead; tells the user when only the connection is missing. */
export async function ensureOnlineSearchAvailable(): Promise<boolean> {
  if (!(await isSearchedOnline()) || (await network.state()).isConnected) return true;
  AlertManager.showAlert(
    strings.errors.no_internet_connection,
    strings.errors.online_search_connection_required,
  );
  return false;
}
