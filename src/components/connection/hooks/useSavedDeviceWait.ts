import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';

const holdMs = 1500;
const helpMs = 8000;
const checkMs = 500;
const helpResetMs = 2000;

/** A short drop of the search for the saved instrument doesn't count. */
function useHold(): boolean {
  const { currentState } = useConnectionState();
  const isWaiting =
    currentState === ConnectionState.SEARCHING_FOR_SAVED ||
    currentState === ConnectionState.CONNECTING_TO_SAVED;
  const [isHeld, setIsHeld] = useState(isWaiting);
  useEffect(() => {
    if (isWaiting) {
      setIsHeld(true);
      return;
    }
    const timer = setTimeout(() => setIsHeld(false), holdMs);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  return isHeld || isWaiting;
}

/** Whether the user waits for the saved instrument, and whether it takes so long that help is due. */
export function useSavedDeviceWait() {
  const isWaiting = useHold();
  const [showHelp, setShowHelp] = useState(false);
  /** Outlives a wait that ended before help was due. */
  const startedAt = useRef<number | null>(null);

  const check = useEffectEvent(() => {
    startedAt.current ??= Date.now();
    if (Date.now() - startedAt.current >= helpMs) setShowHelp(true);
  });
  const reset = useEffectEvent(() => {
    setShowHelp(false);
    startedAt.current = null;
  });
  useEffect(() => {
    if (!isWaiting || showHelp) return;
    check();
    const timer = setInterval(() => check(), checkMs);
    return () => clearInterval(timer);
  }, [isWaiting, showHelp]);
  useEffect(() => {
    if (isWaiting || !showHelp) return;
    const timer = setTimeout(() => reset(), helpResetMs);
    return () => clearTimeout(timer);
  }, [isWaiting, showHelp]);

  return { isWaiting, showHelp };
}
