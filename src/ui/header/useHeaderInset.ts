import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { TRANSPARENT_HEADER_INSET } from './headerInset';
import { useHeaderOverPage } from './useHeaderOverPage';

/** What a page leaves free under the see-through header of iOS. A browser's header has no clock above it. */
export function useHeaderInset(): number {
  const height = useHeaderOverPage();
  return runsInBrowser ? height : TRANSPARENT_HEADER_INSET;
}
