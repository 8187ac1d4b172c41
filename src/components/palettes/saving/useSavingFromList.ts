import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { type SavePaletteItemOperation, savePaletteItem } from './savePaletteItem';

/**
 * The page stays open, so that a colour can be saved into several folders. The first one takes a colour that is to
 * be moved out of its old folder. Whoever opened the page hears of it when the page closes. It closes by itself after
 * moving a picture: that never counts as saved, so each further press would copy it again. `itemNotes` are those typed since.
 */
export function useSavingFromList(paletteItem?: PaletteItem, itemNotes?: string) {
  const navigation = useNavigation();
  const operation = useNavigationParam<SavePaletteItemOperation>('operation');
  const onComplete = useNavigationParam<() => void>('onComplete');
  const closesAfterSave = operation === 'move' && !savedIdentityOf(paletteItem);
  const { oneAtATime } = useOneAtATime();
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

  async function save(palette: Palette): Promise<void> {
    if (!paletteItem) return;
    const nextOperation = hasSaved.current ? 'copy' : operation;
    await savePaletteItem({ palette, paletteItem, itemNotes, operation: nextOperation });
    // The user may have closed the page before the colour was stored.
    if (isClosed.current && !hasSaved.current) onComplete?.();
    hasSaved.current = true;
  }

  if (!closesAfterSave) return save;
  return (palette: Palette) =>
    oneAtATime(async () => {
      await save(palette);
      goBackIfInFront(navigation);
    });
}
