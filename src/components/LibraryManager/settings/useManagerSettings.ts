import { useEffect, useState } from 'react';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { libraryManagerSettings } from '../libraryManagerSettings';

interface ManagerSettings {
  isAutoAdvancing: boolean;
  syncsOverWifiOnly: boolean;
  group?: ProductGroup | null;
  showsWarnings: boolean;
}

/** A text that can't be read counts as none. */
async function readSettings(): Promise<ManagerSettings> {
  const [isAutoAdvancing, syncsOverWifiOnly, group, showsWarnings] = await Promise.all([
    libraryManagerSettings.scanningMode().catch(() => false),
    libraryManagerSettings.isWifiRequiredOnSync().catch(() => false),
    libraryManagerSettings.productGroup().catch(() => null),
    libraryManagerSettings.showWarningDialogs().catch(() => true),
  ]);
  return { isAutoAdvancing, syncsOverWifiOnly, group, showsWarnings };
}

/** Nothing until they are read; from then on the page keeps them in step itself. */
export function useManagerSettings() {
  const [settings, setSettings] = useState<ManagerSettings>();
  useEffect(() => {
    void readSettings().then(setSettings);
  }, []);
  const change = (changes: Partial<ManagerSettings>) =>
    setSettings((before) => before && { ...before, ...changes });
  return [settings, change] as const;
}
