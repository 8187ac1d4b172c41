import { useEffect, useEffectEvent, useRef } from 'react';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { type SavePaletteItemOperation, savePaletteItem } from './savePaletteItem';

/**
 * The page stays open, so that a colour can be saved into several folders. The first one takes a colour that is to
 * be moved out of its old folder. Whoever opened the page hears of it when the page closes.
 */
export function useSavingFromList(paletteItem?: PaletteItem) {
  const operation = useNavigationParam<SavePaletteItemOperation>('operation');
  const onComplete = useNavigationParam<() => void>('onComplete');
  const hasSaved = useRef(false);
  const isClosed = useRef(false);

  const close = useEffectEvent(() => {
    if (hasSaved.current) onComplete?.();
  });
  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
      close();
    };
  }, []);

  return async (palette: Palette): Promise<void> => {
    if (!paletteItem) return;
    await savePaletteItem({ palette, paletteItem, operation: hasSaved.current ? 'copy' : operation });
    // The user may have closed the page before the colour was stored.
    if (isClosed.current && !hasSaved.current) onComplete?.();
    hasSaved.current = true;
  };
}
