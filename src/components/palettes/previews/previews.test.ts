import { settings } from '@/platform/settings';
import { base64ToBytes } from '@/platform/storage/base64';
import { encodedImageURL } from './encodedImageURL';
import { mosaicRows } from './mosaicRows';

it.each([
  [0, []],
  [2, [2]],
  [3, [2, 1]],
  [4, [2, 2]],
  [7, [3, 2]],
])('lays out %s colours', (count, rows) => {
  expect(mosaicRows(Array.from({ length: count }, (_, index) => index)).map(({ length }) => length)).toEqual(
    rows,
  );
});

it('finds photos that were saved before other machines could reach the services', () => {
  jest.isolateModules(() => {
    const { setHost } = require('@/platform/host') as typeof import('@/platform/host');
    setHost({ servicesUrl: 'http://192.0.2.5:4100' });
    const { encodedImageURL } = require('./encodedImageURL') as typeof import('./encodedImageURL');
    const addressOf = (machine: string) =>
      encodedImageURL(`http://${machine}:4100/files/a.jpg`, {
        resize: { width: 200, height: 100, fit: 'cover' },
      });
    expect(addressOf('localhost')).toBe(addressOf('192.0.2.5'));
  });
});

it('asks the image store for the size that is shown', () => {
  const edits = { resize: { width: 200, height: 100, fit: 'cover' as const } };
  const url = encodedImageURL(`${settings.filesUrl}/küche/a.jpg`, edits);
  const [address, request] = [url.slice(0, url.lastIndexOf('/')), url.slice(url.lastIndexOf('/') + 1)];
  expect(address).toBe(settings.imageResizeUrl);
  expect(new TextDecoder().decode(base64ToBytes(request))).toBe(
    `{"bucket":"${settings.bucket}","key":"küche/a.jpg","edits":{"resize":{"width":200,"height":100,"fit":"cover"},"rotate":null}}`,
  );
  for (const other of ['', 'file:///a.jpg']) expect(encodedImageURL(other, edits)).toBe(other);
});
