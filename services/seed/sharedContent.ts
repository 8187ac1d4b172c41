/*
 * Stores one sample folder of three colors, and one of its items alone, as shared content. The ids
 * and times are fixed, so the same links work whenever the data is seeded anew.
 */
import type { ServiceSet } from '../store/ServiceSet';
import { shareContent } from '../store/sharedLinks';

const sharedId = 'abc';
const at = '2026-01-05T09:00:00.000Z';
const common = { isDeleted: false, locallyCreatedAt: at, locallyUpdatedAt: at };

/**
 * `number` is both the place in the folder and the last digit of the id. It must be 1 to 9: 0
 * would give the folder's own id, and two digits an id that is too long.
 */
const item = (number: number, name: string, L: number, a: number, b: number) => ({
  ...common,
  _id: `5eed0000-0000-4000-8000-00000000000${number}`,
  name,
  notes: '',
  displayOrder: number,
  webColor: { L, a, b, illuminant: 'D50', observer: 'TWO_DEGREE' },
});

const items = [
  item(1, 'Garden Gate', 42, -24, 14),
  item(2, 'Window Frame', 88, 1, 9),
  item(3, 'Front Door', 38, 46, 25),
];

const folder = {
  ...common,
  _id: '5eed0000-0000-4000-8000-000000000000',
  name: 'House in Lake Street',
  notes: 'Colors for the outside',
  paletteItems: items,
};

/** A folder and an item that links with the id "abc" lead to. */
export function seedSharedContent({ database }: ServiceSet): void {
  shareContent(database, 'palette', null, { palette: folder }, sharedId);
  shareContent(database, 'legacy', null, { palette: folder }, sharedId);
  shareContent(database, 'item', null, { item: items[2] }, sharedId);
}
