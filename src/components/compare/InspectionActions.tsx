import { strings } from '@/i18n/strings';
import { ActionList } from '@/ui/actionMenu/ActionList';
import { ActionMenu } from '@/ui/actionMenu/ActionMenu';
import { ActionMenuHeader } from '@/ui/actionMenu/ActionMenuHeader';
import { useActionMenuRef } from '@/ui/actionMenu/useActionMenuRef';
import { type InspectionActionsInput, useInspectionActions } from './useInspectionActions';

/** The menu of a compare page, which the button in its header opens. */
export function InspectionActions(input: InspectionActionsInput) {
  const actions = useInspectionActions(input);
  const [menu, { hideMenu }] = useActionMenuRef('menu', undefined, 'inspection');
  return (
    <ActionMenu ref={menu}>
      <ActionMenuHeader>{strings.common.actions_header}</ActionMenuHeader>
      <ActionList useScrollView actions={actions} onActionPress={hideMenu} />
    </ActionMenu>
  );
}
