import type { NavigationState, ParamListBase } from '@react-navigation/native';
import { type ComponentProps, type PropsWithChildren, useSyncExternalStore } from 'react';
import { pageLayout } from '@/navigation/PageBoundary';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { FrozenWhileHidden } from './FrozenWhileHidden';

interface TabNavigation {
  addListener(event: 'state', onChange: () => void): () => void;
  getState(): NavigationState<ParamListBase>;
}

interface BrowserTabProps extends PropsWithChildren {
  routeKey: string;
  navigation: TabNavigation;
}

/** `freezeOnBlur` works on phones only. As there, the selected tab goes on below a page that covers it. */
function BrowserTab({ routeKey, navigation, children }: BrowserTabProps) {
  const isSelected = useSyncExternalStore(
    (onChange) => navigation.addListener('state', onChange),
    () => {
      const { routes, index } = navigation.getState();
      return routes[index].key === routeKey;
    },
  );
  return <FrozenWhileHidden isHidden={!isSelected}>{children}</FrozenWhileHidden>;
}

interface TabLayoutProps extends ComponentProps<typeof pageLayout> {
  route: { key: string; name: string };
  navigation: ComponentProps<typeof pageLayout>['navigation'] & TabNavigation;
}

/** The `screenLayout` of navigators with tabs. */
export const tabLayout = (props: TabLayoutProps) =>
  runsInBrowser ? (
    <BrowserTab routeKey={props.route.key} navigation={props.navigation}>
      {pageLayout(props)}
    </BrowserTab>
  ) : (
    pageLayout(props)
  );
