import { useEffect } from 'react';
import { backKey } from '@/platform/backKey';

/** While the menu is open, the back key closes it and does nothing else. */
export const useBackClosesMenu = (isOpen: boolean, close: () => void): void => {
  useEffect(() => {
    if (!isOpen) return undefined;
    const stopListening = backKey.listen(() => {
      close();
      return true;
    });
    // On Escape the toolkit closes the menu first; the same press must not go back as well.
    return () => void setTimeout(stopListening);
  }, [isOpen, close]);
};
