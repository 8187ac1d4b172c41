/** Phones leave nothing to add. */
export function easeKeyboardUse(): void {}
