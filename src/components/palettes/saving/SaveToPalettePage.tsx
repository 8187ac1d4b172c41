import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { themeManager } from '@/theme/themeManager';
import { AccountRequired } from '../list/AccountRequired';
import { SaveToExistingPalette } from './onePalette/SaveToExistingPalette';
import { SaveToPaletteListPage } from './SaveToPaletteListPage';

const Folders = themeManager.isDaxmoor ? SaveToExistingPalette : SaveToPaletteListPage;

/** Links and questions lead here too, whoever is signed in by then. */
export function SaveToPalettePage() {
  const { isAuthed, isAnonymous } = useCurrentUser();
  const colorToSave = useNavigationParam<PaletteItem>('paletteItem');
  return isAuthed && !isAnonymous ? <Folders /> : <AccountRequired colorToSave={colorToSave} />;
}
