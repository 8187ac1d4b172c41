import { useEffect, useState } from 'react';
import { useIsTabShown } from '@/ui/tabs/TabShown';

/** Who comes back within this time finds the tab as it was left. */
const keptMs = 500;

/** Whether a tab keeps its content built. One that is no longer looked at lets go of its charts. */
export function useLazyUnmountDiscipline(): boolean {
  const isShown = useIsTabShown();
  const [isBuilt, setBuilt] = useState(isShown);
  useEffect(() => {
    if (isShown) {
      setBuilt(true);
      return;
    }
    const leaving = setTimeout(() => setBuilt(false), keptMs);
    return () => clearTimeout(leaving);
  }, [isShown]);
  return isBuilt || isShown;
}
