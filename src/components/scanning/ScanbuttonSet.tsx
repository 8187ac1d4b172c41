import { Children } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { useRoomBelow } from '@/ui/useRoomBelow';

interface ScanbuttonSetProps extends ViewProps {
  /** No tab bar lies below the page. */
  noTabBar?: boolean;
}

/** The row of scan buttons that floats above the bottom of a page. */
export const ScanbuttonSet = ({ noTabBar = false, style, children, ...props }: ScanbuttonSetProps) => (
  <View
    pointerEvents="box-none"
    {...props}
    style={[
      styles.row,
      {
        width: Children.toArray(children).length === 1 ? '80%' : '95%',
        bottom: useRoomBelow(verticalScale(noTabBar ? 40 : 16)),
      },
      style,
    ]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 5,
    alignSelf: 'center',
    height: verticalScale(50),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(6),
  },
});
