/*
 * Gives a component the ref for its menu and the operations on it. For a "menu" display that does
 * not skip the header, it also stores the toggle under the route key and sets a route parameter
 * that announces it.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import type { ActionMenuHandle } from './ActionMenu';
import { menuCallbackStore } from './menuCallbackStore';

interface ActionMenuOperations {
  showMenu(): void;
  hideMenu(): void;
  toggleMenu(): void;
}

/** Joins a screen's action menu to the menu button in the screen's header. */
export function useActionMenuRef(
  displayStyle: string | undefined,
  onStateChange: ((isShown: boolean) => void) | undefined,
  analyticsID: string,
  skipNavParam = false,
): [RefObject<ActionMenuHandle | null>, ActionMenuOperations] {
  const menu = useRef<ActionMenuHandle>(null);
  const navigation = useNavigation();
  const { key, params } = useRoute();

  const showMenu = () => menu.current?.show();
  const hideMenu = () => menu.current?.hide();
  const toggleMenu = () => {
    if (!menu.current) return;
    // Read before show or hide is called, because the callback below reports the state that the
    // toggle leads to.
    const willShow = menu.current.state.hidden;
    if (willShow) {
      SessionNavTracker.trackInteraction(`ActionMenu-${analyticsID}`);
      showMenu();
    } else {
      hideMenu();
    }
    onStateChange?.(willShow);
  };

  // The stored callback lives as long as the key does, yet through this it runs the toggle of the
  // latest render, with the current analyticsID and onStateChange.
  const onHeaderButton = useEffectEvent(toggleMenu);
  const isInHeader = displayStyle === 'menu' && !skipNavParam;
  useEffect(() => {
    if (!isInHeader) return;
    menuCallbackStore.set(key, () => onHeaderButton());
    return () => menuCallbackStore.clear(key);
  }, [isInHeader, key]);

  // Whoever leads to an open page gives it new parameters.
  const isAnnounced = params !== undefined && 'handleShowMenu' in params;
  // Once the parameter is there, isAnnounced stops a second call; if new parameters drop it, it is
  // set again.
  useEffect(() => {
    if (isInHeader && !isAnnounced) navigation.setParams({ handleShowMenu: true });
  }, [isInHeader, isAnnounced, navigation]);

  return [menu, { showMenu, hideMenu, toggleMenu }];
}
