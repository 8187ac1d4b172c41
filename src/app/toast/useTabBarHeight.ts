import { useSyncExternalStore } from 'react';
import { getTabBarHeight, subscribeTabBarHeight } from '@/instrument/tabBarHeight';

export const useTabBarHeight = () => useSyncExternalStore(subscribeTabBarHeight, getTabBarHeight);
