import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { useHeaderOverPage } from './useHeaderOverPage';

/** Where an `AppScrollView` begins: on iPhones the room for a see-through header lies above 0. */
export function usePageTop(): number {
  const covered = useHeaderOverPage();
  return runsInBrowser ? 0 : -covered;
}
