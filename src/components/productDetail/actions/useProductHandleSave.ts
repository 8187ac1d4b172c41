import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { isScan } from '@/color/items/isScan';
import { type ItemDetails, writeDetails } from '@/datastore/records/itemDetails';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { takeLatestTexts } from '@/datastore/takeLatestTexts';
import { strings } from '@/i18n/strings';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { requireAccount } from './requireAccount';

/** A saved colour keeps its name and notes. Nothing when a scan has lost its reading. */
function itemOf(wrapper: ColorWrapper): PaletteItem | undefined {
  if (wrapper instanceof PaletteItem) return wrapper.copy();
  const { product, selectedIndex } = wrapper;
  if (!product) return undefined;
  if (isScan(product)) {
    const scan = getScan(product);
    if (!scan) return undefined;
    // Folders know a scan by its id. Those of older comparisons and of quality control have none yet.
    scan.extra_data = { ...scan.extra_data, scan_uuid: scan.extra_data.scan_uuid || CreateUUID() };
  }
  return PaletteItem.fromScanOrProduct(product, selectedIndex);
}

interface SaveOptions {
  eventName?: string;
  /** What the user has already said about the colour. */
  details?: ItemDetails;
}

/** Opens the page that saves the colour into folders. */
export function useProductHandleSave(
  wrapper?: ColorWrapper | null,
  { eventName = 'ProductActions-Save', details }: SaveOptions = {},
): () => void {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  async function open() {
    const paletteItem = wrapper ? itemOf(wrapper) : undefined;
    if (paletteItem) await takeLatestTexts(paletteItem);
    // The user has gone on elsewhere.
    if (!navigation.isFocused()) return;
    if (paletteItem && details) writeDetails(paletteItem, details);
    if (!requireAccount(strings.user_profile.create_account_to_save, paletteItem)) return;
    if (paletteItem) navigation.navigate('SaveToExistingPalette', { paletteItem });
    else Alerts.GeneralError.show();
  }
  return () => {
    appTracker.trackButtonPress(eventName);
    void oneAtATime(open);
  };
}
