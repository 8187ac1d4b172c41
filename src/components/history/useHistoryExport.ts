/*
 * Holds the state of one export: `offer` builds handlers for the chosen items, an effect then
 * opens the menu, and the callbacks move the progress and clear everything at the end.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { ShareActionHandlers } from '@/export/shareActions/handlers';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';

interface ExportCallbacks {
  onStart(): void;
  onFinish(): void;
  onExportProgress(progress: number): void;
}

export type ExportsOf<Item> = (items: Item[], callbacks: ExportCallbacks) => ShareActionHandlers;

/** Offers the export formats for some records, and follows the export. */
export function useHistoryExport<Item>(exportsOf?: ExportsOf<Item>) {
  const navigation = useNavigation();
  const menu = useRef<ShareActionsHandle>(null);
  const [handlers, setHandlers] = useState<ShareActionHandlers>();
  /** In percent, while an export runs. */
  const [progress, setProgress] = useState<number>();
  // The ref is read after the render with the new handlers, so a menu that is mounted only with
  // them is there by then. Clearing the handlers runs this again without effect.
  useEffect(() => {
    if (handlers) menu.current?.showShareActions();
  }, [handlers]);

  const callbacks: ExportCallbacks = {
    // Zero, not undefined, tells an export that has just begun from none at all.
    onStart: () => setProgress(0),
    onExportProgress: setProgress,
    onFinish() {
      setHandlers(undefined);
      setProgress(undefined);
      // The user may have left the page meanwhile.
      if (navigation.isFocused()) navigation.setParams({ isEditing: false });
    },
  };
  // Without `exportsOf` the handlers stay undefined and no menu opens.
  const offer = (items: Item[]) => setHandlers(exportsOf?.(items, callbacks));
  return { menu, handlers, progress, offer };
}
