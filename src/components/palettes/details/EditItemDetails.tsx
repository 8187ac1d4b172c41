import { useState } from 'react';
import { View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { isProduct } from '@/color/items/isProduct';
import { ProductHeader } from '@/components/productDetail/header/ProductHeader';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { themeManager } from '@/theme/themeManager';
import { ColorDetailsForm } from './ColorDetailsForm';
import { DetailsPage } from './DetailsPage';
import { savePaletteItemDetails } from './saveDetails';

export function EditItemDetails({ paletteItem }: { paletteItem: PaletteItem }) {
  const [name, setName] = useState(paletteItem.itemName);
  const [notes, setNotes] = useState(paletteItem.notes);
  const [clientName, setClientName] = useState(paletteItem.clientName);
  const [projectName, setProjectName] = useState(paletteItem.projectName);
  const [jobName, setJobName] = useState(paletteItem.jobName);
  const save = () => savePaletteItemDetails(paletteItem, { name, notes, clientName, projectName, jobName });
  return (
    <DetailsPage save={save} header={<ItemBanner paletteItem={paletteItem} />}>
      <ColorDetailsForm
        colorName={name}
        setColorName={setName}
        disableName={themeManager.isPelmont && isProduct(paletteItem)}
        clientName={clientName}
        setClientName={setClientName}
        projectName={projectName}
        setProjectName={setProjectName}
        jobName={jobName}
        setJobName={setJobName}
        notes={notes}
        setNotes={setNotes}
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
