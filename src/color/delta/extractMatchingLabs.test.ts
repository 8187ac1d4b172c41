import type { Observer } from '@/color-science/conditions';
import { BatchedLabColor } from '../BatchedLabColor';
import type { ColorProvider } from '../ColorProvider';
import { ProductWithSelectedColor } from '../ProductWithSelectedColor';
import { extractMatchingLabs } from './extractMatchingLabs';

/** A colour that answers under `onlyObserver` whatever it is asked for, like a colorimeter's reading. */
function colorWith(supported_batches: string[], onlyObserver?: Observer) {
  const color: Pick<ColorProvider, 'labColor' | 'supported_batches'> = {
    supported_batches,
    labColor: (illuminant, observer, options) =>
      new BatchedLabColor({ lab: { illuminant, observer: onlyObserver ?? observer }, ...options }),
  };
  const container = { colors: () => [color as ColorProvider] };
  return new ProductWithSelectedColor(container as ProductWithSelectedColor['product']);
}

const withCurve = colorWith(['bx1-1', '95', 'cz2-2']);
const colorimeter = colorWith(['95', 'bx1-1'], 'TWO_DEGREE');
const other = colorWith(['x']);

it.each([
  ['the asked batch', withCurve, withCurve, 'cz2-2', ['TEN_DEGREE cz2-2', 'TEN_DEGREE cz2-2']],
  ['the first common batch', withCurve, withCurve, '99', ['TEN_DEGREE 95', 'TEN_DEGREE 95']],
  ['no batch asked for', withCurve, withCurve, null, ['TEN_DEGREE adjusted', 'TEN_DEGREE adjusted']],
  ['no common batch', withCurve, other, '95', ['TEN_DEGREE adjusted', 'TEN_DEGREE adjusted']],
  ['the sample follows', withCurve, colorimeter, '95', ['TWO_DEGREE 95', 'TWO_DEGREE 95']],
  ['the standard follows', colorimeter, withCurve, '95', ['TWO_DEGREE 95', 'TWO_DEGREE 95']],
  ['a sample alone', withCurve, null, '99', ['TEN_DEGREE 99', undefined]],
])('%s', (_, sample, standard, batch, expected) => {
  const labs = extractMatchingLabs(sample, standard, 'D65', 'TEN_DEGREE', batch);
  expect(labs.map((lab) => lab && `${lab.observer} ${lab.batch}`)).toEqual(expected);
});
