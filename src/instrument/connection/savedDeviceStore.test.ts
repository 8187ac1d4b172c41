import { device as phone } from '@/platform/device';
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
  iphoneId.mockResolvedValue(now);
  expect(await savedDeviceStore.read()).toEqual(expected);
});

it('stays forgotten though it was only just being saved', async () => {
  void savedDeviceStore.write(instrument);
  await savedDeviceStore.forget();
  expect(await savedDeviceStore.read()).toBeNull();
});
