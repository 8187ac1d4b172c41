import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { SectionHeader } from '../lists/SectionHeader';
import type { ActionItem } from './ActionItem';
import { ActionList } from './ActionList';
import { ActionMenu } from './ActionMenu';
import { ActionMenuHeader } from './ActionMenuHeader';
import { useActionMenuRef } from './useActionMenuRef';

export interface ActionListWrapperProps {
  actions: readonly ActionItem[];
  /** "menu": a sheet from the bottom of the screen. "list": a part of the page. */
  displayStyle: 'menu' | 'list';
  /** Names the menu in the analytics. */
  analyticsID: string;
  /** Leaves the menu button in the header of the screen to others. */
  skipNavParam?: boolean;
  /** Gets the function that opens and closes the menu. */
  toggleMenuRef?: Ref<() => void>;
}

/** What can be done with the things on a page. */
export function ActionListWrapper({
  actions,
  displayStyle,
  analyticsID,
  skipNavParam,
  toggleMenuRef,
}: ActionListWrapperProps) {
  const [menu, { hideMenu, toggleMenu }] = useActionMenuRef(
    displayStyle,
    undefined,
    analyticsID,
    skipNavParam,
  );
  useImperativeHandle(toggleMenuRef, () => toggleMenu);

  const { border } = themeProvider.colors.primary;
  const ruled = actions.map((action) => ({ dividerColor: border, ...action }));
  const title = strings.common.actions_header;
  if (displayStyle === 'list') {
    return (
      <View>
        <SectionHeader title={title} />
        <ActionList actions={ruled} />
      </View>
    );
  }
  return (
    <ActionMenu ref={menu}>
      <ActionMenuHeader dividerColor={themeManager.isPelmont ? border : undefined}>{title}</ActionMenuHeader>
      <ActionList useScrollView actions={ruled} onActionPress={hideMenu} />
    </ActionMenu>
  );
}
