import { useEffect, useState } from 'react';
import { isCmykProfilePrepared, prepareCmykProfile } from '@/color/cmyk/cmykProfile';
import { cmykProfileIdsForSteps } from '@/qc/settings/cmykProfileIds';
import type { QCJobStepSettings } from '@/qc/settings/QCJobStepSettings';

/**
 * Prepares the printing profiles that the parts are judged with. Answers their number once they are ready, so that
 * results that lacked one are worked out again. A profile that can't be had holds nothing up.
 */
export function useCmykProfilesReady(parts: readonly { settings: QCJobStepSettings }[] = []): number {
  const [readyCount, setReadyCount] = useState(0);
  const key = cmykProfileIdsForSteps(parts).join('|');
  useEffect(() => {
    const ids = key === '' ? [] : key.split('|');
    let isCurrent = true;
    const count = () => isCurrent && setReadyCount(ids.filter(isCmykProfilePrepared).length);
    for (const id of ids) prepareCmykProfile(id).then(count, () => {});
    return () => {
      isCurrent = false;
    };
  }, [key]);
  return readyCount;
}
