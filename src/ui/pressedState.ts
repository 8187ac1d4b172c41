/**
 * For a button that stays down, such as a filter that is on. Phones call it selected, a word that browsers keep for
 * tabs and options.
 */
export const pressedState = (isPressed = false) => ({
  accessibilityState: { selected: isPressed },
  'aria-pressed': isPressed,
});
