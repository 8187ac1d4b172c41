/*
 * Sets a standard and a sample side by side in one notation, with their difference as a third row.
 * `comparedNotation` supplies the component names and, for notations with a hue, where hue and
 * chroma stand. `toCompareTable` turns the numbers into texts row by row, and `toColumnTable`
 * flips those rows into columns.
 */
import { toFixedText } from '@/lib/toFixedText';
import { type ColumnTable, columnsOf, noValue } from './columnTable';
import { comparedNotation } from './comparedNotation';

/** Numbers of both sides in one notation; none of a side that is missing. */
export interface ComparedValues {
  standard?: number[];
  sample?: number[];
}

interface TableRow {
  label: string;
  values: string[];
}

export interface CompareTable {
  cornerLabel: string;
  components: string[];
  standard: TableRow;
  sample: TableRow;
  delta: TableRow;
}

export const deltaLabel = '∆';

/** Sample − standard; so a hue of 10° lies 340° below one of 350°. From a grey, which has none, no hue differs. */
export function differenceOf({ standard, sample }: ComparedValues, mode: string): number[] | undefined {
  const { polar } = comparedNotation(mode);
  // A chroma of exactly 0 on either side makes a grey: LCH [50, 20, 90] against a standard of [50,
  // 0, 0] differs by [0, 20, 0].
  const hasGrey = polar && [standard, sample].some((values) => values?.[polar.chroma] === 0);
  return (
    standard && sample?.map((value, index) => (hasGrey && index === polar.hue ? 0 : value - standard[index]))
  );
}

/** With 2 decimals unless `decimals` says otherwise of a component. */
const toTexts = (components: string[], values?: number[], decimals?: number[] | null): string[] =>
  components.map((_, index) => (values ? toFixedText(values[index], decimals?.[index] ?? 2) : noValue));

/**
 * Follows the decimals of the notation, so the hue of OKLCh gets 1 and its lightness 4.
 */
export function toAttributes(mode: string, values?: number[]) {
  const { components, decimals } = comparedNotation(mode);
  return toTexts(components, values, decimals).map((v, index) => ({ k: components[index], v }));
}

export function toCompareTable(
  mode: string,
  labels: { standard: string; sample: string },
  values: ComparedValues,
): CompareTable {
  const { corner = '', components } = comparedNotation(mode);
  // The difference comes from the unrounded numbers: 1.004 and 1.006 show as 1.00 and 1.01, yet
  // differ by 0.00.
  return {
    cornerLabel: corner,
    components,
    standard: { label: labels.standard, values: toTexts(components, values.standard) },
    sample: { label: labels.sample, values: toTexts(components, values.sample) },
    delta: { label: deltaLabel, values: toTexts(components, differenceOf(values, mode)) },
  };
}

export function toColumnTable(table: CompareTable, isSampleFirst = false): ColumnTable {
  const { cornerLabel, components, standard, sample, delta } = table;
  const sides = isSampleFirst ? [sample, standard] : [standard, sample];
  // Swapping the sides moves rows only; the difference stays sample − standard.
  const rows = [...sides, delta].map(({ label, values }) => [label, ...values]);
  return columnsOf([[cornerLabel, ...components], ...rows]);
}
