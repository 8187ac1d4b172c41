/*
 * Derives the keyboard's state from the focus: an input or textarea that has it counts as an open
 * keyboard, and dismissing takes the focus away.
 */
import type { KeyboardState } from './keyboard.types';

/** A phone shows its keyboard while a text field has the focus. */
const focusedField = () => {
  const element = document.activeElement;
  const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
  return isField ? element : undefined;
};

export const keyboard: KeyboardState = {
  isVisible: () => focusedField() !== undefined,
  dismiss: () => focusedField()?.blur(),
  onChange(listener) {
    const report = () => listener(focusedField() !== undefined);
    document.addEventListener('focusin', report);
    document.addEventListener('focusout', report);
    // Removal needs the very function that was added, so both calls pass the same `report`.
    return () => {
      document.removeEventListener('focusin', report);
      document.removeEventListener('focusout', report);
    };
  },
};
