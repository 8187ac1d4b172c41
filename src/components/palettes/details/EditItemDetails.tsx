import { useState } from 'react';
import { View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { isProduct } from '@/color/items/isProduct';
import { ProductHeader } from '@/components/productDetail/header/ProductHeader';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { themeManager } from '@/theme/themeManager';
import { ColorDetailsForm } from './ColorDetailsForm';
import { DetailsPage } from './DetailsPage';
import { type ItemDetails, savePaletteItemDetails } from './saveDetails';

export function EditItemDetails({ paletteItem }: { paletteItem: PaletteItem }) {
  const [details, setDetails] = useState<ItemDetails>({
    name: paletteItem.itemName,
    notes: paletteItem.notes,
    clientName: paletteItem.clientName,
    projectName: paletteItem.projectName,
    jobName: paletteItem.jobName,
  });
  return (
    <DetailsPage
      save={() => savePaletteItemDetails(paletteItem, details)}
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
  const { hex } = useProductColor(paletteItem);
  if (paletteItem.colors().length === 0) return null;
  return (
    <View style={{ backgroundColor: hex }}>
      <ProductHeader standardWrapper={paletteItem} />
    </View>
  );
}
