/*
 * Draws a text in the 'plain' form, which sets no defaults.
 */
import { type TextProps, themedText } from './themedText';

export const Text = (props: TextProps) => themedText('plain', props);
