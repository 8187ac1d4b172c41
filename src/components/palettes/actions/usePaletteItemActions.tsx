/*
 * Builds the menu entries for one saved colour or picture. usePaletteItemActions lists the
 * possible entries in menu order, each behind the conditions under which it applies, and drops the
 * ones that came out empty. The entries for saving, deleting, copying and moving come from
 * usePlaceActions and are spliced in after the edit entry. Both hooks take the same input and
 * store nothing themselves; apart from deletion, sharing and one alert, an entry navigates to or
 * loads another page when pressed.
 */
import { useNavigation } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import { isInspectable } from '@/color/items/isInspectable';
import { isMatchable } from '@/color/items/isMatchable';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { hasVostrelGuarantee, showNoVostrelAlert } from '@/components/productViews/mirvoRules';
import { SavedProductIcon } from '@/components/productViews/SavedProductIcon';
import { DataStore } from '@/datastore/DataStore';
import { useIsSaved } from '@/datastore/hooks/useIsSaved';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { strings } from '@/i18n/strings';
import { loadIntoCompare } from '@/navigation/actions/loadIntoCompare';
import {
  loadIntoColorSearch,
  loadIntoCorvaneColorSearch,
  loadIntoInspirations,
} from '@/navigation/actions/loadIntoSearch';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import {
  CompareIcon,
  CopyIcon,
  CustomMatchIcon,
  DeleteIcon,
  DudururIcon,
  EditIcon,
  ExportHeaderIcon,
  MatchIcon,
  MoveIcon,
  SampleIcon,
  VostrelIcon,
} from '@/ui/icons/IconSet';
import { iconSize } from '@/ui/icons/iconSize';
import { hasSavedToggle } from './hasSavedToggle';

interface PaletteItemActionsInput {
  paletteItem: PaletteItem;
  /** The folder from which it was opened. */
  palette?: Palette;
  /** Nothing while there is no way to share. */
  handleShare?: () => void;
}

/** What can be done with a colour that lies in a folder. */
export function usePaletteItemActions(input: PaletteItemActionsInput): ActionItem[] {
  // Without handleShare the share entry drops out, since its chain of conditions then ends in
  // undefined.
  const { paletteItem, handleShare } = input;
  const navigation = useNavigation();
  // A hook, so it is called on each render here and not inside the list below, where a condition
  // could skip it.
  const places = usePlaceActions(input);

  const { palettes, products } = strings;
  // These flags switch whole entries: isColorZephor allows the QR entry, isPelmont takes away
  // inspecting and limits sharing to users with canExportDiagnostics, and isMirvo allows the
  // guarantee and the sample.
  const { isColorZephor, isPelmont, isMirvo } = themeManager;
  // Needed by two entries, matching and inspirations; the second also asks for
  // CurrentUser.hasInspirations.
  const isMatched = isMatchable(paletteItem);
  // Both functions take the same arguments, so the match entry can call whichever was chosen
  // without looking at the item again.
  const search = isCorvaneProduct(paletteItem) ? loadIntoCorvaneColorSearch : loadIntoColorSearch;
  const isSteel = isMirvo && !!paletteItem.product;

  // The order here is the order in the menu. An entry whose condition fails leaves false or
  // undefined in its place, which the last line removes.
  const actions: (ActionItem | false | undefined)[] = [
    isColorZephor &&
      isTolvaneFormulationScan(paletteItem) && {
        key: 'view_tolvane_qr',
        title: strings.color_zephor_tolvane.view_tolvane_qr,
        icon: CustomMatchIcon,
        onPress: () =>
          navigation.navigate('PelmontExactMatch', {
            screen: 'PelmontExactMatchMain',
            params: { wrapper: paletteItem },
          }),
      },
    !paletteItem.isForeign && {
      key: 'edit',
      title: paletteItem.image ? palettes.edit_image_details : palettes.edit_color_details,
      icon: <EditIcon />,
      onPress: () => navigation.navigate('RenameOrCreatePaletteItem', { paletteItem }),
    },
    ...places,
    isMatched && {
      key: 'match',
      title: themeManager.loadIntoMatchString,
      icon: MatchIcon,
      onPress: () => search(navigation, paletteItem),
    },
    isMatched &&
      CurrentUser.hasInspirations && {
        key: 'inspirations',
        title: products.view_inspirations,
        icon: DudururIcon,
        onPress: () => loadIntoInspirations(navigation, paletteItem),
      },
    !isPelmont &&
      isInspectable(paletteItem) && {
        key: 'inspect',
        title: products.load_inspect,
        icon: CompareIcon,
        onPress: () => loadIntoCompare(navigation, paletteItem),
      },
    handleShare &&
      (!isPelmont || CurrentUser.canExportDiagnostics) &&
      !CurrentUser.hasTrismereFeatureAccess() && {
        key: 'share',
        title: palettes.share_palette,
        icon: ExportHeaderIcon,
        onPress: handleShare,
      },
    isSteel && {
      key: 'vostrel',
      title: 'View Vostrel® Guarantee',
      icon: VostrelIcon,
      // Decided at the press and not when the menu is built: the entry also shows for products
      // without the guarantee, and those get an alert in place of the page.
      onPress: () =>
        hasVostrelGuarantee(paletteItem.product)
          ? navigation.navigate('PaletteItemDetailModal', { screen: 'PalVostrel', params: { paletteItem } })
          : showNoVostrelAlert(),
    },
    isSteel && {
      key: 'mirvo-req-sample',
      title: 'Request sample',
      icon: SampleIcon,
      onPress: () =>
        navigation.navigate('PaletteItemDetailModal', {
          screen: 'PalSampleRequest',
          params: { wrappers: [paletteItem] },
        }),
    },
  ];
  // An empty array adds nothing to the result of flatMap, so [false, edit, undefined, match]
  // becomes [edit, match].
  return actions.flatMap((action) => action || []);
}

/** Where the colour lies. Some editions show all of its folders at once, others name each way to change them. */
function usePlaceActions({ paletteItem, palette }: PaletteItemActionsInput): ActionItem[] {
  // useNavigation and useIsSaved both run before the first return, because React needs the same
  // hooks in the same order at every render. Keep new hooks above the branches too.
  const navigation = useNavigation();
  const { buttons, palettes, products } = strings;
  const closePage = () => goBackIfInFront(navigation);
  // Its page stays open when the colour leaves its last folder. What has no identity can't be taken out there.
  const isSaved = useIsSaved(paletteItem) || !savedIdentityOf(paletteItem);

  if (hasSavedToggle() && !paletteItem.hasImage()) {
    return [
      {
        key: 'saved',
        title: isSaved ? buttons.saved : products.save_to_folder,
        icon: (
          <SavedProductIcon
            filled={isSaved}
            size={iconSize(18)}
            color={themeProvider.colors.primary.content}
          />
        ),
        onPress: () => navigation.navigate('SaveToExistingPalette', { paletteItem }),
      },
    ];
  }

  // The page closes only after the deletion has succeeded. Both handlers are given to one then, so
  // the alert answers a failed deletion and not an error from closePage.
  const remove = () =>
    DataStore.paletteItemStore.markAsDeleted([paletteItem]).then(closePage, Alerts.GeneralError.show);
  // The title names the folder if the item was opened from one, otherwise it is the plain delete
  // label. The deletion itself is the same in both cases.
  const deleteAction: ActionItem = {
    key: 'delete',
    title: palette ? products.delete_from_palette({ palette_name: palette.name }) : buttons.delete,
    icon: <DeleteIcon />,
    onPress: () => Alerts.ConfirmDeleteDialog.show({ handleDelete: () => void remove() }),
  };
  const copyAction: ActionItem = {
    key: 'copy_to',
    title: palettes.copy_to,
    icon: CopyIcon,
    // The copy is made at the press, so each press hands over a new one and building the menu
    // makes none. Moving hands over the item itself.
    onPress: () =>
      navigation.navigate('SaveToExistingPalette', {
        paletteItem: paletteItem.copy(),
        operation: 'copy',
        onComplete: closePage,
      }),
  };
  // Must stand before the returns below, which would offer deletion for a foreign item.
  if (paletteItem.isForeign) return [copyAction];
  // With the saved toggle on, only items with an image get this far, as the others returned above
  // with the single saved entry.
  if (hasSavedToggle()) return [deleteAction];
  return [
    deleteAction,
    copyAction,
    {
      key: 'move_to',
      title: palettes.move_to,
      icon: MoveIcon,
      onPress: () =>
        navigation.navigate('SaveToExistingPalette', {
          paletteItem,
          operation: 'move',
          onComplete: closePage,
        }),
    },
  ];
}
