import { useEffect, useState } from 'react';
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
    let latest = 0;
    async function refresh() {
      latest += 1;
      const own = latest;
      const [entries, storedId] = await Promise.all([registry.list(), registry.selectedId()]);
      // Progress comes in fast, and answers may overtake one another.
      if (own === latest) setProfiles({ entries, storedId: storedId ?? undefined });
    }
    const onChange = () => void refresh().catch(() => {});
    const unsubscribe = registry.subscribe(onChange);
    onChange();
    return () => {
      latest = Number.NaN;
      unsubscribe();
    };
  }, [registry]);
  return profiles;
}
