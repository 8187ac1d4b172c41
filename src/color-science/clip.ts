/**
 * Limits a number to 0 to 1; NaN stays NaN.
 */
export const clip = (fraction: number): number => Math.min(1, Math.max(0, fraction));
