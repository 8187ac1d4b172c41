import { useEffect, useState } from 'react';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';

/** The rendering intents of a profile; empty until they are known. `otherwise` is for one that can't be read. */
export function useAvailableIntents(profileId?: string, otherwise?: string[]): string[] {
  const [intents, setIntents] = useState<string[]>([]);
  useEffect(() => {
    if (!profileId) return;
    let isCurrent = true;
    profileRegistry.availableIntents(profileId).then(
      (available) => isCurrent && setIntents(available),
      // Without others the list stays as it was.
      () => isCurrent && otherwise && setIntents(otherwise),
    );
    return () => {
      isCurrent = false;
    };
  }, [profileId, otherwise]);
  return intents;
}
