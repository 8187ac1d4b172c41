import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface TapAreaProps extends Omit<PressableProps, 'disabled'> {
  /** Without it the area is idle, but not disabled: browsers would take what lies within for disabled too. */
  onPress?: PressableProps['onPress'];
  style?: StyleProp<ViewStyle>;
}

/** Makes a control easier to hit, or a layer easier to leave. Screen readers and the Tab key pass it over. */
export const TapArea = ({ onPress, style, ...props }: TapAreaProps) => (
  <Pressable
    {...props}
    onPress={onPress}
    style={[style, !onPress && styles.idle]}
    accessible={false}
    tabIndex={-1}
  />
);

const styles = StyleSheet.create({
  idle: { cursor: 'auto' },
});
