import type { AppExports } from './appExports';

interface State {
  index?: number;
  routes: Route[];
}

interface Route {
  name: string;
  params?: object;
  state?: State;
}

/** A page of the root stack, and maybe one within that page's own stack. */
type Place = [page: string, inner?: string];

/** Not above the main page, but in its place. */
const basePages = ['AuthCheckScreen', 'LoginStack', 'Main'];

/** Other pages open them without the first page of their stack. */
const standAlone = ['ConnectivityAndPermissionsCheck', 'PalVostrel', 'PalSampleRequest'];

const frontOf = ({ index, routes }: State): Route | undefined => {
  const route = routes.at(index ?? -1);
  return route?.state ? frontOf(route.state) : route;
};

/** The pages of the running app, by their names. */
export function findAppPages(appExport: AppExports) {
  const { navigate, goBack, getTopLevelNavigator } = appExport('navigationService');
  const rootState = (): State | undefined => getTopLevelNavigator()?.getRootState();
  return {
    front: () => frontOf(rootState() ?? { routes: [] }),
    /** How many lie one above the other. */
    count: () => rootState()?.routes[0].state?.routes.length ?? 0,
    all(): Place[] {
      const routes: [string, { screen: object }][] = Object.entries(appExport('rootRoutes'));
      const pagesWithin = appExport('pagesWithin');
      return routes.flatMap(([page, { screen }]): Place[] => {
        if (basePages.includes(page)) return [];
        // Its first one opens with the stack.
        const [, ...further] = Object.keys(pagesWithin(screen));
        return [[page], ...further.map((inner): Place => [page, inner])];
      });
    },
    open([page, inner]: Place, own: object) {
      const params = inner ? { screen: inner, initial: standAlone.includes(inner), params: own } : own;
      navigate({ routeName: page, params });
    },
    goBack: () => goBack(),
  };
}
