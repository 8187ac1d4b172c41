/*
 * Lets everything within a page of a tab navigator learn whether its tab is selected. A wrapper
 * follows the navigator's state, compares the selected route with its own and hands the answer
 * down through a context, around what pageLayout returns.
 */
import type { NavigationState, ParamListBase } from '@react-navigation/native';
import { type ComponentProps, type PropsWithChildren, use, useSyncExternalStore } from 'react';
import { pageLayout } from '@/navigation/PageBoundary';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { IsTabSelectedContext } from '@/ui/IsTabSelectedContext';
import { FrozenWhileHidden } from './FrozenWhileHidden';

interface TabNavigation {
  addListener(event: 'state', onChange: () => void): () => void;
  getState(): NavigationState<ParamListBase>;
}

interface TabProps extends PropsWithChildren {
  routeKey: string;
  navigation: TabNavigation;
}

function Tab({ routeKey, navigation, children }: TabProps) {
  const isSelected = useSyncExternalStore(
    (onChange) => navigation.addListener('state', onChange),
    () => {
      // The result is a boolean, so a change of state that leaves this tab selected or unselected
      // as before causes no new draw from here.
      const { routes, index } = navigation.getState();
      return routes[index].key === routeKey;
    },
  );
  // Comes from the tabs further out. Without it, the selected inner tab of an unselected outer tab
  // would count as selected.
  const isAroundSelected = use(IsTabSelectedContext);
  return (
    <IsTabSelectedContext value={isAroundSelected && isSelected}>
      {/* `freezeOnBlur` works on phones only. As there, the selected tab goes on below a page that covers it. */}
      {runsInBrowser ? <FrozenWhileHidden isHidden={!isSelected}>{children}</FrozenWhileHidden> : children}
    </IsTabSelectedContext>
  );
}

interface TabLayoutProps extends ComponentProps<typeof pageLayout> {
  route: { key: string; name: string };
  navigation: ComponentProps<typeof pageLayout>['navigation'] & TabNavigation;
}

/** The `screenLayout` of navigators with tabs. */
export const tabLayout = (props: TabLayoutProps) => (
  <Tab routeKey={props.route.key} navigation={props.navigation}>
    {pageLayout(props)}
  </Tab>
);
