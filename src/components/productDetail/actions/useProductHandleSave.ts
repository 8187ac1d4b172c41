import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorContainer, ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { isScan } from '@/color/items/isScan';
import { applyDetails, type ItemDetails } from '@/components/palettes/details/saveDetails';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { requireAccount } from './requireAccount';

/** Nothing when a scan has lost its reading. */
function newItemOf(product: ColorContainer): PaletteItem | undefined {
  if (!isScan(product)) return PaletteItem.fromScanOrProduct(product);
  const scan = getScan(product);
  return scan && PaletteItem.fromScan({ scan });
}

interface SaveOptions {
  eventName?: string;
  /** What the user has already said about the colour. */
  details?: ItemDetails;
}

/** Opens the page that saves the colour into folders. */
export function useProductHandleSave(
  wrapper?: Pick<ColorWrapper, 'product'> | null,
  { eventName = 'ProductActions-Save', details }: SaveOptions = {},
): () => void {
  const navigation = useNavigation();
  return () => {
    appTracker.trackButtonPress(eventName);
    if (!requireAccount(strings.user_profile.create_account_to_save)) return;
    const paletteItem = wrapper?.product && newItemOf(wrapper.product);
    if (paletteItem && details) applyDetails(paletteItem, details);
    if (paletteItem) navigation.navigate('SaveToExistingPalette', { paletteItem });
    else Alerts.GeneralError.show();
  };
}
