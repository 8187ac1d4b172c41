/*
 * Picks the page for the palette item in the navigation parameters. PaletteItemPage holds on to
 * the last item it was given, and LiveItem follows the stored state of that item and chooses
 * between formulation, picture and colour.
 */
import { useState } from 'react';
import { SavedExactMatch } from '@/components/partners/exactMatch/SavedExactMatch';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { useNavigationTitleEffect } from '@/navigation/useNavigationTitleEffect';
import { themeManager } from '@/theme/themeManager';
import { ColorDetails } from './ColorDetails';
import { PaletteImageItemPage } from './image/PaletteImageItemPage';
import { useSavedColor } from './useSavedColor';

/** A saved colour, as it is stored now. */
export function PaletteItemPage() {
  const given = useNavigationParam<PaletteItem>('paletteItem');
  const [lastGiven, setLastGiven] = useState(given);
  // Setting state while rendering makes React render again at once, without showing the old item
  // first. When the parameter goes away, the last item stays on the page.
  if (given && given !== lastGiven) setLastGiven(given);
  return lastGiven ? <LiveItem key={lastGiven.uuid} item={lastGiven} /> : null;
}

function LiveItem({ item }: { item: PaletteItem }) {
  const paletteItem = useSavedColor(item);
  // Opened as "Sun" and since renamed "Moon", the page says "Moon"; if the name is now empty,
  // "Sun" remains. Without a title no name is passed on.
  const title = useNavigationParam<string>('title');
  // The page was opened under the name that the colour had then.
  useNavigationTitleEffect((title && paletteItem.name()) || title);
  // Asked before hasImage, so such a scan gets its own page even if it has a picture.
  if (themeManager.isPelmont && isTolvaneFormulationScan(paletteItem)) {
    return <SavedExactMatch paletteItem={paletteItem} />;
  }
  return paletteItem.hasImage() ? (
    <PaletteImageItemPage paletteItem={paletteItem} />
  ) : (
    <ColorDetails standardWrapper={paletteItem} />
  );
}
