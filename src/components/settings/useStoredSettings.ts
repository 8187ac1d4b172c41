import { useEffect, useState } from 'react';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { readJSON } from '@/app/settings/storedTexts';
import { toNumber } from '@/lib/json';

/** What the page shows and the central store doesn't hold. */
export interface StoredSettings {
  syncOverWifiOnly: boolean;
  ignoreShutterWarnings: boolean;
  keepAliveMins: number;
}

/** A text that can't be read counts as none. */
async function readStoredSettings(): Promise<StoredSettings> {
  const [syncOverWifiOnly, ignoreShutterWarnings, minutes] = await Promise.all([
    SettingsManager.isWifiRequiredOnSync().catch(() => false),
    SettingsManager.isIgnoringShutterWarnings().catch(() => false),
    readJSON('keep_alive_time').catch(() => undefined),
  ]);
  return { syncOverWifiOnly, ignoreShutterWarnings, keepAliveMins: toNumber(minutes) ?? 5 };
}

/** Nothing until they are read; from then on the page keeps them in step itself. */
export function useStoredSettings() {
  const [stored, setStored] = useState<StoredSettings>();
  useEffect(() => {
    void readStoredSettings().then(setStored);
  }, []);
  const change = (changes: Partial<StoredSettings>) =>
    setStored((before) => before && { ...before, ...changes });
  return [stored, change] as const;
}
