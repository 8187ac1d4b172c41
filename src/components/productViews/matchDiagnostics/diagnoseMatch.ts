/*
 * Checks the answer of a search against its own data. The difference is computed anew from the two
 * Labs that were compared, and the priority is tested against the Labs that scan and product could
 * have offered. Both checks add to one list of faults, and an empty list means that nothing
 * contradicts the answer.
 */
import { BATCH_ADJUSTED, type BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorSearchTerm } from '@/color/ColorProvider';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import { toFixedText } from '@/lib/toFixedText';
import type { ProductSearch } from '@/search/ProductSearch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { getPriorityConfig, type MatchPriorities, validatePriorityUsed } from './validatePriority';

/** What the diagnostics need of the search behind a list. */
export type DiagnosedSearch = Pick<ProductSearch, 'color_term' | 'color_search_opts'>;

interface Match {
  search: DiagnosedSearch;
  searchResult: ProductSearchResult;
  details: NonNullable<ProductSearchResult['match_details']>;
  priority: number;
  matrix: MatchPriorities | null;
  formula: DeltaFormula;
}

/**
 * In units of the colour difference. A gap of 0.046 passes as rounding, while 0.05 itself is
 * already a fault.
 */
const tolerance = 0.05;

/**
 * Stands in for the auxiliary Lab of a term, so it is a candidate only where the compared Lab has
 * these same conditions.
 */
const adjusted = {
  illuminant: 'D50',
  observer: 'TWO_DEGREE',
  batch: BATCH_ADJUSTED,
  model: BATCH_ADJUSTED,
} as const;

/** All that could have been compared under the conditions of this Lab. */
const candidates = (term: ColorSearchTerm | null | undefined, compared: BatchedLabColor) =>
  [...(term?.batchedLabs() ?? []), ...(term?.auxSearchLab() ? [adjusted] : [])].filter(
    ({ illuminant, observer }) => illuminant === compared.illuminant && observer === compared.observer,
  );

/** Works out again how a product matches, and lists what contradicts the answer of the search. */
export function diagnoseMatch({ search, searchResult, details, priority, matrix, formula }: Match) {
  // A result without a difference counts as 0 and so is a fault unless the two Labs nearly agree.
  const { delta_e: deltaE = 0, productWithSelectedColor } = searchResult;
  const { input_lab, matching_lab } = details;
  const recomputed = ColorDelta.compare(formula, input_lab, matching_lab);
  const difference = Math.abs(deltaE - recomputed);
  const { valid, expectedPriority, reason } = validatePriorityUsed(
    { priority },
    candidates(search.color_term, input_lab),
    candidates(productWithSelectedColor.selectedColor()?.toColorSearchTerm(), matching_lab),
    getPriorityConfig(matrix, search.color_search_opts.measurement_condition_batch),
  );
  // The reason needs the check for validity, because a missing configuration also comes with a
  // reason though it counts as valid.
  const faults = [
    ...(difference < tolerance
      ? []
      : [`∆E mismatch: calc ${toFixedText(recomputed, 3)} (diff ${toFixedText(difference, 3)})`]),
    ...(!valid && reason ? [reason] : []),
  ];
  return { deltaE, expectedPriority, faults };
}
