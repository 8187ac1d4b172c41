/*
 * Builds the entries that a compare page offers in its action menu. The hook reads the view mode
 * through useCompareMode, and the switch entry sets the opposite mode through storeActions.
 * Opening the history and switching the view are handled here, while sharing is left to the
 * callback that the caller passes in.
 */
import { useCompareMode } from '@/app/hooks/storeHooks';
import { CompareViewMode, type StoredComparison } from '@/app/state/slices/compare';
import { storeActions } from '@/app/state/storeActions';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { themeProvider } from '@/theme/themeManager';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import { AdvancedIcon, ExportActionIcon, ScanHistoryIcon, SimpleIcon } from '@/ui/icons/IconSet';

interface InspectionActionsInput {
  handleShare: () => void;
  inspection?: StoredComparison;
}

const openHistory = () =>
  navigationService.navigate({
    routeName: 'ScanHistory',
    params: { historyScreenMode: 'inspectionHistory' },
  });

/**
 * Offers the mode that isn't active: Basic leads to Advanced, and any other mode leads to Basic.
 * Both variants carry the same key, so it counts as one entry whose title and icon change.
 */
function switchOf(mode: CompareViewMode): ActionItem {
  const { switch_to_advanced, switch_to_basic } = strings.buttons;
  return mode === CompareViewMode.Basic
    ? {
        key: 'view-style',
        title: switch_to_advanced,
        icon: AdvancedIcon,
        onPress: () => storeActions.setCompareMode(CompareViewMode.Advanced),
      }
    : {
        key: 'view-style',
        title: switch_to_basic,
        icon: SimpleIcon,
        onPress: () => storeActions.setCompareMode(CompareViewMode.Basic),
      };
}

/** What can be done on a compare page. */
export function useInspectionActions({ handleShare, inspection }: InspectionActionsInput) {
  const mode = useCompareMode();
  const { view_inspection_history } = strings.inspection;
  // The second entry can be false and the third undefined, so the array has a length of 3 even
  // when just the history entry is usable. Whoever reads it has to skip the falsy ones.
  return [
    { key: 'view-history', title: view_inspection_history, icon: ScanHistoryIcon, onPress: openHistory },
    themeProvider.options.comparePage?.detail_style === 'menu' && switchOf(mode),
    inspection && {
      key: 'share',
      title: strings.palettes.share_palette,
      icon: <ExportActionIcon />,
      onPress: handleShare,
    },
  ];
}
