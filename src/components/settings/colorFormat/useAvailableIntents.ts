import { useEffect, useState } from 'react';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';

/** The rendering intents of a profile; empty until they are known. */
export function useAvailableIntents(profileId?: string): string[] {
  const [intents, setIntents] = useState<string[]>([]);
  useEffect(() => {
    if (!profileId) return;
    let isCurrent = true;
    profileRegistry.availableIntents(profileId).then(
      (available) => isCurrent && setIntents(available),
      // A profile that can't be read leaves the list as it was.
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [profileId]);
  return intents;
}
