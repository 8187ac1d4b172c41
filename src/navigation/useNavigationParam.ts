import { useNavigation, useRoute } from '@react-navigation/native';

const paramOf = (params: object | undefined, name: string): unknown =>
  (params as Record<string, unknown> | undefined)?.[name];

/** A parameter of the screen's own route, else of the route that holds its stack. */
export const useNavigationParam = <Value = unknown>(name: string): Value | undefined => {
  const navigation = useNavigation();
  const own = paramOf(useRoute().params, name);
  if (own !== undefined) return own as Value;
  const outer = navigation.getParent()?.getState();
  return paramOf(outer?.routes[outer.index]?.params, name) as Value | undefined;
};
