import type { TextLine } from '@/platform/textLines/types';
import { lastLineRatio, widestLine } from './lineWidths';

export interface BalanceOptions {
  minLastLineRatio: number;
  maxIterations: number;
  widthStep: number;
  minWidth: number;
}

export interface Balance {
  /** Nothing until the box is narrowed. */
  maxWidth?: number;
  narrowings: number;
  /** The width of the widest line in the first layout that has several. */
  widestLine?: number;
}

export const startBalance: Balance = { narrowings: 0 };

/** Narrows the box while the last line is too short. A change leads to another layout. */
export function nextBalance(balance: Balance, lines: readonly TextLine[], options: BalanceOptions): Balance {
  if (lines.length < 2) return balance;
  const measured = balance.widestLine === undefined ? { ...balance, widestLine: widestLine(lines) } : balance;
  if (lastLineRatio(lines) >= options.minLastLineRatio || balance.narrowings >= options.maxIterations) {
    return measured;
  }
  const current = measured.maxWidth ?? measured.widestLine ?? 0;
  const maxWidth = Math.max(current - options.widthStep, options.minWidth);
  return maxWidth < current ? { ...measured, maxWidth, narrowings: balance.narrowings + 1 } : measured;
}
