/*
 * Chooses the form by what the navigation passed along. An item wins if both parameters are set,
 * and with neither the screen stays blank.
 */
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { EditItemDetails } from './EditItemDetails';
import { EditPaletteDetails } from './EditPaletteDetails';

/** Names a folder or a saved colour. */
export function EditNameAndNotesScreen() {
  const paletteItem = useNavigationParam<PaletteItem>('paletteItem');
  const palette = useNavigationParam<Palette>('palette');
  if (paletteItem) return <EditItemDetails paletteItem={paletteItem} />;
  return palette ? <EditPaletteDetails palette={palette} /> : null;
}
