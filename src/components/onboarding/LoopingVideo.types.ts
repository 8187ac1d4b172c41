import type { StyleProp, ViewStyle } from 'react-native';

export interface LoopingVideoProps {
  /** A packaged film. */
  source: number;
  style?: StyleProp<ViewStyle>;
}
