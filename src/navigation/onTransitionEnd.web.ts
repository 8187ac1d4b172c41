import type { OnTransitionEnd } from './onTransitionEnd.types';

/** In a browser pages don't slide, and their stack tells of no end. */
export const onTransitionEnd: OnTransitionEnd = (_, callback) => {
  const frame = requestAnimationFrame(callback);
  return () => cancelAnimationFrame(frame);
};
