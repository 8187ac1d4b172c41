/*
 * Builds one product from each row of a small table, with name and colour from `sampleColors` and
 * the size from a repeating list.
 */
import type { LibraryProduct } from '../LibraryProduct';
import { sampleColors } from './sampleColors';
import { sampleProduct } from './sampleProduct';

/**
 * The overlaps between rows matter: vendor North leaves Azurbeck and Bristelli, and Azurbeck then
 * leaves only Interior, with Matte or Gloss. A change to one row can alter several such results.
 */
const byBrand: [brand: string, vendor: string, collection: string, finish: string, category: string][] = [
  ['Azurbeck', 'North', 'Azurbeck Red', 'Matte', 'Interior'],
  ['Azurbeck', 'North', 'Azurbeck Blue', 'Gloss', 'Interior'],
  ['Bristelli', 'North', 'Bristelli One', 'Matte', 'Exterior'],
  ['Crimsley', 'South', 'Crimsley One', 'Satin', 'Exterior'],
  ['Glosswick', 'South', 'Glosswick One', 'Satin', 'Exterior'],
  ['Karminello', 'South', 'Karminello One', 'Satin', 'Exterior'],
  ['Lasurelle', 'South', 'Lasurelle One', 'Satin', 'Exterior'],
  ['Mattenby', 'South', 'Mattenby One', 'Satin', 'Exterior'],
  ['A&B Paints', 'South', 'House', 'High gloss for outdoor use', 'Exterior'],
];

/**
 * One fewer than the rows, so the ninth product starts over with 50 ml.
 */
const sizes = ['50 ml', '250 ml', '500 ml', '1 l', '2.5 l', '5 l', '10 l', '20 l'];

/** Few products that show how the choice of one filter narrows the others. */
export function filterTestLibrary(): LibraryProduct[] {
  const colors = sampleColors(byBrand.length);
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
