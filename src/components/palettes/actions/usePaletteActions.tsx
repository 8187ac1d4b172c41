/*
 * Builds the entries of a folder's menu, in the order in which they stand in the array. Entries
 * that don't apply are false or undefined and drop out at the end. Pressing an entry navigates,
 * hands over to the caller's sharing, or asks for confirmation before the folder is marked as
 * deleted. Failures of the data store end in a general alert.
 */
import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { SavedFolderEventType } from '@/app/tracking/eventTypes';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { DataStore } from '@/datastore/DataStore';
import type { Palette } from '@/datastore/records/Palette';
import { strings } from '@/i18n/strings';
import { themeManager } from '@/theme/themeManager';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import { DeleteIcon, EditIcon, ExportHeaderIcon, SampleIcon } from '@/ui/icons/IconSet';

interface PaletteActionsInput {
  palette: Palette;
  /** Nothing while there is nothing to share. */
  handleShare?: () => void;
  /**
   * Called after the folder has been marked as deleted, and not when that fails.
   */
  onDelete?: () => void;
}

/**
 * Limits the items that are read, not the samples: if 20 of 50 items have no product, 30 wrappers
 * remain.
 */
const maxSamples = 50;

async function sampleWrappers({ uuid }: Palette) {
  const items = await DataStore.paletteItemStore.getAllByPaletteID({ paletteID: uuid, take: maxSamples });
  return items.flatMap(({ product }) => (product ? new ProductWithSelectedColor(product, 0) : []));
}

/** What can be done with a folder. */
export function usePaletteActions({ palette, handleShare, onDelete }: PaletteActionsInput): ActionItem[] {
  const navigation = useNavigation();
  const { palettes } = strings;

  const requestSamples = () =>
    sampleWrappers(palette).then(
      (wrappers) =>
        navigation.navigate('PaletteItemDetailModal', { screen: 'PalSampleRequest', params: { wrappers } }),
      Alerts.GeneralError.show,
    );
  async function remove(deleted: Palette) {
    try {
      // Awaited first, so that neither the tracking nor the caller hears of a deletion that
      // failed.
      await DataStore.paletteStore.markAsDeleted([deleted]);
      appTracker.trackSavedFolderEvent(SavedFolderEventType.SavedFolderDeleted);
      onDelete?.();
    } catch {
      Alerts.GeneralError.show();
    }
  }
  const actions: (ActionItem | false | undefined)[] = [
    themeManager.isMirvo && {
      key: 'mirvo-req-sample',
      title: 'Request samples',
      icon: SampleIcon,
      onPress: () => void requestSamples(),
    },
    {
      key: 'rename',
      title: palettes.edit_saved_folder,
      icon: <EditIcon />,
      onPress: () => navigation.navigate('RenameOrCreateFolder', { palette }),
    },
    {
      key: 'delete',
      title: palettes.delete_palette,
      icon: <DeleteIcon />,
      // The press only opens the dialog; the removal runs from its handler.
      onPress: () => Alerts.ConfirmDeleteDialog.show({ handleDelete: () => void remove(palette) }),
    },
    handleShare && {
      key: 'share',
      title: palettes.share_palette,
      icon: ExportHeaderIcon,
      onPress() {
        appTracker.trackButtonPress('SavedFolder-Action-Share');
        handleShare();
      },
    },
  ];
  // An entry that is false or undefined becomes an empty array, which flattens to nothing.
  return actions.flatMap((action) => action || []);
}
