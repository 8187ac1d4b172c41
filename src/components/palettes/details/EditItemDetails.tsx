/*
 * Edits the texts of one saved item. The details are read once when the page opens and kept twice:
 * opened stays as it was, details follows the typing, and saving passes on what differs between
 * the two.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { isProduct } from '@/color/items/isProduct';
import { ProductHeader } from '@/components/productDetail/header/ProductHeader';
import { changedDetails, readDetails } from '@/datastore/records/itemDetails';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';
import { themeManager } from '@/theme/themeManager';
import { ColorDetailsForm } from './ColorDetailsForm';
import { DetailsPage } from './DetailsPage';

export function EditItemDetails({ paletteItem }: { paletteItem: PaletteItem }) {
  // Kept in state so that a later render with a newer item doesn't move the starting point of the
  // comparison.
  const [opened] = useState(readDetails(paletteItem));
  const [details, setDetails] = useState(opened);
  return (
    <DetailsPage
      // Another phone may have changed the other texts since the page was opened.
      save={() => saveDetails(paletteItem, changedDetails(opened, details))}
      header={<ItemBanner paletteItem={paletteItem} />}
    >
      <ColorDetailsForm
        details={details}
        onChange={setDetails}
        disableName={themeManager.isPelmont && isProduct(paletteItem)}
        hideExtraFields={paletteItem.hasImage()}
      />
    </DetailsPage>
  );
}

function ItemBanner({ paletteItem }: { paletteItem: PaletteItem }) {
  // Called before the early return because hooks must run at every render, also for an item
  // without colours, which gets no banner.
  const { hex } = useProductColor(paletteItem);
  if (paletteItem.colors().length === 0) return null;
  return (
    <View style={{ backgroundColor: hex }}>
      <ProductHeader standardWrapper={paletteItem} />
    </View>
  );
}
