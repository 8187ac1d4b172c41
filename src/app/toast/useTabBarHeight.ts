/*
 * Rerenders the calling component whenever a different tab bar height is published.
 */
import { useSyncExternalStore } from 'react';
import { getTabBarHeight, subscribeTabBarHeight } from './tabBarHeight';

export const useTabBarHeight = () => useSyncExternalStore(subscribeTabBarHeight, getTabBarHeight);
