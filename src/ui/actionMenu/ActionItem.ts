import type { ReactElement } from 'react';
import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** One row of an action list. */
export interface ActionItem {
  /** Unique within its list. */
  key: string;
  title: string;
  titleColor?: ColorValue;
  subTitle?: string;
  /** A function is called each time the row is drawn. */
  icon?: ReactElement | (() => ReactElement);
  onPress: () => unknown;
  hideBorder?: boolean;
  dividerColor?: ColorValue;
  /** Leaves the menu open: the list's `onActionPress` is not called. */
  preventDefaultOnPress?: boolean;
  actionStyle?: StyleProp<ViewStyle>;
  actionSubtitleTextStyle?: StyleProp<TextStyle>;
}
