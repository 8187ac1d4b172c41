/** Phones leave nothing to add. */
export function pressWithSpace(): void {}
