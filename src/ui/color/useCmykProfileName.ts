import { useEffect, useState } from 'react';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';
import { profileFileLabel } from '@/color/cmyk/profileFileLabel';

/** The name under which lists show a profile; until they are there, that of its file. */
export function useCmykProfileName(profileId?: string | null): string {
  const [found, setFound] = useState<{ id: string; name: string }>();
  useEffect(() => {
    if (!profileId) return;
    let isCurrent = true;
    profileRegistry.list().then(
      (entries) => {
        const entry = entries.find(({ id }) => id === profileId);
        if (isCurrent) setFound(entry);
      },
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [profileId]);

  if (!profileId) return '';
  return (found?.id === profileId && found.name) || profileFileLabel(profileId);
}
