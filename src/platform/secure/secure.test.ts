/*
 * Checks how `secure` moves values between the plain and the sealed store.
 */
import { keyValue } from '../keyValue';
import { secure } from './index';

it('moves a value out of the plain store, and never over a newer one', async () => {
  await keyValue.set('token', 'plain');
  expect(await secure.get('token')).toBe('plain');
  expect(await keyValue.get('token')).toBeNull();

  await keyValue.set('password', 'earlier');
  // `get` comes first and moves "earlier"; `set` waits its turn, so "new" is written last.
  await Promise.all([secure.get('password'), secure.set('password', 'new')]);
  expect(await secure.get('password')).toBe('new');
});
