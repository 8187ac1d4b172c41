import { Dimensions } from 'react-native';
import type { AppFrame } from './appFrame.types';

/** On phones the app has the whole screen. */
export const { placeApp, appSize, paintGround }: AppFrame = {
  placeApp: () => {},
  appSize: () => Dimensions.get('window'),
  paintGround: () => {},
};
