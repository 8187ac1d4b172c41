import { useNavigation } from '@react-navigation/native';
import { SharedPaletteItemTabs } from '@/components/productDetail/tabs/SharedPaletteItemTabs';
import { sharedFolders } from '@/datastore/sync/appData/sharedFolders';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { DisclaimerBanner } from '@/ui/DisclaimerBanner';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { useSharedRecord } from './useSharedRecord';

/** A color that somebody has shared by a link. */
export function SharedItemPreview() {
  const navigation = useNavigation();
  const answer = useSharedRecord(useNavigationParam<string>('itemID'), sharedFolders.fetchSharedItem);
  if (!answer) return <PageLoadingView />;
  const { item: paletteItem } = answer;
  const copy = () =>
    navigation.navigate('SaveToExistingPalette', {
      paletteItem,
      operation: 'copy',
      onComplete: () => goBackIfInFront(navigation),
    });
  return (
    <OuterWrapper withHeaderInset>
      <DisclaimerBanner
        disclaimerText="You are viewing an item shared by another user. Copy this item to your own collection for later use or to make changes."
        buttonText="Copy to saved folders"
        buttonOnPress={copy}
      />
      <SharedPaletteItemTabs paletteItem={paletteItem} />
    </OuterWrapper>
  );
}
