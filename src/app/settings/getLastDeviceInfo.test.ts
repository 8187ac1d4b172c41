/*
 * Checks that a stored JSON object comes back as it is, while an array, null and broken JSON give
 * null.
 */
import { keyValue } from '@/platform/keyValue';
import { getLastDeviceInfo } from './getLastDeviceInfo';

it.each([
  ['{"serial":"s"}', { serial: 's' }],
  ['[]', null],
  ['null', null],
  ['{', null],
])('reads the last instrument from %s', async (text, info) => {
  await keyValue.set('last_device_info', text);
  expect(await getLastDeviceInfo()).toEqual(info);
});
