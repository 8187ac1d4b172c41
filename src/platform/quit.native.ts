import { BackHandler } from 'react-native';

/** Closes the app where the system lets an app do so. */
export const quit = (): void => BackHandler.exitApp();
