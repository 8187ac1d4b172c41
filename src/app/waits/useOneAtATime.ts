import { useRef, useState } from 'react';

/**
 * Does one thing at a time: what a second press asks for meanwhile is left out, also when it comes before the page
 * is drawn again.
 */
export function useOneAtATime() {
  const isWorking = useRef(false);
  const [isBusy, setBusy] = useState(false);

  async function oneAtATime(work: () => Promise<unknown>): Promise<void> {
    if (isWorking.current) return;
    isWorking.current = true;
    setBusy(true);
    try {
      await work();
    } finally {
      isWorking.current = false;
      setBusy(false);
    }
  }
  return { isBusy, oneAtATime };
}
