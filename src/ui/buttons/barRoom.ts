import { createContext, use, useEffect } from 'react';
import { useIsAboveKeyboard } from '../inputs/useIsAboveKeyboard';
import { useComponentSize } from '../useComponentSize';

/** Keeps so much of a page's end free of everything but its floating bar. */
export const BarRoom = createContext<(height: number) => void>(() => {});

/**
 * Android lifts the bar along with its keyboard, into the little that is left of the page, where it would lie over the
 * field in use. So it gets room of its own there. On iPhones the keyboard covers the bar.
 */
export function useRoomAboveKeyboard() {
  const isAboveKeyboard = useIsAboveKeyboard();
  const [size, onLayout] = useComponentSize();
  const height = isAboveKeyboard && size ? size.height : 0;
  const makeRoom = use(BarRoom);
  useEffect(() => {
    makeRoom(height);
    return () => makeRoom(0);
  }, [makeRoom, height]);
  return { isAboveKeyboard, onLayout };
}
