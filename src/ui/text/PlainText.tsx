import { Text as SystemText, type TextProps } from 'react-native';

/** The platform's text in the size it is given, whatever text size the phone is set to. */
export const PlainText = (props: TextProps) => <SystemText allowFontScaling={false} {...props} />;
