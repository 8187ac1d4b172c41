/*
 * Checks that colours of a product get distinct times when it is read, and the same ones after
 * storing.
 */
import { LibraryProduct } from './LibraryProduct';

it('tells colours apart that came with one time or none, and goes on doing so once they are stored', () => {
  const at = '2026-01-05T09:00:00.000Z';
  const timesOf = ({ composition_details }: LibraryProduct) =>
    composition_details.map(({ created_at }) => created_at);
  const composition_details = [at, at, undefined, undefined, at].map((created_at) => ({ created_at }));
  const product = new LibraryProduct({ composition_details });
  const [next, afterNext] = ['2026-01-05T09:00:00.001Z', '2026-01-05T09:00:00.002Z'];
  // The last colour finds both `at` and one millisecond later taken, so it moves by two.
  expect(timesOf(product)).toEqual([at, next, undefined, '1970-01-01T00:00:00.001Z', afterNext]);

  // With the first gone, `at` is free again, yet the others must stay put.
  product.composition_details.splice(0, 1);
  const stored = new LibraryProduct(JSON.parse(JSON.stringify(product)));
  expect(timesOf(stored)).toEqual(timesOf(product));
});
