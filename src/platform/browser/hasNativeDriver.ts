import { runsInBrowser } from './runsInBrowser';

/** For `useNativeDriver` of what moves or fades. Browsers have no such driver, and would note each use of it. */
export const hasNativeDriver = !runsInBrowser;
