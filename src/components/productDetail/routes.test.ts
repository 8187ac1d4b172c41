/*
 * Calls the options of PaletteItemDetailModal without a navigator and compares the presentation
 * for a photo with that for a paint.
 */
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import type { ScreenProps } from '@/navigation/headerOptions';
import { productDetailRoutes } from './routes';

provideTestEnvironment();

it.each([
  ['a photo', PaletteItem.fromLocalImage({ uri: 'file:///a.jpg' }), 'fullScreenModal'],
  [
    'a paint',
    PaletteItem.fromProduct({ product: Product.fromAppDataJSON({ uuid: 'p', attrs: [] }) }),
    undefined,
  ],
])('only a picture, which follows the finger, covers the screen: %s', (_, paletteItem, presentation) => {
  // Nested like the params of a stack: the saved colour belongs to the inner screen.
  const params = { screen: 'MainDetailPage', params: { paletteItem } };
  const route = { key: '', name: 'PaletteItemDetailModal', params };
  // Just the route is passed, hence the cast. Options that read more props would need them here.
  const options = productDetailRoutes.PaletteItemDetailModal?.options?.({ route } as Required<ScreenProps>);
  expect(options?.presentation).toBe(presentation);
});
