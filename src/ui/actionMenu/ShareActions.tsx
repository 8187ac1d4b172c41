import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import type { ActionItem } from './ActionItem';
import { ActionList } from './ActionList';
import { ActionMenu, type ActionMenuHandle } from './ActionMenu';
import { ActionMenuHeader } from './ActionMenuHeader';
import { type ShareActionsInput, useShareActions } from './useShareActions';

export interface ShareActionsHandle {
  showShareActions(): void;
  hideShareActions(): void;
  setActions(actions: ActionItem[]): void;
}

interface ShareActionsProps extends ShareActionsInput {
  ref?: Ref<ShareActionsHandle>;
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The share and export menu. A single action runs at once, without a menu. */
export function ShareActions({ ref, ...input }: ShareActionsProps) {
  const menu = useRef<ActionMenuHandle>(null);
  const navigation = useNavigation();
  const ownActions = useShareActions(input);
  const [givenActions, setGivenActions] = useState<ActionItem[]>();
  const latestGiven = useRef<ActionItem[]>(undefined);
  const isDue = useRef(false);

  const run = async (action: ActionItem) => {
    menu.current?.hide();
    // iOS opens no share sheet while the menu is still closing.
    if (host.os === 'ios') await wait(500);
    try {
      await action.onPress();
    } catch {
      // Handlers report their own errors.
    }
  };

  useImperativeHandle(ref, () => ({
    showShareActions() {
      if (!menu.current) return;
      const actions = latestGiven.current ?? ownActions;
      if (actions.length === 1) {
        void run(actions[0]);
        return;
      }
      // A second press in that time means the same menu, and must not close it.
      if (isDue.current) return;
      isDue.current = true;
      setTimeout(() => {
        isDue.current = false;
        if (!navigation.isFocused()) return;
        // Asked now: the menu may still have been closing after a quick export.
        if (menu.current?.state.hidden) menu.current.show();
        else menu.current?.hide();
      }, 1000);
    },
    hideShareActions: () => menu.current?.hide(),
    setActions(actions) {
      if (!menu.current) return;
      // A caller may show the menu before the new list is drawn.
      latestGiven.current = actions;
      setGivenActions(actions);
    },
  }));

  return (
    <ActionMenu ref={menu}>
      <ActionMenuHeader>{strings.common.actions_header}</ActionMenuHeader>
      <ActionList
        useScrollView
        actions={(givenActions ?? ownActions).map((action) => ({ ...action, onPress: () => run(action) }))}
      />
    </ActionMenu>
  );
}
