import { useEffect } from 'react';
import { backKey } from '@/platform/backKey';

/** The handler answers true when it took the press; then the screen stays. */
export const useBackHandler = (handler: () => boolean): void => {
  useEffect(() => backKey.listen(handler), [handler]);
};
