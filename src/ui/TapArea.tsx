import { Pressable, type PressableProps } from 'react-native';

/** Makes a control easier to hit, or a layer easier to leave. Screen readers and the Tab key pass it over. */
export const TapArea = (props: PressableProps) => <Pressable {...props} accessible={false} tabIndex={-1} />;
