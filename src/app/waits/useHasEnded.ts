import { useEffect, useEffectEvent, useState } from 'react';

/** Does something once, when the page opens. Tells whether it has ended, well or not. */
export function useHasEnded(work: () => Promise<unknown>): boolean {
  const [hasEnded, setEnded] = useState(false);
  const begin = useEffectEvent(work);
  useEffect(() => {
    const end = () => setEnded(true);
    begin().then(end, end);
  }, []);
  return hasEnded;
}
