/*
 * Gives each metamerism illuminant a column with its name above the difference. `metamerism`
 * returns an empty list when a colour is missing or no curves serve, and these columns then show
 * dashes.
 */
import { toFixedText } from '@/lib/toFixedText';
import { type MetamericPair, metamerism, metamerismIlluminants } from '../delta/metamerism';
import { type ColumnTable, noValue } from './columnTable';

/** The colour difference under each of several illuminants. */
export function metamerismTable(pair: MetamericPair): ColumnTable {
  const differences = metamerism(pair);
  const textUnder = (name: string) => {
    const found = differences.find(({ illuminant }) => illuminant === name);
    return found ? toFixedText(found.difference, 2) : noValue;
  };
  return [['', '∆'], ...metamerismIlluminants.map((name) => [name, textUnder(name)])];
}
