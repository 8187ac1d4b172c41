import type { KeyboardState } from './types';

/** A phone shows its keyboard while a text field has the focus. */
const focusedField = () => {
  const element = document.activeElement;
  const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
  return isField ? element : undefined;
};

/** A phone's keyboard slides away as slowly. A press that takes the focus from a field is over by then. */
const slideMs = 250;

export const keyboard: KeyboardState = {
  isVisible: () => focusedField() !== undefined,
  dismiss: () => focusedField()?.blur(),
  onChange(listener) {
    let hiding: ReturnType<typeof setTimeout> | undefined;
    const report = () => {
      clearTimeout(hiding);
      if (focusedField()) listener(true);
      else hiding = setTimeout(() => listener(false), slideMs);
    };
    document.addEventListener('focusin', report);
    document.addEventListener('focusout', report);
    return () => {
      clearTimeout(hiding);
      document.removeEventListener('focusin', report);
      document.removeEventListener('focusout', report);
    };
  },
};
