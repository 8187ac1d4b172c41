import { createContext, useContext } from 'react';

/** Whether a tab is in front. */
export const TabShown = createContext(true);

/** Whether the caller's tab is in front; yes outside of tabs. */
export const useIsTabShown = (): boolean => useContext(TabShown);
