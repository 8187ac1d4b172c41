/*
 * Joins the actions of an inspection with the menu for sharing it. Pressing an action hides the
 * first menu; the one for sharing calls `handleShare`, which opens the second through its ref.
 * `ShareAsActions` is therefore a sibling of the menu and not its child.
 */
import { useRef } from 'react';
import type { StoredComparison } from '@/app/state/slices/compare';
import { strings } from '@/i18n/strings';
import { ActionList } from '@/ui/actionMenu/ActionList';
import { ActionMenu } from '@/ui/actionMenu/ActionMenu';
import { ActionMenuHeader } from '@/ui/actionMenu/ActionMenuHeader';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { useActionMenuRef } from '@/ui/actionMenu/useActionMenuRef';
import { ShareAsActions } from './ShareAsActions';
import { useInspectionActions } from './useInspectionActions';

/** The menu of a compare page, which the button in its header opens. */
export function InspectionActions({ inspection }: { inspection?: StoredComparison }) {
  const shareMenu = useRef<ShareActionsHandle>(null);
  // The ref is read at the press, because it is still null during the first render, and `?.` makes
  // an early call do nothing.
  const handleShare = () => shareMenu.current?.showShareActions();
  const actions = useInspectionActions({ inspection, handleShare });
  const [menu, { hideMenu }] = useActionMenuRef('menu', undefined, 'inspection');
  return (
    <>
      <ActionMenu ref={menu}>
        <ActionMenuHeader>{strings.common.actions_header}</ActionMenuHeader>
        <ActionList useScrollView actions={actions} onActionPress={hideMenu} />
      </ActionMenu>
      <ShareAsActions ref={shareMenu} inspection={inspection} />
    </>
  );
}
