import { useEffect, useEffectEvent } from 'react';
import { backKey } from '@/platform/backKey';

/** Closes a layer that lies over the page, before the key reaches the page. */
export function useModalBackKey(close: () => void): void {
  const onBackKey = useEffectEvent(() => {
    close();
    return true;
  });
  useEffect(() => backKey.listen(() => onBackKey(), 'modal'), []);
}
