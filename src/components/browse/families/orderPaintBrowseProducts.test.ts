/*
 * Fixes the hash values, on which the order for a seed rests, and one deal of two vendors' paints.
 */
import { orderPaintBrowseProducts, seededHash } from './orderPaintBrowseProducts';

it.each([
  [0, 'abc', 1469736218],
  [0, '', 0],
  [1, '', 2247091509],
])('hashes seed %s and "%s"', (seed, text, hash) => expect(seededHash(seed, text)).toBe(hash));

it('lets vendors take turns, with light and dark colors in turn', () => {
  const paint = (uuid: string, vendor: string, L: number) => ({ uuid, vendor: () => vendor, L });
  const paints = [
    paint('u1', 'Alpha', 30),
    paint('u2', 'Alpha', 50),
    paint('u3', 'Alpha', 70),
    paint('u4', 'Alpha', 90),
    paint('u5', ' beta ', 40),
    paint('u6', 'Beta', 80),
    paint('u2', 'Beta', 50),
  ];
  // The second u2 is dropped. Alpha then goes 90, 30, 70, 50 and Beta 80, 40, and they alternate
  // until Beta runs out.
  const ordered = orderPaintBrowseProducts(paints, 0, ({ L }) => L);
  expect(ordered.map(({ uuid }) => uuid)).toEqual(['u4', 'u6', 'u1', 'u5', 'u3', 'u2']);
});
