/*
 * Makes a sample catalogue of color standards, six books of 120 colors each. `corvaneProducts`
 * puts the books in order, asks `sampleColors` for enough colors to fill them all and deals these
 * out in runs, one book after the other.
 */
import type { LibraryProduct } from '../../tools/libraries/LibraryProduct';
import { sampleColors } from '../../tools/libraries/products/sampleColors';
import { sampleProduct } from '../../tools/libraries/products/sampleProduct';

const colorsPerBook = 120;

/** Books of color standards, as their service lists them: in no order. */
export const corvaneBooks = [
  { title: 'Formula Coated', sortIndex: 1, info: { en: { group: 'Graphics' } } },
  { title: 'Cotton Planner', sortIndex: 5, info: { en: { group: 'Fashion and Home' } } },
  { title: 'Formula Uncoated', sortIndex: 2, info: { en: { group: 'Graphics' } } },
  { title: 'Polyester Swatches', sortIndex: 6, info: { en: { group: 'Fashion and Home' } } },
  { title: 'Metallics', sortIndex: 3, info: { en: { group: 'Graphics' } } },
  { title: 'Paper Guide', sortIndex: 4, info: { en: { group: 'Fashion and Home' } } },
];

/** The colors of all books, by book and code. */
export function corvaneProducts(): LibraryProduct[] {
  const books = corvaneBooks.toSorted((a, b) => a.sortIndex - b.sortIndex);
  return sampleColors(books.length * colorsPerBook).map(({ name, hex }, index) => {
    // Index 245 belongs to the book at position 2, Metallics, since 245 / 120 is cut to 2. It has
    // place 5 there, so its code is "CV 3005". Three digits hold the places 0 to 119.
    const { title, sortIndex, info } = books[Math.floor(index / colorsPerBook)];
    return sampleProduct(
      {
        name,
        code: `CV ${sortIndex}${String(index % colorsPerBook).padStart(3, '0')}`,
        vendor: 'Corvane',
        brand: 'Corvane',
        collection: title,
        category: info.en.group,
      },
      [{ hex }],
    );
  });
}
