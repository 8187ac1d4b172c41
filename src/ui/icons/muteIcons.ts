import FontAwesome from '@expo/vector-icons/FontAwesome';

/**
 * Icons are characters of a typeface, which would stand in the names of the buttons around them. What an icon means is
 * always said in words, too.
 */
export function muteIcons(): void {
  FontAwesome.defaultProps['aria-hidden'] = true;
}
