import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/** Calls back when the page of this navigation has slid in. Answers how to end it. */
export type OnTransitionEnd = (
  navigation: Pick<NavigationProp<ParamListBase>, 'addListener'>,
  callback: () => void,
) => () => void;
