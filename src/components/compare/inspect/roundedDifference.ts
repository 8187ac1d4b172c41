import type { CompareDeltaHelper } from '../CompareDeltaHelper';

/** To 3 decimals, so that a difference next to a limit gets the words and the color of what is read. */
export const roundedDifference = ({ deltaE }: CompareDeltaHelper): number => Math.round(1000 * deltaE) / 1000;
