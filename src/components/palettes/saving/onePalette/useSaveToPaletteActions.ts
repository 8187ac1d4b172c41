/*
 * Holds the edited name and notes of the colour from the route and saves them into the folder that
 * the page hands over. A save writes the item, waits briefly, closes the page, asks for a sync and
 * then runs the caller's onComplete. If the write fails, none of the later steps happen.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { putIntoPalette, type SavePaletteItemOperation } from '../savePaletteItem';

const closingDelayMs = 100;

/** Saves the page's colour once, under its own name and notes, and closes the page. */
export function useSaveToPaletteActions() {
  const navigation = useNavigation();
  const paletteItem = useNavigationParam<PaletteItem>('paletteItem');
  const operation = useNavigationParam<SavePaletteItemOperation>('operation');
  const onComplete = useNavigationParam<() => void>('onComplete');
  // The item only gives the first value. After that the state belongs to the user's typing, and a
  // later change of the parameter does not replace it.
  const [itemTitle, updateItemTitle] = useState(paletteItem?.itemName ?? '');
  const [itemNotes, updateItemNotes] = useState(paletteItem?.notes ?? '');
  const { isBusy: isSaving, oneAtATime } = useOneAtATime();

  async function saveItem(palette: Palette): Promise<void> {
    if (!paletteItem) return;
    try {
      appTracker.productSaved(paletteItem, { saveType: 'save-to-existing-palette' });
      // A copy or move passes no uuid, so putIntoPalette creates one and the original keeps its
      // own. Any other operation, or none, writes under the uuid of the given item.
      const isNewRecord = operation === 'copy' || operation === 'move';
      await putIntoPalette(
        { palette, paletteItem, operation },
        { uuid: isNewRecord ? undefined : paletteItem.uuid, itemName: itemTitle, notes: itemNotes },
      );
    } catch {
      Alerts.GeneralError.show();
      // The page stays open with the typed texts, so the user can try again.
      return;
    }
    // The wait is part of the guarded work, so isSaving stays true until the page has been told to
    // close.
    await new Promise((resolve) => setTimeout(resolve, closingDelayMs));
    goBackIfInFront(navigation);
    SyncManager.Instance.scheduleSync();
    onComplete?.();
  }

  return {
    paletteItem,
    itemTitle,
    updateItemTitle,
    itemNotes,
    updateItemNotes,
    isSaving,
    // All saves go through the guard whose busy state is returned as isSaving.
    saveItem: (palette: Palette) => oneAtATime(() => saveItem(palette)),
  };
}
