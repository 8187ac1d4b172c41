import type { NavigatorScreenParams } from '@react-navigation/native';

/**
 * The parameters of every route by its name; `undefined` where a page takes none. Each feature adds its own beside
 * its routes:
 *
 *     declare module '@/navigation/RouteParams' {
 *       interface RouteParams {
 *         MyPage: { itemId: string };
 *       }
 *     }
 *
 * The types below can be used there without an import.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface RouteParams {}

export type RouteName = Extract<keyof RouteParams, string>;

/** A route that is a stack of its own can be opened on one of its pages. */
export type StackOf<Names extends RouteName> = NavigatorScreenParams<Pick<RouteParams, Names>> | undefined;

/** A route, with the parameters that its page can't do without. */
export type RouteTarget = {
  [Name in RouteName]: undefined extends RouteParams[Name]
    ? { routeName: Name; params?: RouteParams[Name] }
    : { routeName: Name; params: RouteParams[Name] };
}[RouteName];

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
