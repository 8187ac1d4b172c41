import type { ReadoutRow } from './formatColorReadout';

/** The values in one line, as screen readers say them. */
export const readoutText = (rows: readonly ReadoutRow[]): string =>
  rows.map(({ label, value }) => `${label} ${value}`).join(', ');
