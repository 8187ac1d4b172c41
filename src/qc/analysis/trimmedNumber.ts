/** Rounded, and written without zeros at its end. */
export const trimmedNumber = (value: number, decimals: number): string =>
  String(Number(value.toFixed(decimals)));
