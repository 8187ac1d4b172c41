import { waitAtMost } from '@/lib/waitAtMost';
import { awaitFirstPalettes } from './awaitFirstPalettes';
import { DataStore } from './DataStore';

/** By then a service that answers at all has brought the folders. */
const longestWaitMs = 20_000;

/** Colours are saved into a folder, so there must be one. One made too early would go to all phones of the account. */
export async function ensureFirstPalette(): Promise<void> {
  await waitAtMost(longestWaitMs, awaitFirstPalettes({ onePass: true }));
  await DataStore.paletteStore.ensureAtLeastOnePalette();
}
