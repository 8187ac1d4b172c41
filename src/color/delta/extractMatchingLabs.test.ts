/*
 * Checks in which batch and under which conditions a sample and a standard are compared. The
 * colours differ in what they know: curves, Labs under all conditions, Labs under the standard
 * ones only, or a single Lab without a batch. Each case asks for D65 and 10°, so a result under
 * D50 and 2° shows that the standard conditions stood in.
 */
import { allConditions, type Conditions, standardConditions } from '@/color-science/conditions';
import { Lab } from '@/color-science/Lab';
import { yellowCurve } from '@/color-science/testing/yellowCurve';
import { ColorReading } from '../ColorReading';
import { GenericLabColorProduct } from '../GenericLabColorProduct';
import { ProductWithSelectedColor } from '../ProductWithSelectedColor';
import { extractMatchingLabs } from './extractMatchingLabs';

const curve = { start: 400, step: 10, curve: yellowCurve };

const withCurves = (batches: string[]) =>
  ColorReading.fromJSON({ batched_curves: batches.map((batch) => ({ batch, curve })) }).asWrapper();

/**
 * The conditions alone serve as the Lab, as the test reads no coordinates.
 */
const withLabs = (batches: string[], known: readonly Conditions[]) =>
  ColorReading.fromJSON({
    batched_labs: batches.flatMap((batch) => known.map((conditions) => ({ batch, lab: conditions }))),
  }).asWrapper();

/**
 * Listed out of order: falling back to "95" instead of "bx1-1" shows that common batches are tried
 * by name.
 */
const spectral = withCurves(['bx1-1', '95', 'cz2-2']);
const colorimeter = withLabs(['95', 'bx1-1'], allConditions);
const bare = new ProductWithSelectedColor(
  new GenericLabColorProduct(new Lab({ illuminant: 'D65', observer: 'TEN_DEGREE' })),
);
const paint = withLabs(['95', 'bx1-1'], [standardConditions]);

// Without a common batch each side gives the Lab that it prefers, which is why the scan answers in
// "bx1-1" although "95" was asked.
it.each([
  ['the asked batch', spectral, spectral, 'cz2-2', ['D65 TEN_DEGREE cz2-2', 'D65 TEN_DEGREE cz2-2']],
  ['the first common batch', spectral, spectral, '99', ['D65 TEN_DEGREE 95', 'D65 TEN_DEGREE 95']],
  ['no batch in particular', spectral, spectral, null, ['D65 TEN_DEGREE 95', 'D65 TEN_DEGREE 95']],
  ['no common batch', spectral, withCurves(['x']), '95', ['D65 TEN_DEGREE bx1-1', 'D65 TEN_DEGREE x']],
  ['Labs that were measured', spectral, colorimeter, '95', ['D65 TEN_DEGREE 95', 'D65 TEN_DEGREE 95']],
  ['a paint known under D50 and 2° only', spectral, paint, '95', ['D50 TWO_DEGREE 95', 'D50 TWO_DEGREE 95']],
  ['such a paint as sample', paint, colorimeter, '95', ['D50 TWO_DEGREE 95', 'D50 TWO_DEGREE 95']],
  ['a bare Lab', spectral, bare, '95', ['D65 TEN_DEGREE bx1-1', 'D65 TEN_DEGREE unknown']],
  ['a sample alone', spectral, null, 'bx1-1', ['D65 TEN_DEGREE bx1-1', undefined]],
])('compares in or with %s', (_, sample, standard, batch, expected) => {
  // The sample comes first in the pair; a missing standard stays undefined.
  const labs = extractMatchingLabs(sample, standard, 'D65', 'TEN_DEGREE', batch);
  expect(labs.map((lab) => lab && `${lab.illuminant} ${lab.observer} ${lab.batch}`)).toEqual(expected);
});
