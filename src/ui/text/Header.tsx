/*
 * Draws a text in the 'header' form, whose defaults the caller's properties override.
 */
import { type TextProps, themedText } from './themedText';

export const Header = (props: TextProps) => themedText('header', props);
