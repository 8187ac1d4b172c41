import { useEffect, useState } from 'react';
import { keyValue } from '@/platform/keyValue';
import { readHiddenKeys } from '@/qc/analysis/trendChartKeys';

/** The charts that are hidden on this phone, in the order in which they were hidden. */
export function useHiddenTrendCharts(jobUUID: string) {
  const [known, setKnown] = useState<{ jobUUID: string; keys: readonly string[] }>();
  const storageKey = `qc.trends.hidden.${jobUUID}`;
  useEffect(() => {
    let isWanted = true;
    const take = (stored: string | null) => isWanted && setKnown({ jobUUID, keys: readHiddenKeys(stored) });
    keyValue.get(storageKey).then(take, () => take(null));
    return () => {
      isWanted = false;
    };
  }, [jobUUID, storageKey]);

  const ready = known?.jobUUID === jobUUID;
  const hiddenKeys = ready ? known.keys : [];
  function change(keys: readonly string[]) {
    if (!ready || keys.length === hiddenKeys.length) return;
    setKnown({ jobUUID, keys });
    // Without room for it the chart comes back after a restart.
    keyValue.set(storageKey, JSON.stringify(keys)).catch(() => {});
  }
  return {
    /** Nothing can be hidden before the list is known. */
    ready,
    hiddenKeys,
    hide: (key: string) => change([...new Set([...hiddenKeys, key])]),
    show: (key: string) => change(hiddenKeys.filter((hidden) => hidden !== key)),
  };
}
