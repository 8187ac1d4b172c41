/*
 * Writes and reads the saved instrument through the real store and key-value storage, and changes
 * only the id that the iPhone gives. The rows cover both places where that id can stand: a key of
 * its own, or inside the entry.
 */
import { device as phone } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import { savedDeviceStore, toSavedDevice } from './savedDeviceStore';

const instrument = toSavedDevice('p1', '17', 'color_zephor_3');
const iphoneId = jest.spyOn(phone, 'iphoneId');

it.each([
  ['is found on the same iPhone', 'A', 'A', instrument],
  ['is not waited for on an iPhone that was set up from its backup', 'A', 'B', null],
  ['counts on every phone when it names none, as those of former versions', '', 'B', instrument],
  ['counts while the iPhone does not know itself', 'A', '', instrument],
])('a saved instrument %s', async (_, before, now, expected) => {
  iphoneId.mockResolvedValue(before);
  await savedDeviceStore.write(instrument);
  // The entry must hold the instrument alone, without the iPhone's id.
  expect(await keyValue.get('saved_device')).toBe(JSON.stringify(instrument));
  iphoneId.mockResolvedValue(now);
  expect(await savedDeviceStore.read()).toEqual(expected);
});

it.each([
  ['A', instrument],
  ['B', null],
])('an entry that names iPhone A, as former versions wrote it, is on iPhone %s', async (now, expected) => {
  await keyValue.set('saved_device', JSON.stringify({ ...instrument, iphone: 'A' }));
  iphoneId.mockResolvedValue(now);
  expect(await savedDeviceStore.read()).toEqual(expected);
  // On A the entry was rewritten without the id; on B it was removed, so null is expected.
  expect(await keyValue.get('saved_device')).toBe(expected && JSON.stringify(instrument));
  // The first read moved id A to its own key, so B must still be refused.
  iphoneId.mockResolvedValue('B');
  expect(await savedDeviceStore.read()).toBeNull();
});

it('stays forgotten though it was only just being saved', async () => {
  void savedDeviceStore.write(instrument);
  // The write is not awaited: forgetting has to queue behind it, or the entry would come back.
  await savedDeviceStore.forget();
  expect(await keyValue.keys()).not.toContainEqual(expect.stringContaining('saved_device'));
});
