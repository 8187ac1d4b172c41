import { useEffect, useEffectEvent, useRef } from 'react';
import { useSubscriptionId } from '../packages/subscriptionId';

/** Calls back whenever the user has changed to another package. */
export function useResetOnSubscriptionChange(callback: () => void): void {
  const subscriptionId = useSubscriptionId();
  const lastId = useRef(subscriptionId);
  const reset = useEffectEvent(callback);
  useEffect(() => {
    if (lastId.current === subscriptionId) return;
    lastId.current = subscriptionId;
    reset();
  }, [subscriptionId]);
}
