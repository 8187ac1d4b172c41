import { useLayoutEffect, useRef } from 'react';
import type { UseLayerFocus } from './useLayerFocus.types';

export const useLayerFocus: UseLayerFocus = (layer, isOpen) => {
  const before = useRef<Element>(null);
  // Later the browser would have taken the focus from what the layer covers.
  useLayoutEffect(() => {
    if (isOpen) {
      before.current = document.activeElement;
      layer.current?.focus();
    } else if (before.current instanceof HTMLElement) {
      before.current.focus();
      before.current = null;
    }
  }, [layer, isOpen]);
};
