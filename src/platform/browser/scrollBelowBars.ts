/** On phones a finger on a bar means the bar. */
export function scrollBelowBars(): void {}
