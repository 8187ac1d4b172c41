/*
 * Puts limits into a fixed order by comparing numbers first and texts after them. Kind, formula or
 * channel, and statistic give the numbers; conditions and id decide between entries that are equal
 * so far.
 */
import { isOKLab } from './conditions';
import type { ToleranceEntry } from './QCJobStepSettings';

const order = {
  deltaE: ['de_2000', 'de_76', 'de_94_gfx', 'de_94_textiles', 'de_cmc_11', 'de_cmc_21', 'de_ok'],
  component: ['L', 'a', 'b', 'C', 'H'],
  cmyk: ['C', 'M', 'Y', 'K', 'dE'],
};

/** What is unknown comes last. */
const rankIn = (list: readonly string[], item: string): number =>
  list.includes(item) ? list.indexOf(item) : list.length;

/**
 * Each kind must return three ranks, as they are compared position by position.
 */
function ranksOf(entry: ToleranceEntry): number[] {
  const stat = entry.stat === 'centroid' ? 0 : 1;
  switch (entry.kind) {
    case 'deltaE':
      return [0, rankIn(order.deltaE, entry.metric), stat];
    case 'component':
      // Components in OKLab follow all those in CIE Lab: L for centroid is [1, 0, 0] in Lab and
      // [2, 0, 0] in OKLab.
      return [isOKLab(entry) ? 2 : 1, rankIn(order.component, entry.channel), stat];
    case 'cmyk':
      return [3, rankIn(order.cmyk, entry.channel), stat];
    case 'gloss':
      return [4, 0, stat];
  }
}

/**
 * A missing text counts as empty and so comes before D65.
 */
const textsOf = ({ illuminant = '', observer = '', id = '' }: ToleranceEntry) => [illuminant, observer, id];

export function compareToleranceEntries(a: ToleranceEntry, b: ToleranceEntry): number {
  const ranks = ranksOf(b);
  const texts = textsOf(b);
  const differences = [
    ...ranksOf(a).map((rank, index) => rank - ranks[index]),
    ...textsOf(a).map((text, index) => text.localeCompare(texts[index])),
  ];
  // The first difference decides. Entries without one give 0 and keep their order, as sorting is
  // stable.
  return differences.find((difference) => difference !== 0) ?? 0;
}

/** The order in which every page lists the limits of a part. */
export const sortToleranceEntries = (entries: readonly ToleranceEntry[]): ToleranceEntry[] =>
  [...entries].sort(compareToleranceEntries);
