import type { RootState } from './RootState';
import { CompareViewMode } from './slices/compare';

/** Until the user chooses, the advanced view shows unless scan values are hidden. */
export const compareModeOf = ({ compare, app }: Pick<RootState, 'compare' | 'app'>): CompareViewMode =>
  compare.mode ?? (app.hideScanValues ? CompareViewMode.Basic : CompareViewMode.Advanced);
