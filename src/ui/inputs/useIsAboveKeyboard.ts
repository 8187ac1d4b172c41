import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { useKeyboardVisible } from './useKeyboardVisible';

/** Whether the page ends above a keyboard, as on Android. On iPhones the keyboard covers its end. */
export const useIsAboveKeyboard = (): boolean =>
  useKeyboardVisible() && host.os === 'android' && !runsInBrowser;
