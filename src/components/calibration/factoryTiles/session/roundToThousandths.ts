/**
 * Rounds to three decimals: 0.11667 becomes 117 / 1000 = 0.117.
 */
export const roundToThousandths = (value: number): number => Math.round(value * 1000) / 1000;
