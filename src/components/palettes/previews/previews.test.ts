/*
 * Checks how many colours a mosaic preview puts in each row, and how photo addresses become resize
 * requests. The address cases go through encodedImageURL, and one also renders a Picture to see
 * which source it ends up with. The expectations are built from settings, so they follow the
 * configured folders and bucket.
 */
import { render, screen, waitFor } from '@testing-library/react-native';
import { createElement } from 'react';
import { base64ToBytes } from '@/lib/base64';
import { settings } from '@/platform/settings';
import { Picture } from '@/ui/Picture';
import { encodedImageURL } from './encodedImageURL';
import { mosaicRows } from './mosaicRows';

// Pairs of a colour count and the expected row lengths. 3 colours fill rows of 2 and 1, while 7
// give rows of 3 and 2, so two of them are left out.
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

it('finds photos that were saved before other machines could reach the services', async () => {
  jest.replaceProperty(settings, 'filesUrl', 'http://192.0.2.5:4100/files');
  const edits = { resize: { width: 200, height: 100, fit: 'cover' as const } };
  // The same file name under both folders, so only the folder can make a difference.
  const [before, now] = [settings.localFilesUrl, settings.filesUrl].map((folder) => `${folder}/a.jpg`);
  expect(encodedImageURL(before, edits)).toBe(encodedImageURL(now, edits));
  await render(createElement(Picture, { address: before, accessibilityLabel: 'Photo' }));
  await waitFor(() => expect(screen.getByLabelText('Photo').props.source).toEqual({ uri: now }));
  // Puts filesUrl back, since the next test reads it too.
  jest.restoreAllMocks();
});

it('asks the image store for the size that is shown', () => {
  const edits = { resize: { width: 200, height: 100, fit: 'cover' as const } };
  const url = encodedImageURL(`${settings.filesUrl}/küche/a.jpg`, edits);
  const [address, request] = [url.slice(0, url.lastIndexOf('/')), url.slice(url.lastIndexOf('/') + 1)];
  expect(address).toBe(settings.imageResizeUrl);
  expect(new TextDecoder().decode(base64ToBytes(request))).toBe(
    `{"bucket":"${settings.bucket}","key":"küche/a.jpg","edits":{"resize":{"width":200,"height":100,"fit":"cover"},"rotate":null}}`,
  );
  // Addresses outside the file store come back unchanged, and so does an empty one.
  for (const other of ['', 'file:///a.jpg']) expect(encodedImageURL(other, edits)).toBe(other);
});
