/*
 * Tests the two checks behind the diagnostics: whether an earlier priority step would have fitted,
 * and whether the reported colour difference can be reproduced. The priority cases share one scan,
 * one product and a used step of 3, and vary only the steps on offer.
 */
import { BatchedLabColor } from '@/color/BatchedLabColor';
import { GenericColorSearchTerm } from '@/color/GenericColorSearchTerm';
import { ColorDelta } from '@/color-science/ColorDelta';
import { toProductSearchResult } from '@/search/ProductSearchResult';
import { diagnoseMatch } from './diagnoseMatch';
import { getPriorityConfig, validatePriorityUsed } from './validatePriority';

/**
 * Null in a step fits any tag, whereas a field left out fits only a Lab without that tag. The case
 * that names no model rests on this, as the scan has model 13.0.
 */
const any = { input_batch: null, input_model: null, batch: null, model: null };
const measured = { ...any, input_batch: '95', batch: '99' };
const scan = [{ batch: '95', model: '13.0' }];
const product = [{ batch: '99' }];

it.each([
  ['an earlier step fits anything', [{ priority: 1, ...any }], 1],
  [
    'the earliest of two fits',
    [
      { priority: 2, ...measured },
      { priority: 1, ...any },
    ],
    1,
  ],
  ['an earlier step wants another batch', [{ priority: 1, ...measured, batch: '95' }], undefined],
  ['a step names no model where one is known', [{ priority: 1, input_batch: '95', batch: '99' }], undefined],
  ['only a later step fits', [{ priority: 4, ...any }], undefined],
])('%s', (_, priorities, expectedPriority) => {
  // Only steps below 3 are looked at, so the step with priority 4 is no fault although it fits
  // anything.
  const answer = validatePriorityUsed({ priority: 3 }, scan, product, { priorities });
  expect(answer).toEqual(
    expectedPriority === undefined
      ? { valid: true }
      : { valid: false, expectedPriority, reason: `P${expectedPriority} should have matched` },
  );
});

it('finds the priorities of a batch under the name of its instrument', () => {
  // "95_cz2_nq" has no entry and is cut at its first underscore to "95". "99_a" is found as it
  // stands, and "99" finds nothing, since names are shortened but never extended.
  const matrix = { v1: { '95': { priorities: [] }, '99_a': {} } };
  expect(getPriorityConfig(matrix, '95_cz2_nq')).toBe(matrix.v1['95']);
  expect(getPriorityConfig(matrix, '99_a')).toBe(matrix.v1['99_a']);
  expect(getPriorityConfig(matrix, '99')).toBeNull();
});

it('doubts a difference that it cannot work out again', () => {
  const lab = (L: number) => ({
    lab: { L, a: 0, b: 0, illuminant: 'D50', observer: 'TWO_DEGREE' },
    batch: '95',
  });
  const searchResult = toProductSearchResult({
    product: { colors: [] },
    matched_color_index: 0,
    input_lab: lab(50),
    matching_lab: lab(51),
  });
  const scanned = BatchedLabColor.fromJSON(lab(50));
  const real = ColorDelta.compare('de_76', scanned, BatchedLabColor.fromJSON(lab(51)));
  // Without a matrix the priority can't be faulted, so what is returned comes from the difference
  // alone.
  const faultsAt = (delta_e: number) =>
    diagnoseMatch({
      search: {
        color_term: GenericColorSearchTerm.fromBatchedLab(scanned),
        color_search_opts: { measurement_condition_batch: '95' } as never,
      },
      searchResult: { ...searchResult, delta_e },
      details: searchResult.match_details as never,
      priority: 1,
      matrix: null,
      formula: 'de_76',
    }).faults;
  // The two values lie on either side of the tolerance of 0.05, with some room for floating point.
  expect(faultsAt(real - 0.046)).toEqual([]);
  expect(faultsAt(real - 0.056)).toEqual(['∆E mismatch: calc 1.000 (diff 0.056)']);
});
