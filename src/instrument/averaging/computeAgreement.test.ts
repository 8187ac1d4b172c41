/*
 * Checks the verdict and the colour knob that computeAgreement derives from colour distances and
 * optional gloss values.
 */
import { computeAgreement } from './computeAgreement';

// The knobs fit 1 minus a quarter of the spread, but not below 0: from 0.4 to 1.6 is 1.2, which
// gives 0.7.
it.each<[colorDeltas: number[], glossValues: number[] | undefined, verdict: string, knob: number]>([
  [[], undefined, 'agree', 1],
  [[0.4, 0.5, 1.6], undefined, 'colorVaried', 0.7],
  [[0, 1], undefined, 'colorVaried', 0.75],
  [[0, 3], undefined, 'rescan', 0.25],
  [[0, 5], undefined, 'rescan', 0],
  [[0, 0.5], [10, 13], 'glossVaried', 0.875],
  [[0, 1.5], [10, 12], 'glossVaried', 0.625],
  [[0, 3.2], [10, 13], 'rescan', 0.2],
  [[0, 0.5], [10, 15], 'rescan', 0.875],
  [[0, 0.5], [10], 'agree', 0.875],
])('distances %j and gloss %j: %s', (colorDeltas, glossValues, verdict, knob) => {
  const agreement = computeAgreement({ colorDeltas, glossValues });
  expect(agreement.verdict).toBe(verdict);
  expect(agreement.color.knob01).toBeCloseTo(knob);
});
