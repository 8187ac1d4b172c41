import { useEffect, useState } from 'react';
import { motion } from '@/platform/motion';

/** Whether the user asks for less movement, also while a page is open. */
export function useReducedMotion(): boolean {
  const [isReduced, setReduced] = useState(false);
  useEffect(() => {
    let isOpen = true;
    const end = motion.onChange(setReduced);
    motion.isReduced().then(
      (answer) => isOpen && setReduced(answer),
      () => {},
    );
    return () => {
      isOpen = false;
      end();
    };
  }, []);
  return isReduced;
}
