/*
 * Shows one shared color with a banner that offers to copy it. useSharedRecord fetches the record
 * by the itemID of the route, and until there is an answer its placeholder is the whole page. The
 * selected index is the state that the tabs and the copy share: the tabs set it, and both the
 * displayed wrapper and the copied item are built from it.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { SharedPaletteItemTabs } from '@/components/productDetail/tabs/SharedPaletteItemTabs';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { sharedFolders } from '@/datastore/sync/appData/sharedFolders';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { DisclaimerBanner } from '@/ui/DisclaimerBanner';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { useSharedRecord } from './useSharedRecord';

/** A color that somebody has shared by a link. */
export function SharedItemPreview() {
  const navigation = useNavigation();
  const id = useNavigationParam<string>('itemID');
  const [selectedIndex, selectIndex] = useState(0);
  const { answer, placeholder } = useSharedRecord(id, sharedFolders.fetchSharedItem);
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!answer) return placeholder;
  const wrapper = new ProductWithSelectedColor(answer.item, selectedIndex);
  // Made anew on each render, so a press copies the color that is selected at that moment and not
  // the first one.
  const copy = () =>
    navigation.navigate('SaveToExistingPalette', {
      paletteItem: PaletteItem.fromScanOrProduct(answer.item, selectedIndex),
      operation: 'copy',
      // Runs when the save page reports that it is done, and closes this preview if it is then in
      // front.
      onComplete: () => goBackIfInFront(navigation),
    });
  return (
    <OuterWrapper withHeaderInset>
      <DisclaimerBanner
        disclaimerText="You are viewing an item shared by another user. Copy this item to your own collection for later use or to make changes."
        buttonText="Copy to saved folders"
        buttonOnPress={copy}
      />
      <SharedPaletteItemTabs wrapper={wrapper} onColorSelected={selectIndex} />
    </OuterWrapper>
  );
}
