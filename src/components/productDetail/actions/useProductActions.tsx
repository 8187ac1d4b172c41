/*
 * Builds the action list for a product or scan by laying out candidates in display order, each an
 * item or a falsy value, and dropping the falsy ones at the end. Edition flags, the kind of
 * product, the user's rights and the scan settings decide which remain. Inspecting and sharing ask
 * requireAccount on press and go no further when it returns false; saving makes that check inside
 * its own handler.
 */
import { useNavigation } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import { useHideScanValues } from '@/app/hooks/storeHooks';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isInspectable } from '@/color/items/isInspectable';
import { isMatchable } from '@/color/items/isMatchable';
import { isScan } from '@/color/items/isScan';
import { hasVostrelGuarantee, showNoVostrelAlert } from '@/components/productViews/mirvoRules';
import { SavedProductIcon } from '@/components/productViews/SavedProductIcon';
import { useIsSaved } from '@/datastore/hooks/useIsSaved';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { strings } from '@/i18n/strings';
import { loadIntoCompare } from '@/navigation/actions/loadIntoCompare';
import { loadIntoInspirations } from '@/navigation/actions/loadIntoSearch';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import {
  CompareIcon,
  CustomMatchIcon,
  DudururIcon,
  ExportHeaderIcon,
  MatchIcon,
  PlusIcon,
  SampleIcon,
  VostrelIcon,
} from '@/ui/icons/IconSet';
import { iconSize } from '@/ui/icons/iconSize';
import { matchProduct } from './matchProduct';
import { requireAccount } from './requireAccount';
import { useProductHandleSave } from './useProductHandleSave';

interface ProductActionsInput {
  wrapper: ColorWrapper;
  /** Nothing while there is no way to share. */
  handleShare?: () => void;
}

/** What can be done with a product or a scan. */
export function useProductActions({ wrapper, handleShare }: ProductActionsInput): ActionItem[] {
  // The hooks run before any flag is looked at, so their order stays the same from render to
  // render.
  const navigation = useNavigation();
  const areScanValuesHidden = useHideScanValues();
  const isSaved = useIsSaved(wrapper);
  const handleSave = useProductHandleSave(wrapper);

  const { products, user_profile } = strings;
  const { isColorZephor, isPelmont, isKelvor, isMirvo, disableInspirations } = themeManager;
  const { product } = wrapper;
  const isScanned = isScan(product);
  // Governs both saving and sharing. A scan with hidden values gives false unless the edition is
  // one of the two named here; a product that isn't a scan gives true whatever the setting.
  const isSaveable = !isScanned || !areScanValuesHidden || isColorZephor || isPelmont;

  // Built once because it has two possible places below: after the inspirations in Color Zephor,
  // at the head of the list elsewhere. When the colour can't be saved it is false, which the list
  // tolerates.
  const save = isSaveable && {
    key: 'save',
    title: isSaved ? strings.buttons.saved : products.save_to_folder,
    icon: isKelvor ? (
      PlusIcon
    ) : (
      <SavedProductIcon filled={isSaved} size={iconSize(18)} color={themeProvider.colors.primary.content} />
    ),
    onPress: handleSave,
  };
  const actions: (ActionItem | false | undefined)[] = [
    isColorZephor &&
      isTolvaneFormulationScan(wrapper) && {
        key: 'view_tolvane_qr',
        title: strings.color_zephor_tolvane.view_tolvane_qr,
        icon: CustomMatchIcon,
        onPress: () =>
          navigation.navigate('PelmontExactMatch', { screen: 'PelmontExactMatchMain', params: { wrapper } }),
      },
    !isColorZephor && save,
    isMatchable(product) && {
      key: 'match',
      title: themeManager.loadIntoMatchString,
      icon: MatchIcon,
      onPress: () => matchProduct(navigation, wrapper),
    },
    isInspectable(product, { allowAnonymous: true }) && {
      key: 'inspect',
      title: products.load_inspect,
      icon: CompareIcon,
      // Anonymous users get the entry too, but their press ends in the sign-in offer. No colour is
      // handed to that offer, so nothing here resumes the comparison afterwards.
      onPress: () =>
        requireAccount(user_profile.create_account_to_inspect) && loadIntoCompare(navigation, wrapper),
    },
    CurrentUser.hasInspirations &&
      !disableInspirations && {
        key: 'dudurur',
        title: products.view_inspirations,
        icon: DudururIcon,
        onPress: () => loadIntoInspirations(navigation, wrapper),
      },
    isColorZephor && save,
    isSaveable &&
      handleShare &&
      !CurrentUser.hasTrismereFeatureAccess() && {
        key: 'share',
        title: strings.palettes.share_palette,
        icon: ExportHeaderIcon,
        onPress: () => requireAccount(user_profile.create_account_to_share) && handleShare(),
      },
    isMirvo &&
      !isScanned && {
        key: 'vostrel',
        title: 'View Vostrel® Guarantee',
        icon: VostrelIcon,
        // The entry doesn't depend on the product having the guarantee; that is checked on press,
        // which leads to the page or to an alert.
        onPress: () =>
          hasVostrelGuarantee(product) ? navigation.navigate('Vostrel', { wrapper }) : showNoVostrelAlert(),
      },
    isMirvo &&
      !isScanned && {
        key: 'mirvo-req-sample',
        title: 'Request sample',
        icon: SampleIcon,
        onPress: () => navigation.navigate('SampleRequest', { wrappers: [wrapper] }),
      },
  ];
  // An empty array flattens to nothing, so [false, save, undefined] becomes [save], and the type
  // narrows to ActionItem[] without a cast.
  return actions.flatMap((action) => action || []);
}
