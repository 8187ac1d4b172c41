import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { classify } from './classify';

/**
 * The decimals with which a value reads as it is judged, beside limits that are rounded too or stand there as typed:
 * 1.004 has crossed a limit of 1, which 1.00 wouldn't tell.
 */
export function judgedDecimals(
  value: number | null,
  { warn, fail }: Pick<ToleranceEntry, 'warn' | 'fail'>,
  usual: number,
): number {
  if (value === null) return usual;
  const result = classify(value, warn, fail);
  const isTold = (decimals: number) => {
    const rounded = (figure: number) => Number(figure.toFixed(decimals));
    return (
      classify(rounded(value), warn, fail) === result &&
      classify(rounded(value), rounded(warn), rounded(fail)) === result
    );
  };
  let decimals = usual;
  while (!isTold(decimals)) decimals++;
  return decimals;
}
