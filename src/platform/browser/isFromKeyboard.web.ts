/**
 * Leaves it to the browser's `:focus-visible` rule; anything but an element gives false.
 */
export const isFromKeyboard = ({ target }: { target: unknown }): boolean =>
  target instanceof Element && target.matches(':focus-visible');
