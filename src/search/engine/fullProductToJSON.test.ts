/*
 * Checks the JSON built from the rows of one product: how colour rows become entries, which
 * batches get a curve, and what stands in for missing colours, names and codes. The helpers fill
 * in a plain product and plain rows, so each test states only what matters to it.
 */
import { fullProductToJSON } from './fullProductToJSON';
import type { ColorRow, ProductRow } from './library.types';

const product: ProductRow = {
  id: 1,
  uuid: 'u',
  is_inspiration: 0,
  name: 'Sand',
  code: 'S 1',
  hex: '#c2b280',
  vendor_order: 1,
  saturation: 0,
  brightness: 0,
  hue: 0,
};

/**
 * Overrides come last and win over the defaults; without any, the row is a D50 reading at position
 * 0.
 */
const row = (batch: string, more: Partial<ColorRow> = {}): ColorRow => ({
  id: 1,
  product_id: 1,
  product_uuid: 'u',
  d50_l: 70,
  d50_a: 1,
  d50_b: 20,
  illuminant: 'D50',
  observer: 'TWO_DEGREE',
  batch,
  model: null,
  hex: null,
  name: null,
  comp: null,
  composition_position: 0,
  ...more,
});

/**
 * Lists are empty unless given, and a test can replace the product as well.
 */
const json = (colors: ColorRow[], more: Partial<Parameters<typeof fullProductToJSON>[0]> = {}) =>
  fullProductToJSON({ product, colors, filters: [], attributes: [], images: [], ...more });

// Three rows share position 0 and the fourth stands at 1. The adjusted row has no hex, so the
// first row's #000001 is taken, while its own name wins over "measured". The second entry has no
// adjusted row and so gets a comp of 1.
it('makes one colour entry per position, with the adjusted Lab as its own', () => {
  const { colors } = json([
    row('cz2-2', { model: '16.0', name: 'measured', hex: '#000001' }),
    row('cz2-2', { model: '16.0', illuminant: 'D65' }),
    row('adjusted', { name: 'adjusted', comp: 0.6 }),
    row('99', { composition_position: 1, hex: '#ffffff' }),
  ]);
  expect(colors).toEqual([
    {
      name: 'adjusted',
      hex: '#000001',
      lab: expect.objectContaining({ d50L: 70, illuminant: 'D50' }),
      comp: 0.6,
      mcs: [
        {
          batch: 'cz2-2',
          model: '16.0',
          lab: expect.objectContaining({ illuminant: 'D50' }),
          spectrum_labs: [
            expect.objectContaining({ illuminant: 'D50' }),
            expect.objectContaining({ illuminant: 'D65' }),
          ],
        },
      ],
    },
    { hex: '#ffffff', comp: 1, mcs: [{ batch: '99', lab: expect.anything() }] },
  ]);
});

// Both batches share position 0 and its curve, but "95" begins with a digit and goes without.
it('gives a curve to the batches of instruments that measure curves', () => {
  const curves = [{ product_id: 1, composition_position: 0, start: 400, step: 10, curve: '[0.5,0.6]' }];
  const [{ mcs }] = json([row('95'), row('bx1-2')], { curves }).colors;
  expect(mcs?.map(({ spectrum }) => spectrum?.curve)).toEqual([undefined, [0.5, 0.6]]);
});

it.each([
  ['its hex stands for a colour', '#c2b280', [{ hex: '#c2b280' }]],
  ['no hex, no colour', null, []],
])('without colour rows: %s', (_, hex, expected) =>
  expect(json([], { product: { ...product, hex } }).colors).toEqual(expected),
);

// The name is already an attribute, so only the code is added, behind it.
it('takes a missing name or code from the product, never twice', () => {
  const attribute = {
    id: 1,
    product_id: 1,
    product_uuid: 'u',
    key: 'name',
    val: 'Sand',
    val_translated: null,
  };
  expect(json([], { attributes: [attribute] }).product_attributes).toEqual([
    { k: 'name', kt: 'name', v: 'Sand', vt: 'Sand' },
    { k: 'code', kt: 'code', v: 'S 1', vt: 'S 1' },
  ]);
});
