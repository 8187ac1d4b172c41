import type { UseKeepScreenOn } from './types';

/** Browsers refuse it at `http://` addresses. */
export const useKeepScreenOn: UseKeepScreenOn = () => {};
