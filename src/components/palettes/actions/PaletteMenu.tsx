import { useRef, useState } from 'react';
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
  const [orderedItems, setOrderedItems] = useState<readonly PaletteItem[]>([]);
  const [isOrdering, setOrdering] = useState(false);
  const sharing = usePaletteSharing({ palette, paletteItems });
  const shareActions = useShareActions({ ...sharing.handlers, handleShareAsQTX: undefined });

  function startOrder(items: PaletteItem[]) {
    const { measurements_required_title, measurements_required_message } = strings.trismere;
    if (items.length < fewestOrderedColors) {
      AlertManager.showAlert(measurements_required_title, measurements_required_message);
      return;
    }
    setOrderedItems(items);
    // The menu is still closing.
    setTimeout(() => setOrdering(true), 400);
  }
  const handleShare = () =>
    CurrentUser.hasTrismereFeatureAccess()
      ? void sharing.withAllItems(startOrder)
      : shareMenu.current?.showShareActions();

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
        onSubmit={(order) => exportPaletteForTrismere(orderedItems, order)}
      />
      {(sharing.isBusy || sharing.picture) && <BusyLayer />}
      {sharing.exportProgress !== undefined && <ExportingLayer exportProgress={sharing.exportProgress} />}
      {sharing.picture && <PaletteAsImage {...sharing.picture} onShared={sharing.endPicture} />}
    </>
  );
}
