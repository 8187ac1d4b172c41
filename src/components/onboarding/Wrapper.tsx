import { StyleSheet, View, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';

/** The frame of a getting-started page. */
export const Wrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.wrapper, style]} />
);

const styles = StyleSheet.create({
  wrapper: {
    flex: 1,
    width: '100%',
    paddingVertical: verticalScale(8),
    paddingHorizontal: scale(8),
  },
});
