import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { DefaultNavOpts, type HeaderOptions, type ScreenProps } from './headerOptions';
import { pageLayout } from './PageBoundary';
import type { RouteName } from './RouteParams';

export type { HeaderOptions, ScreenProps };

/** Header options follow the route's parameters, so that a screen can change its own header. */
export type OptionsOf = (props: Required<ScreenProps>) => HeaderOptions;

export interface RouteEntry {
  // biome-ignore lint/suspicious/noExplicitAny: screens take parameters of their own.
  screen: ComponentType<any>;
  options?: OptionsOf;
}

/** Only routes whose parameters are stated in `RouteParams`. */
export type Routes = { readonly [Name in RouteName]?: RouteEntry };

export const paramsOf = ({ route }: ScreenProps): Record<string, unknown> =>
  (route?.params as Record<string, unknown> | undefined) ?? {};

/** Calls what a screen left in its parameters for a button of its header. */
export const callParam = (props: ScreenProps, name: string, ...args: unknown[]): void => {
  const handler = paramsOf(props)[name];
  if (typeof handler === 'function') handler(...args);
};

type Pages = Readonly<Record<string, ComponentType>>;

const nestedPages = new WeakMap<ComponentType, Pages>();

/** The pages within a navigator; none for a page. */
export const pagesWithin = (screen: ComponentType): Pages => nestedPages.get(screen) ?? {};

/** For navigators other than stacks. */
export function withPages(navigator: ComponentType, pages: Pages): ComponentType {
  nestedPages.set(navigator, pages);
  return navigator;
}

/** A stack of its own, which stands in the root stack as one route. The first route is the initial one. */
export function nestedStack(screens: Routes, extra: HeaderOptions = {}): ComponentType {
  const routeNames = Object.keys(screens);
  const stack = createNativeStackNavigator({
    initialRouteName: routeNames[0],
    screenLayout: pageLayout,
    screenOptions: (props) => ({ ...DefaultNavOpts(props), ...extra }),
    screens,
  }).getComponent();
  return withPages(
    stack,
    Object.fromEntries(Object.entries(screens).map(([name, { screen }]) => [name, screen])),
  );
}
