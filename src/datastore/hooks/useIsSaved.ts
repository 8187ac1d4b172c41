import { useContext, useSyncExternalStore } from 'react';
import { SavedColorsContext } from './SavedColors';

/** Whether any folder holds the colour item. A view is drawn again only when its own answer changes. */
export function useIsSaved(item: unknown): boolean {
  const savedColors = useContext(SavedColorsContext);
  if (!savedColors) throw new Error('usePaletteData must be used within a PaletteDataProvider');
  return useSyncExternalStore(savedColors.subscribe, () => savedColors.has(item));
}
