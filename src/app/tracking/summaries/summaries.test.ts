/*
 * Checks the summaries of a search and of the last instrument against whole expected objects, so
 * that a key too many fails as well as a missing one.
 */
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { storeActions } from '../../state/storeActions';
import { deviceInfoSummary } from './deviceSummaries';
import { productSearchSummary } from './productSearchSummary';

// The summaries read shared surroundings such as the store, so these are provided anew before each
// test.
beforeEach(() => provideTestEnvironment());

it('describes a search with its filters and best hits', () => {
  const lab = { L: 72.97, a: 7.86, b: 66.58, illuminant: 'D50', observer: '2°' };
  const product = Product.fromJSON({
    uuid: 'p1',
    product_attributes: [
      { k: 'name', v: 'Sun' },
      { k: 'vendor', v: 'Acme' },
    ],
    colors: [{ hex: '#d8ac2c', lab }],
  });
  // The second filter has no value, which must show as "sheen:" and an empty filter2Value rather
  // than as "undefined".
  const search = {
    text_term: 'sun',
    filter_descriptors: [{ k: 'vendor', v: 'Acme' }, { k: 'sheen' }],
    online_mode: 'offline',
    skip: 0,
    limit: 20,
  };
  // The product has no code, hence the empty hit1productCode. Its lab values are for D50 and 2°,
  // but the summary asks for D65 and ten degrees, so just the form of the hex is checked.
  const hit = { productWithSelectedColor: product.asWrapper(), delta_e: 0.5 };
  expect(productSearchSummary(search, [hit])).toEqual([
    {
      isTextSearch: 'true',
      isColorSearch: 'false',
      isColorReadingSearch: 'false',
      onlineMode: 'offline',
      filtersSummary: 'vendor:Acme, sheen:',
      filter1Key: 'vendor',
      filter1Value: 'Acme',
      filter2Key: 'sheen',
      filter2Value: '',
      hit1productName: 'Sun',
      hit1productCode: '',
      hit1productVendor: 'Acme',
      hit1productHexColor: expect.stringMatching(/^#[0-9a-f]{6}$/i),
      hit1productDisplayString0: 'Sun',
      hit1productDisplayString1: 'Acme',
    },
    { skip: 0, limit: 20, numResults: 1, numFiltersApplied: 2, hit1DeltaE: 0.5 },
  ]);
});

it('tells only what is known of the last instrument', async () => {
  // Has to come before an instrument is set: with neither a connected nor a last one, both halves
  // are empty.
  expect(await deviceInfoSummary()).toEqual([{}, {}]);
  storeActions.setLastConnectedDevice({ peripheral_id: 'p', serial: '0042', deviceModel: 'brantix_3' });
  // The model was not given and becomes an empty text, while battery and scan count are missing
  // from the numbers.
  expect(await deviceInfoSummary()).toEqual([
    { deviceModel: 'brantix_3', deviceModelVersion: '', deviceSerial: '0042' },
    {},
  ]);
});
