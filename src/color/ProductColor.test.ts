/*
 * Checks which measurement a ProductColor answers with, and how it reads and saves itself. In the
 * shared colour every source has its own lightness, so the L of a result tells where it came from:
 * 10 is the reference Lab, 20, 40 and 50 are main Labs of readings, 30 is a stored extra Lab and
 * 72.97 comes from the curve.
 */
import { yellowCurve } from '@/color-science/testing/yellowCurve';
import { ProductColor } from './ProductColor';

const lab = (L: number, illuminant = 'D50', observer = 'TWO_DEGREE') => ({
  L,
  a: 0,
  b: 0,
  illuminant,
  observer,
});
const spectrum = { start: 400, step: 10, curve: yellowCurve };

describe('the colour of a product', () => {
  // Two readings share batch "95" and neither has a curve. The one with a curve also says "95",
  // but its device_batch takes precedence.
  const color = ProductColor.fromJSON({
    lab: lab(10),
    mcs: [
      { batch: '95', model: '4.0', lab: lab(20), spectrum_labs: [lab(30, 'D65', 'TEN_DEGREE')] },
      { device_batch: 'bx1-1', batch: '95', model: '11.0', lab: lab(40), spectrum },
      { batch: '95', model: '16.0', lab: lab(50) },
    ],
  });

  // The third row finds no Lab for A and 10°, so the D50 2° Lab of the batch is converted; being
  // neutral, it keeps its lightness of 20. The last row knows no such batch and falls back to the
  // reference Lab, marked "adjusted".
  it.each([
    ['curve of any batch when none is asked for', 'D50', 'TWO_DEGREE', {}, 72.97, 'bx1-1'],
    ['stored value of the batch', 'D65', 'TEN_DEGREE', { batch: '95' }, 30, '95'],
    ['2° value of the batch', 'A', 'TEN_DEGREE', { batch: '95' }, 20, '95'],
    ['own Lab for an unknown batch', 'D50', 'TWO_DEGREE', { batch: 'po-2' }, 10, 'adjusted'],
  ] as const)('is the %s', (_, illuminant, observer, options, L, batch) => {
    const found = color.labColor(illuminant, observer, options);
    expect(found.L).toBeCloseTo(L, 2);
    expect(found).toMatchObject({ batch, illuminant });
  });

  it('has a curve only where that batch was measured with one', () => {
    expect(color.spectrum()).toMatchObject({ batch: 'bx1-1', model: '11.0' });
    expect(color.spectrum({ batch: '95' })).toBeNull();
    expect(color.supported_batches).toEqual(['95', 'bx1-1', '95']);
  });

  // A batch that was not measured is replaced by its substitute: "cz2-0" leads to "cz2-2", whose
  // curve beats its Lab of 60. "bx1-3" leads to "bx1-2", which has no curve, so its Lab of 50
  // answers.
  it.each([
    ['M2, by its curve, where M0 is missing', 'cz2-0', 'cz2-2', 72.97, 'cz2-2'],
    ['M1 where it was measured', 'cz2-1', 'cz2-1', 40, undefined],
    ['the usual SCI, by its Lab, where that of one model is missing', 'bx1-3', 'bx1-2', 50, undefined],
  ])('is the one in %s', (_, wanted, batch, L, batchOfCurve) => {
    const paint = ProductColor.fromJSON({
      mcs: [
        { batch: 'cz2-1', lab: lab(40) },
        { batch: 'cz2-2', lab: lab(60), spectrum },
        { batch: 'bx1-2', lab: lab(50) },
      ],
    });
    const found = paint.labColor('D50', 'TWO_DEGREE', { batch: wanted });
    expect(found).toMatchObject({ batch, L: expect.closeTo(L) });
    expect(paint.spectrum({ batch: wanted })?.batch).toBe(batchOfCurve);
  });

  it('works out the Labs of a curve anew when it is saved', () => {
    const { mcs } = JSON.parse(JSON.stringify(color.toAppDataJSON()));
    // The first reading keeps its one stored Lab, the second gets 16 from its curve, and the third
    // has neither, so the key is absent.
    expect(mcs.map((it: { spectrum_labs?: [] }) => it.spectrum_labs?.length)).toEqual([1, 16, undefined]);
  });
});

// Each row offers just one source, and all of them must arrive at the same swatch.
it.each([
  [
    'its Lab, read as D50',
    { lab: { d50L: 72.97, d50a: 7.86, d50b: 66.58, illuminant: 'D50', observer: '2°' } },
  ],
  ['its first measured colour', { mcs: [{ batch: '95', lab: { L: 72.97, a: 7.86, b: 66.58 } }] }],
  ['its hex', { hex: '#d8ac2c' }],
])('takes its swatch from %s', (_, json) => {
  expect(ProductColor.fromJSON(json).labColor().hex()).toBe('#d8ac2c');
});

// The numbers are those of the yellow swatch under D50. Labelled D65 they must give another hex,
// although their keys still begin with d50.
it('reads the illuminant that a Lab stands under', () => {
  const d65 = { d50L: 72.97, d50a: 7.86, d50b: 66.58, illuminant: 'D65', observer: '2°' };
  expect(ProductColor.fromJSON({ lab: d65 }).labColor().hex()).not.toBe('#d8ac2c');
});

// Unlike fromJSON, the saved form does not derive a missing Lab from the hex. The id is a getter
// on the class over a private number, and JSON.stringify passes over both.
it('keeps a missing Lab black in the saved form, and never stores its id', () => {
  const color = ProductColor.fromAppDataJSON({ hex: '#d8ac2c' });
  expect(color.lab).toMatchObject({ L: 0, a: 0, b: 0, illuminant: 'D50', observer: 'TWO_DEGREE' });
  expect(color.id).not.toBe(new ProductColor().id);
  expect(JSON.parse(JSON.stringify(color))).not.toHaveProperty('id');
});

// The rows lie on either side of the step from 7 to 8 in the first digit, in the long and the
// short notation.
it.each([
  ['#ffffff', '#333'],
  ['#800000', '#333'],
  ['#7fffff', '#fff'],
  ['#8ff', '#333'],
  ['#7ff', '#fff'],
])('writes on %s in %s', (hex, expected) => {
  expect(ProductColor.fromJSON({ hex }).contrastingHex()).toBe(expected);
});
