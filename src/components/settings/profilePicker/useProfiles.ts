import { useEffect, useState } from 'react';
import { createRequests } from '@/app/waits/createRequests';
import type { ProfileEntry } from '@/color/cmyk/ProfileEntry';
import type { RealProfileRegistry } from '@/color/cmyk/ProfileRegistry';

interface Profiles {
  /** Nothing until the registry has answered. */
  entries?: ProfileEntry[];
  storedId?: string;
}

/** All profiles, and the one that the settings hold, as the registry changes them. */
export function useProfiles(registry: RealProfileRegistry): Profiles {
  const [profiles, setProfiles] = useState<Profiles>({});
  useEffect(() => {
    const requests = createRequests();
    async function refresh() {
      const isLatest = requests.start();
      const [entries, storedId] = await Promise.all([registry.list(), registry.selectedId()]);
      // Progress comes in fast, and answers may overtake one another.
      if (isLatest()) setProfiles({ entries, storedId: storedId ?? undefined });
    }
    const onChange = () => void refresh().catch(() => {});
    const unsubscribe = registry.subscribe(onChange);
    onChange();
    return () => {
      requests.drop();
      unsubscribe();
    };
  }, [registry]);
  return profiles;
}
