import { createContext } from 'react';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { useKeyboardVisible } from '../inputs/useKeyboardVisible';

/** Keeps the end of a page, as high as its floating bar, free of everything else. */
export const BarRoom = createContext<(height: number) => void>(() => {});

/** Android lifts the bar along with its keyboard, into the little that is left of the page; iPhones cover the bar. */
export const useIsBarAboveKeyboard = () => useKeyboardVisible() && host.os === 'android' && !runsInBrowser;
