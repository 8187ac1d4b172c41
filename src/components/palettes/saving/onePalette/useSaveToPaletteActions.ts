import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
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
  const [itemTitle, updateItemTitle] = useState(paletteItem?.itemName ?? '');
  const [itemNotes, updateItemNotes] = useState(paletteItem?.notes ?? '');
  const [isSaving, setSaving] = useState(false);
  const isTaken = useRef(false);

  async function saveItem(palette: Palette): Promise<void> {
    if (!paletteItem || isTaken.current) return;
    isTaken.current = true;
    setSaving(true);
    try {
      appTracker.productSaved(paletteItem, { saveType: 'save-to-existing-palette' });
      const isNewRecord = operation === 'copy' || operation === 'move';
      await putIntoPalette(
        { palette, paletteItem, operation },
        { uuid: isNewRecord ? undefined : paletteItem.uuid, itemName: itemTitle, notes: itemNotes },
      );
    } catch {
      isTaken.current = false;
      setSaving(false);
      Alerts.GeneralError.show();
      return;
    }
    setTimeout(() => {
      goBackIfInFront(navigation);
      SyncManager.Instance.scheduleSync();
      onComplete?.();
    }, closingDelayMs);
  }

  return { paletteItem, itemTitle, updateItemTitle, itemNotes, updateItemNotes, isSaving, saveItem };
}
