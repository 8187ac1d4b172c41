/** On phones lists wait for nothing. */
export function keepListsDrawing(): void {}
