/*
 * Builds a text from the kind, statistic and further choices of an entry, so that entries which
 * judge the same get the same id.
 */
import { isOKLab } from './conditions';
import type { ToleranceEntry } from './QCJobStepSettings';

const conditionsOf = ({ illuminant = '', observer = '' }: ToleranceEntry): string =>
  illuminant || observer ? `:${illuminant}/${observer}` : '';

/** Says what an entry judges, whatever its limits are. */
export function signatureId(entry: ToleranceEntry): string {
  switch (entry.kind) {
    case 'deltaE':
      return `deltaE:${entry.metric}:${entry.stat}${conditionsOf(entry)}`;
    case 'component':
      // OKLab has conditions of its own, so any that are stored don't count:
      // component:oklab:L:centroid.
      return isOKLab(entry)
        ? `component:oklab:${entry.channel}:${entry.stat}`
        : `component:${entry.channel}:${entry.stat}${conditionsOf(entry)}`;
    case 'cmyk':
      // The slash stays without profile and intent, as in cmyk:dE:max:/.
      return `cmyk:${entry.channel}:${entry.stat}:${entry.profileId ?? ''}/${entry.intent ?? ''}`;
    case 'gloss':
      return `gloss:${entry.stat}`;
  }
}
