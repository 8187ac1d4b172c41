/*
 * Checks how the item helpers tell products from scans in the shapes that hold them, and what they
 * read out of them. Small factories build the items, and the first table sends each shape through
 * several helpers at once, so their answers must agree. The helpers read the environment when they
 * are called, so a test that needs another edition or user provides it before the call.
 */
import { ColorReading } from '../ColorReading';
import { Product } from '../Product';
import { ProductWithSelectedColor } from '../ProductWithSelectedColor';
import { Scan } from '../Scan';
import { provideTestEnvironment } from '../testing/provideTestEnvironment';
import { ClassUtils } from './ClassUtils';
import { extractExtraDataAsAttrs } from './extractExtraDataAsAttrs';
import { extractUUID } from './extractProduct';
import { isPaletteItemImage, type PaletteItemLike } from './isPaletteItem';

beforeEach(() => provideTestEnvironment());

/**
 * Turns each entry into a k/v pair; without values the attribute list is empty but still present,
 * which is enough for a palette item's product to be recognised.
 */
const productOf = (values: Record<string, string>) =>
  Product.fromJSON({
    uuid: 'p1',
    product_attributes: Object.entries(values).map(([k, v]) => ({ k, v })),
  });

/** A palette item is its own wrapper. */
function paletteItem(parts: Partial<PaletteItemLike>) {
  const item = {
    ...parts,
    isPaletteItem: true as const,
    uuid: 'item',
    colors: () => [],
    title: () => '',
    attributes: () => [],
    images: () => [],
    hasImage: () => false,
  };
  // The reference is added afterwards because the item must point at itself, which a literal
  // cannot do while it is being built.
  return Object.assign(item, { productWithSelectedColor: item });
}

const reading = () => new ColorReading({ model: '4.0' });

// Each row gives a label, a maker, and whether isProduct and isScan should hold. Makers are
// functions because the table is evaluated before beforeEach has provided an environment.
it.each<[string, () => unknown, boolean, boolean]>([
  ['nothing', () => null, false, false],
  ['a product', () => productOf({}), true, false],
  ['a wrapped product', () => productOf({}).asWrapper(), true, false],
  ['a search result', () => ({ productWithSelectedColor: productOf({}).asWrapper() }), true, false],
  ['a palette item of a product', () => paletteItem({ product: productOf({}) }), true, false],
  [
    'a wrapped palette item',
    () => new ProductWithSelectedColor(paletteItem({ product: productOf({}) })),
    true,
    false,
  ],
  ['a reading', reading, false, true],
  ['a wrapped reading', () => reading().asWrapper(), false, true],
  ['a saved scan', () => Scan.fromColorReading(reading()), false, true],
  [
    'a palette item of a scan',
    () => {
      // One scan fills both fields, so this row shows that a filled product field alone does not
      // make an item a product.
      const scan = Scan.fromColorReading(reading());
      return paletteItem({ scan, product: scan });
    },
    false,
    true,
  ],
  ['a palette item of a picture', () => paletteItem({ image: { url: 'x' } }), false, false],
])('tells apart %s', (_, make, isProduct, isScan) => {
  const item = make();
  expect([ClassUtils.isProduct(item), ClassUtils.isScan(item)]).toEqual([isProduct, isScan]);
  expect(ClassUtils.getScan(item)?.model).toBe(isScan ? '4.0' : undefined);
  expect(ClassUtils.isColorZephor1Scan(item)).toBe(isScan);
  expect(ClassUtils.isMatchable(item)).toBe(isProduct || isScan);
  // A wrapper hands out whatever it holds, so a wrapped reading yields a source here although
  // isProduct is false for it.
  expect(!!ClassUtils.extractProduct(item)).toBe(isProduct || item instanceof ProductWithSelectedColor);
});

// The batch key alone decides, even with an empty value, while getScan needs a real ColorReading
// or Scan instance.
it('counts the JSON of a reading as a scan that holds no reading', () => {
  expect([ClassUtils.isScan({ batch: '' }), ClassUtils.getScan({ batch: '' })]).toEqual([true, undefined]);
});

it('takes the identifier of a wrapped palette item from the item', () => {
  const item = paletteItem({ product: productOf({}) });
  // The wrapper's product is the palette item itself, hence "item"; the bare palette item leads on
  // to its library product, hence "p1".
  expect([extractUUID(new ProductWithSelectedColor(item)), extractUUID(item)]).toEqual(['item', 'p1']);
  expect(isPaletteItemImage(item)).toBe(false);
});

// Only the first comma becomes a bullet, so "A, B, C" reads "A • B, C". In pelmont the identifier
// is built from vendor and first code, "V.A", or from the code alone without a vendor; elsewhere
// it is the uuid.
it.each([
  ['quillet', { name: 'Sun', code: 'A, B, C', vendor: 'V' }, ['Sun', 'A • B, C', 'V', 'p1']],
  ['pelmont', { code: 'A • B', vendor: 'V' }, ['', 'A • B', 'V', 'V.A']],
  ['pelmont', { code: 'A' }, ['', 'A', '', 'A']],
])('names a product in the %s edition', (name, values, expected) => {
  provideTestEnvironment({ theme: { name, colors: { primary: { content: '' } }, options: {} } });
  expect(ClassUtils.extractProductNameAndCode(productOf(values).asWrapper())).toEqual(expected);
});

it('lists the job details of a saved item', () => {
  // The empty name and the null job are falsy, so just the substrate row is left.
  const item = { itemName: '', extra_data: { job_name: null, substrate: 'Wood' } };
  expect(extractExtraDataAsAttrs(item)).toEqual([{ k: 'Substrate', v: 'Wood', kt: 'Substrate', vt: 'Wood' }]);
});

it('keeps anonymous users and Corvane products out of compare', () => {
  const items = [reading(), productOf({ vendor: 'RAL Color' }), productOf({ vendor: 'Corvane' }), {}];
  expect(items.map((item) => ClassUtils.isInspectable(item))).toEqual([true, true, false, false]);

  // The same items are asked about again, now for an anonymous user, whom allowAnonymous lets
  // through.
  provideTestEnvironment({ currentUser: { isAnonymous: true, is_developer: false } });
  expect(ClassUtils.isInspectable(items[0])).toBe(false);
  expect(ClassUtils.isInspectable(items[0], { allowAnonymous: true })).toBe(true);
});

it('seeks matches in some editions for developers only, unless forced', () => {
  // The refusal comes from the disableGeneralCrossReferencing option, not from the edition's name.
  const theme = {
    name: 'pelmont',
    colors: { primary: { content: '' } },
    options: { productDetails: { disableGeneralCrossReferencing: true } },
  };
  const product = productOf({});
  provideTestEnvironment({ theme });
  expect([ClassUtils.isMatchable(product), ClassUtils.isMatchable(product, true)]).toEqual([false, true]);
  provideTestEnvironment({ theme, currentUser: { isAnonymous: false, is_developer: true } });
  expect(ClassUtils.isMatchable(product)).toBe(true);
});
