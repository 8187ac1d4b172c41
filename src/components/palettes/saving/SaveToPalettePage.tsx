/*
 * Chooses what a user sees on the way to saving a colour: the folders, or a request for an account
 * that keeps the colour at hand. The same decision also drives the search icon in the header.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { themeManager } from '@/theme/themeManager';
import { AccountRequired } from '../list/AccountRequired';
import { SaveToExistingPalette } from './onePalette/SaveToExistingPalette';
import { SaveToPaletteListPage } from './SaveToPaletteListPage';

/**
 * Chosen once when the module loads, so the component type stays the same between renders and its
 * state is kept.
 */
const Folders = themeManager.isDaxmoor ? SaveToExistingPalette : SaveToPaletteListPage;

/** Links lead here too, whoever is signed in. */
export function SaveToPalettePage() {
  const navigation = useNavigation();
  const { isAuthed, isAnonymous } = useCurrentUser();
  const colorToSave = useNavigationParam<PaletteItem>('paletteItem');
  // An anonymous user can count as authenticated too, so both flags are needed.
  const hasFolders = isAuthed && !isAnonymous;
  useEffect(() => navigation.setParams({ hideSearchIcon: !hasFolders }), [navigation, hasFolders]);
  return hasFolders ? <Folders /> : <AccountRequired colorToSave={colorToSave} />;
}
