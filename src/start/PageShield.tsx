import type {
  NavigationContainerRef,
  NavigationState,
  ParamListBase,
  PartialState,
} from '@react-navigation/native';
import { useEffect, useReducer } from 'react';
import { DoubleTapShield } from '@/ui/DoubleTapShield';

type State = NavigationState | PartialState<NavigationState>;

interface Front {
  /** That of the innermost tabs, if the page lies in any. */
  tab?: string;
  /** None while a tab has yet to open its first page. */
  page?: string;
}

/** What the user sees, by the keys of the routes. */
function frontOf(state: State | undefined, outerTab?: string): Front {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  const tab = state?.type === 'tab' ? route?.key : outerTab;
  if (route?.state) return frontOf(route.state, tab);
  return { tab, page: route?.key === tab ? undefined : route?.key };
}

/** Tabs stay where they are, and may be pressed in quick succession. */
const isOtherTab = (before: Front, { tab }: Front) =>
  before.tab !== undefined && tab !== undefined && before.tab !== tab;

/** Takes the second tap on a button that has opened or closed a page. */
export function PageShield({ container }: { container: NavigationContainerRef<ParamListBase> }) {
  const [pageCount, countPage] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    let shown = frontOf(container.getRootState());
    return container.addListener('state', () => {
      const front = frontOf(container.getRootState());
      if (shown.page && shown.page !== front.page && !isOtherTab(shown, front)) countPage();
      shown = front;
    });
  }, [container]);

  return <DoubleTapShield shown={pageCount} />;
}
