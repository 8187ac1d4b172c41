import type { ParamListBase } from '@react-navigation/native';

/** What is needed of a screen's navigation object. */
export interface ParamHolder {
  getState?(): { index: number; routes: { params?: object }[] };
  setParams?(params: ParamListBase[string]): void;
}

/** A parameter of the route in front. */
export function extractParam<Value = unknown>(navigation: ParamHolder, name: string): Value | undefined {
  try {
    const state = navigation.getState?.();
    const params = state?.routes[state.index].params as Record<string, Value> | undefined;
    return params?.[name];
  } catch {
    return undefined;
  }
}

/** For what must not be applied twice, such as a colour handed to the screen. */
export function extractAndClearParam<Value = unknown>(
  navigation: ParamHolder,
  name: string,
): Value | undefined {
  const value = extractParam<Value>(navigation, name);
  if (value !== undefined) navigation.setParams?.({ [name]: undefined });
  return value;
}
