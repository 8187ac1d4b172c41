import { createContext, useContext } from 'react';

/** Whether a tab is in front. */
export const TabShown = createContext(true);

/** Of the caller's tab; yes outside of tabs. */
export const useIsTabShown = (): boolean => useContext(TabShown);
