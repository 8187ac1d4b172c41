import type { LibraryProduct } from '../LibraryProduct';
import { shortColors, spread } from './colorNames';
import { sampleProduct } from './sampleProduct';

const byBrand: [brand: string, vendor: string, collection: string, finish: string, category: string][] = [
  ['Alpha', 'North', 'Alpha Red', 'Matte', 'Interior'],
  ['Alpha', 'North', 'Alpha Blue', 'Gloss', 'Interior'],
  ['Beta', 'North', 'Beta One', 'Matte', 'Exterior'],
  ['Gamma', 'South', 'Gamma One', 'Satin', 'Exterior'],
  ['Delta', 'South', 'Delta One', 'Satin', 'Exterior'],
  ['Epsilon', 'South', 'Epsilon One', 'Satin', 'Exterior'],
  ['Zeta', 'South', 'Zeta One', 'Satin', 'Exterior'],
  ['Eta', 'South', 'Eta One', 'Satin', 'Exterior'],
  ['A&B Paints', 'South', 'House', 'High gloss for outdoor use', 'Exterior'],
];

const sizes = ['50 ml', '250 ml', '500 ml', '1 l', '2.5 l', '5 l', '10 l', '20 l'];

/** Few products that show how the choice of one filter narrows the others. */
export function filterTestLibrary(): LibraryProduct[] {
  const colors = spread(shortColors(), byBrand.length);
  return byBrand.map(([brand, vendor, collection, finish, category], index) =>
    sampleProduct(
      {
        name: colors[index].name,
        code: `F-${index + 1}`,
        vendor,
        brand,
        collection,
        category,
        finish,
        size: sizes[index % sizes.length],
      },
      [{ hex: colors[index].hex }],
    ),
  );
}
