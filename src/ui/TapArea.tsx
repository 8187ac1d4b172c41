import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface TapAreaProps extends PressableProps {
  style?: StyleProp<ViewStyle>;
}

/** Makes a control easier to hit, or a layer easier to leave. Screen readers and the Tab key pass it over. */
export const TapArea = ({ disabled, onPress, style, ...props }: TapAreaProps) => (
  <Pressable
    {...props}
    // Browsers take what lies within a disabled element for disabled too.
    onPress={disabled ? undefined : onPress}
    style={[style, disabled && styles.idle]}
    accessible={false}
    tabIndex={-1}
  />
);

const styles = StyleSheet.create({
  idle: { cursor: 'auto' },
});
