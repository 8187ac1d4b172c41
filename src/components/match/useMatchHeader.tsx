import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { ConnectionState } from '@/app/state/ConnectionState';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { themeManager } from '@/theme/themeManager';
import { hasFloatingTabBar } from './floatingTabs';

/** Hides the search icon while a colour is matched, where another button clears it. */
export function useMatchHeader(hasColor: boolean): void {
  const navigation = useNavigation();
  const isReady = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  const isHidden = hasColor && !themeManager.hideSideIconsOnTriScanButton;

  useEffect(() => navigation.setParams({ hideSearchIcon: isHidden }), [navigation, isHidden]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the buttons take themselves away when there is none.
  useEffect(() => {
    // The floating bar has the buttons; a header over it would take its presses.
    if (hasFloatingTabBar) return;
    navigation.setOptions({ headerRight: () => <NavBarRightButtons matchPageActions /> });
  }, [navigation, isHidden, isReady]);
}
