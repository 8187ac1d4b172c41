/*
 * Binds `themedText` to `alternate`, so callers pass just the text's props.
 */
import { type TextProps, themedText } from './themedText';

export const AlternateText = (props: TextProps) => themedText('alternate', props);
