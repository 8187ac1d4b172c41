import type { Conditions } from '@/color-science/conditions';
import { metamerism, metamerismIlluminants } from '@/color-science/metamerism';
import type { ColorProvider } from '../ColorProvider';
import { type ColumnTable, noValue } from './columnTable';

interface MetamericPair extends Conditions {
  formula: string;
  sample?: ColorProvider;
  standard?: ColorProvider;
  /** In which both need a curve: without one, nothing is known of other illuminants. */
  batch?: string | null;
}

/** The colour difference under each of several illuminants. */
export function metamerismTable(pair: MetamericPair): ColumnTable {
  const { formula, sample, standard, illuminant, observer, batch } = pair;
  const labels = ['', '∆'];
  if (!sample?.spectrum({ batch }) || !standard?.spectrum({ batch })) {
    return [labels, ...metamerismIlluminants.map((name) => [name, noValue])];
  }
  const differences = metamerism(formula, sample, standard, illuminant, observer);
  return [labels, ...differences.map((under) => [under.illuminant, under.difference.toFixed(2)])];
}
