/*
 * Builds the address first, then checks the connection and whether the address can be opened, and
 * throws if either fails, so callers must catch.
 */
import type { ColorReading } from '@/color/ColorReading';
import { strings } from '@/i18n/strings';
import { links } from '@/platform/links';
import { network } from '@/platform/network';
import { settings } from '@/platform/settings';
import { makeDaxmoorScanParamsString } from './daxmoorScanParams';

/** Shows the partner's closest products in the browser. Readings that never were saved have no id of their own. */
export async function performDaxmoorSearch(reading: ColorReading, fallbackScanId?: string): Promise<void> {
  // An empty id counts as missing too, hence || and not ??.
  const scanId = reading.extra_data_scan_id || fallbackScanId;
  const query = makeDaxmoorScanParamsString(reading, 'D65', 'TEN_DEGREE', scanId);
  const address = `${settings.daxmoorProductsUrl}?${query}`;
  const { isConnected, isInternetReachable } = await network.state();
  // Reachability may still be unknown, and that lets the search go on; just a definite false stops
  // it.
  if (!isConnected || isInternetReachable === false) {
    throw new Error(strings.errors.check_internet_connection);
  }
  if (!(await links.canOpen(address))) {
    throw new Error(`${strings.errors.server_connection_error}: ${address}`);
  }
  await links.open(address);
}
