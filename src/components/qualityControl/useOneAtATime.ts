import { useRef } from 'react';

/** Does one thing at a time: what a second press asks for meanwhile is left out. */
export function useOneAtATime() {
  const isWorking = useRef(false);
  return async (work: () => Promise<unknown>): Promise<void> => {
    if (isWorking.current) return;
    isWorking.current = true;
    try {
      await work();
    } finally {
      isWorking.current = false;
    }
  };
}
