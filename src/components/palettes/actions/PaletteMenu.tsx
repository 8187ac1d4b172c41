/*
 * Shows the actions of a folder and carries out its sharing. The share entry first loads the items
 * and puts them into state; an effect then goes on to the order dialog or the share menu,
 * depending on the user's access. From then on the loaded items replace those of the page in the
 * exports. Where the options list sharing in the menu itself, the share actions join the others
 * and this path isn't offered.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { AlertManager } from '@/app/alerts/AlertManager';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { exportPaletteForTrismere } from '@/export/trismere/exportPaletteForTrismere';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { ActionListWrapper, type ActionListWrapperProps } from '@/ui/actionMenu/ActionListWrapper';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { useShareActions } from '@/ui/actionMenu/useShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { ExportingLayer } from '@/ui/ExportingLayer';
import { PaletteAsImage } from '../share/PaletteAsImage';
import { type SharedPalette, usePaletteSharing } from '../share/usePaletteSharing';
import { TrismereExportModal } from '../trismere/TrismereExportModal';
import { usePaletteActions } from './usePaletteActions';

interface PaletteMenuProps
  extends SharedPalette,
    Pick<ActionListWrapperProps, 'analyticsID' | 'skipNavParam' | 'toggleMenuRef'> {
  onDelete?: () => void;
}

const fewestOrderedColors = 6;

/** What can be done with a folder, and all that it takes to share it. */
export function PaletteMenu({ palette, paletteItems, onDelete, ...menu }: PaletteMenuProps) {
  const shareMenu = useRef<ShareActionsHandle>(null);
  // Undefined until sharing is first asked for. The effect below reacts to a new array, not to its
  // contents, so each load has to bring a new one to open anything.
  const [allItems, setAllItems] = useState<readonly PaletteItem[]>();
  const [isOrdering, setOrdering] = useState(false);
  const sharing = usePaletteSharing({ palette, paletteItems: allItems ?? paletteItems });
  // For the menu that lists sharing itself. QTX is left out here and stays with the share menu
  // below, which gets the handlers unchanged.
  const shareActions = useShareActions({ ...sharing.handlers, handleShareAsQTX: undefined });

  function startOrder(items: readonly PaletteItem[]) {
    const { measurements_required_title, measurements_required_message } = strings.trismere;
    // Counts the loaded items rather than those on the page: five bring the alert, six the dialog.
    if (items.length < fewestOrderedColors) {
      AlertManager.showAlert(measurements_required_title, measurements_required_message);
      return;
    }
    // The menu is still closing.
    setTimeout(() => setOrdering(true), 400);
  }
  // Only loads. What opens afterwards is decided in the effect, after the drawing with the new
  // items.
  const handleShare = () => void sharing.withAllItems(setAllItems);
  // An effect event sees the values of the latest drawing without being a dependency, so the
  // effect runs for new items only.
  const start = useEffectEvent((items: readonly PaletteItem[]) =>
    CurrentUser.hasTrismereFeatureAccess() ? startOrder(items) : shareMenu.current?.showShareActions(),
  );
  // By now the share menu has the exports that are possible with all colours, not just with those on the page.
  useEffect(() => {
    if (allItems) start(allItems);
  }, [allItems]);

  // Judged by the items of the page. An empty folder gets neither the share entry nor the listed
  // share actions.
  const isEmpty = paletteItems.length === 0;
  const isListed = themeProvider.options.sharing?.showSharingOnActionMenu;
  const actions = usePaletteActions({
    palette,
    onDelete,
    handleShare: isEmpty || isListed ? undefined : handleShare,
  });

  return (
    <>
      <ActionListWrapper
        {...menu}
        displayStyle="menu"
        actions={isListed && !isEmpty ? [...actions, ...shareActions] : actions}
      />
      <ShareActions ref={shareMenu} {...sharing.handlers} />
      <TrismereExportModal
        visible={isOrdering}
        onDismiss={() => setOrdering(false)}
        onSubmit={(order) => exportPaletteForTrismere(allItems ?? [], order)}
      />
      {(sharing.isBusy || sharing.picture) && <BusyLayer />}
      {sharing.exportProgress !== undefined && <ExportingLayer exportProgress={sharing.exportProgress} />}
      {sharing.picture && <PaletteAsImage {...sharing.picture} onShared={sharing.endPicture} />}
    </>
  );
}
