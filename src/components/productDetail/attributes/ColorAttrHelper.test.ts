/*
 * Checks the rows that ColorAttrHelper writes for colors built in memory, read as a map from title
 * to values. The cases cover the number format, which rows follow the chosen illuminant, and a
 * last row that depends on a user right.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { GenericColorProvider } from '@/color/GenericColorProvider';
import { Lab } from '@/color-science/Lab';
import { ColorAttrHelper } from './ColorAttrHelper';

const color = GenericColorProvider(new Lab({ L: 60, a: 30, b: 40 }));

const rowsUnder = (illuminant: 'D50' | 'D65') =>
  Object.fromEntries(
    new ColorAttrHelper(color, illuminant, 'TWO_DEGREE')
      .attributes()
      .map(({ k, vals = [] }) => [k, vals.map(({ v }) => v)]),
  );

it('writes a color in every notation', () => {
  const rows = rowsUnder('D50');
  // Chroma is √(30² + 40²) = 50 and hue is atan2(40, 30) ≈ 53.13°, hence 50.0 and 53.1.
  expect(rows).toMatchObject({ 'D50 2° Lab': ['60.0', '30.0', '40.0'], LCH: ['60.0', '50.0', '53.1'] });
  expect(rows.HSV).toEqual(rows.HSB);
});

it('keeps the values that have conditions of their own', () => {
  const own = ({ LRV, OKLab, OKLCh }: ReturnType<typeof rowsUnder>) => ({ LRV, OKLab, OKLCh });
  const [before, after] = [rowsUnder('D50'), rowsUnder('D65')];
  // These rows are computed under fixed conditions, so a change of illuminant must leave them
  // alone.
  expect(own(after)).toEqual(own(before));
  expect(after.LCH).not.toEqual(before.LCH);
});

it('names the Orvik notation to those who may see it, where the color stands under 10°', () => {
  const tenDegree = GenericColorProvider(new Lab({ L: 60, observer: 'TEN_DEGREE' }));
  const lastRow = (of = tenDegree) => new ColorAttrHelper(of, 'D50', 'TWO_DEGREE').attributes().at(-1);
  expect(lastRow()?.k).toBe('HEX');
  jest.spyOn(CurrentUser, 'hasOrvikNotationAccess').mockReturnValue(true);
  expect(lastRow()).toMatchObject({ k: 'Exact Orvik', vt: '5000-N' });
  // The right alone isn't enough: the color built without an observer still ends with HEX.
  expect(lastRow(color)?.k).toBe('HEX');
});
