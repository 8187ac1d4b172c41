/** A number as people read it. What rounds to zero has no sign: "-0.00" would read as a difference. */
export const toFixedText = (value: number, decimals: number): string =>
  value.toFixed(decimals).replace(/^-(?=[0.]+$)/, '');
