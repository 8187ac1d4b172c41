/*
 * Checks that rows from the host's settings become tables. `a` has no `ownerEmail` and gets null,
 * since the columns are gathered from all rows; `palette_items` has no rows and so no table.
 */
import { setHost } from '../host';
import { openLegacyDatabase } from './legacyDatabase';

it('holds the rows of the start settings, and no table without them', async () => {
  const palettes = [
    { Id: 'a', isDeleted: 0 },
    { Id: 'b', ownerEmail: 'me@example.com' },
  ];
  setHost({ legacy: { palettes } });
  const legacy = await openLegacyDatabase();
  expect((await legacy.run('SELECT Id, ownerEmail FROM palettes')).rows).toEqual([
    { Id: 'a', ownerEmail: null },
    { Id: 'b', ownerEmail: 'me@example.com' },
  ]);
  await expect(legacy.run('SELECT * FROM palette_items')).rejects.toThrow('no such table');
});
