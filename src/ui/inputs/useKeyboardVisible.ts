/*
 * Holds the keyboard's visibility in state, so the calling component renders again on each change.
 */
import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

export function useKeyboardVisible(): boolean {
  const [isVisible, setVisible] = useState(keyboard.isVisible);
  useEffect(() => keyboard.onChange(setVisible), []);
  return isVisible;
}
