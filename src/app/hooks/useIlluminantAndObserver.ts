/*
 * Reads the light and the observer for calculation and display. The illuminant is its own text,
 * while the observer's is made by observerText.
 */
import { observerText } from '@/color-science/conditions';
import { useRootState } from './useRootState';

/** Both, then the texts that stand for them. */
export const useIlluminantAndObserver = () => {
  const illuminant = useRootState(({ colorNotation }) => colorNotation.illuminantMode);
  const observer = useRootState(({ colorNotation }) => colorNotation.stdObserverMode);
  return [illuminant, observer, illuminant as string, observerText(observer)] as const;
};
