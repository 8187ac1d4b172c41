import { useEffect, useState } from 'react';
import { ensureFirstPalette } from '@/datastore/ensureFirstPalette';

/** Whether the folders are known into which a colour can be saved. */
export function useFirstPalette(): boolean {
  const [isKnown, setKnown] = useState(false);
  useEffect(() => {
    let isClosed = false;
    const show = () => isClosed || setKnown(true);
    // Without any there is still the button for a new folder.
    ensureFirstPalette().then(show, show);
    return () => {
      isClosed = true;
    };
  }, []);
  return isKnown;
}
