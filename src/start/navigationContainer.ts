import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The container of all screens. It exists before they do, and keeps for them what is asked of it meanwhile. */
export const navigationContainer = createNavigationContainerRef<ParamListBase>();
