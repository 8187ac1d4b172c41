/*
 * Returns the function that a folder's cells call when an item is pressed. Usually it navigates
 * straight to the item's details, passing the folder along; under certain conditions a dialog
 * first offers a product search with the scan. Both ways to the details share `showDetails`.
 */
import { useNavigation } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import { isScan } from '@/color/items/isScan';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { loadIntoColorSearch } from '@/navigation/actions/loadIntoSearch';
import { dialogs } from '@/platform/dialogs';
import { themeManager } from '@/theme/themeManager';

/** Opens a colour of the folder. Developers of the Pelmont edition may look for products like a scan instead. */
export function useOpenPaletteItem(palette: Palette) {
  const navigation = useNavigation();

  // The second argument is the title for items whose name is empty: "Color Item" on the direct
  // way, "Color Scan" from the dialog.
  const showDetails = (paletteItem: PaletteItem, unnamed: string) =>
    navigation.navigate('PaletteItemDetailModal', {
      screen: 'MainDetailPage',
      params: { paletteItem, palette, title: paletteItem.name() || unnamed },
    });

  return (paletteItem: PaletteItem): void => {
    // The dialog needs all three conditions. A developer who presses an item that isn't a scan
    // goes directly to the details.
    if (!themeManager.isPelmont || !CurrentUser.is_developer || !isScan(paletteItem)) {
      showDetails(paletteItem, 'Color Item');
      return;
    }
    const { scan_action_title, scan_action_search, scan_action_view } = strings.palettes;
    dialogs.alert(scan_action_title, '', [
      {
        text: scan_action_search,
        onPress: () => void loadIntoColorSearch(navigation, paletteItem.scan?.toWrapper()),
      },
      { text: scan_action_view, onPress: () => showDetails(paletteItem, 'Color Scan') },
      { text: strings.buttons.cancel, style: 'cancel' },
    ]);
  };
}
