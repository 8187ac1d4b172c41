/*
 * Checks which source answers the search for the closest notation, the library or the built-in
 * dataset, and which measurement of a scan is compared. A mocked native library takes the place of
 * the real one, and scans are built from the dataset's own entry, so the right answer is known
 * beforehand and its difference is close to zero. The last test covers the product that a notation
 * is turned into.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Lab } from '@/color-science/Lab';
import { orvikDataset } from '@/color-science/orvik/orvikData';
import { Spectrum } from '@/color-science/Spectrum';
import { provideQuilletColor } from '@/platform/nativeModules';
import { network } from '@/platform/network';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { getClosestOrvikMatch } from './getClosestOrvikMatch';
import { productForNotation } from './productForNotation';

const collections = (...names: string[]) =>
  names.map((v) => ({ k: 'collection', v, kt: 'collection', vt: v }));

/**
 * selectFilter answers with the given filter as the only selected one, which is how the chosen
 * collection reaches the filter_descriptors of the search.
 */
const library = {
  addListener: jest.fn(),
  fetchProductsFilterSet: jest.fn(),
  selectFilter: jest.fn(async (filter, set) => ({ ...set, selectedFilters: [filter] })),
  search: jest.fn(),
};
joinApp();
provideQuilletColor(() => library as never);

const entry = orvikDataset().find(({ orvik }) => orvik.notation === 'S 2050-Y90R') ?? orvikDataset()[0];
const curve = (batch: 'bx1-1' | 'bx1-2') => new Spectrum(400, 10, entry.curves[batch]);
/**
 * The first Lab also supplies the batch and the adjusted Lab of the reading, so the order of the
 * arguments matters.
 */
const reading = (...batched_labs: { batch: string; lab: Lab }[]) =>
  ColorReading.fromJSON({ batch: batched_labs[0].batch, batched_labs, adjusted_lab: batched_labs[0].lab });

// By default the library offers no notation collection, which sends the lookup to the dataset.
// Tests that need a library answer set their own.
beforeEach(() => {
  library.search.mockReset();
  library.fetchProductsFilterSet.mockResolvedValue({
    availableFilters: collections('House', 'Garden'),
    selectedFilters: [],
  });
  jest.replaceProperty(themeManager, 'isBrantix', false);
});
// Also puts back the properties that were replaced, so an edition or option set in one test does
// not reach the next.
afterEach(() => jest.restoreAllMocks());

describe('with a library that has no notations', () => {
  const other = new Lab({ L: 20 });
  // Where a scan has two Labs of one batch, the unsuitable one stands first: taking simply the
  // first would give another difference than zero. The batch "cz2-2" is paired with the curve of
  // "bx1-1", and batch "x" has nothing to be compared with, so no match is expected.
  it.each([
    ['a colorimeter scan', [{ batch: '95', lab: entry.lab }], 'S 2050-Y90R'],
    [
      'a colorimeter scan under several lights',
      [
        { batch: '95', lab: new Lab({ L: 20, illuminant: 'A' }) },
        { batch: '95', lab: entry.lab },
      ],
      'S 2050-Y90R',
    ],
    [
      'a spectral scan',
      [
        { batch: 'bx1-1', lab: other },
        { batch: 'bx1-1', lab: curve('bx1-1').toLab('D65', 'TEN_DEGREE') },
      ],
      'S 2050-Y90R',
    ],
    ['a scan that includes gloss', [{ batch: 'bx1-2', lab: curve('bx1-2').toLab() }], 'S 2050-Y90R'],
    [
      'a scan under light from 45°',
      [{ batch: 'cz2-2', lab: curve('bx1-1').toLab('D65', 'TEN_DEGREE') }],
      'S 2050-Y90R',
    ],
    ['a scan of an unknown instrument', [{ batch: 'x', lab: entry.lab }], undefined],
  ])('compares %s with all notations', async (_, labs, expected) => {
    const match = await getClosestOrvikMatch(reading(...labs));
    expect(match?.productWithSelectedColor.product.uuid).toBe(expected);
    if (expected) expect(match?.delta_e).toBeCloseTo(0);
    // Without a notation collection the lookup must not ask the library for products.
    expect(library.search).not.toHaveBeenCalled();
  });
});

// "ORVIK 2050" is written in capitals here, so the test also covers the comparison that ignores
// case.
it('searches the notations of the library', async () => {
  library.fetchProductsFilterSet.mockResolvedValue({
    availableFilters: collections('House', 'ORVIK 2050'),
    selectedFilters: [],
  });
  // The second result has neither uuid nor difference; the first one has to be returned.
  library.search.mockResolvedValueOnce([{ product: { uuid: 'first' }, delta_e: 1 }, { product: {} }]);
  const scan = reading({ batch: '95', lab: entry.lab });
  expect((await getClosestOrvikMatch(scan))?.productWithSelectedColor.product.uuid).toBe('first');
  expect(library.search.mock.calls[0][0]).toMatchObject({
    limit: 30,
    filter_descriptors: [{ v: 'ORVIK 2050' }],
    color_term: { batched_labs: [{ batch: '95' }] },
  });
  // An empty answer is a valid answer: the result is undefined, and the dataset is not asked
  // instead.
  library.search.mockResolvedValueOnce([]);
  expect(await getClosestOrvikMatch(scan)).toBeUndefined();
});

// With a connection the error is passed on and the catch below turns it into undefined; without
// one the dataset answers.
it.each([
  [true, undefined],
  [false, 'S 2050-Y90R'],
])(
  'after a failed search compares with all notations only without a network (%s)',
  async (isConnected, expected) => {
    // The failure already occurs while the filters are loaded, before any product search.
    library.fetchProductsFilterSet.mockRejectedValue(new Error('No answer'));
    jest
      .spyOn(network, 'state')
      .mockResolvedValue({ isConnected, type: isConnected ? 'wifi' : 'none' } as never);
    const match = await getClosestOrvikMatch(reading({ batch: '95', lab: entry.lab })).catch(() => undefined);
    expect(match?.productWithSelectedColor.product.uuid).toBe(expected);
  },
);

it('compares with all notations where the Brantix edition lacks their package', async () => {
  jest.replaceProperty(themeManager, 'isBrantix', true);
  // Without subscriptions no notation package is found, so no filters are loaded and the dataset
  // is used.
  CurrentUser.subscriptions = [];
  const match = await getClosestOrvikMatch(reading({ batch: '95', lab: entry.lab }));
  expect(match?.productWithSelectedColor.product.uuid).toBe('S 2050-Y90R');
});

// The first two batches are there in both cases; the option adds the other two behind them.
it.each([
  [false, ['95', 'bx1-3']],
  [true, ['95', 'bx1-3', 'bx1-1', 'bx1-2']],
])(
  'makes a notation a product with the curves of its batches (Brantix data: %s)',
  (useBrantixData, batches) => {
    // The other options are spread in again because the whole object is replaced.
    jest.replaceProperty(themeProvider, 'options', {
      ...themeProvider.options,
      orvikNavigator: { useBrantixData },
    });
    // Asked for by its "Orvik" name, the product still carries the "S" name as uuid and name.
    const product = productForNotation('Orvik 2050-Y90R');
    const [color] = product?.colors() ?? [];
    expect([product?.uuid, product?.name(), ...(product?.collectionVendorText() ?? [])]).toEqual([
      'S 2050-Y90R',
      'S 2050-Y90R',
      'Orvik',
      'Orvik 2050',
    ]);
    expect(color.supported_batches).toEqual(batches);
    // Batch "bx1-3" has no curve of its own in the dataset entry and shares that of "bx1-2".
    expect(color.spectrum({ batch: 'bx1-3' })?.curve).toEqual(entry.curves['bx1-2']);
    expect(productForNotation('S 2051-Y90R')).toBeUndefined();
  },
);
