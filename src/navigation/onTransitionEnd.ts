/*
 * Passes the callback to the transitionEnd event and returns its unsubscriber.
 */
import type { OnTransitionEnd } from './onTransitionEnd.types';

export const onTransitionEnd: OnTransitionEnd = (navigation, callback) =>
  navigation.addListener('transitionEnd' as never, callback);
