/*
 * Runs the native pickers with the phone's modules mocked, but with files that are really written
 * and read. Each case writes a copy as the picker would, picks it and looks at what was kept: the
 * same content when nothing was drawn, or the text "drawn". After each test the caches must be
 * empty, which shows that copies are cleared away after success and failure alike.
 */
import { launchImageLibraryAsync } from 'expo-image-picker';
import type { DialogButton } from '../dialogs/types';
import { providePlatformEnvironment } from '../environment';
import { files } from '../files';
import { pickers } from './index.native';

/**
 * Jest lifts the `jest.mock` calls above the imports and lets their factories use outer variables
 * only when the name starts with "mock".
 */
const mockDrawn = jest.fn();
jest.mock('../dialogs', () => ({
  dialogs: {
    // Chooses the photo library at once. The text must match `palettes.photos` in the strings
    // provided below.
    alert: (_title: string, _text: undefined, buttons: DialogButton[]) =>
      buttons.find(({ text }) => text === 'Fotos')?.onPress?.(),
  },
}));
jest.mock('expo-document-picker', () => ({}));
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => ({
    bytes: async () => jest.requireActual('node:fs').readFileSync(new URL(uri)),
  })),
}));
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png', WEBP: 'webp' },
  ImageManipulator: {
    // Limits and save options reach `mockDrawn` as one object, so a single expectation covers
    // both.
    manipulate: (_uri: string, limits: object) => ({
      renderAsync: async () => ({
        saveAsync: (options: object) => mockDrawn({ ...limits, ...options }),
        release() {},
      }),
      release() {},
    }),
  },
}));

providePlatformEnvironment({
  strings: {
    buttons: { cancel: 'Abbrechen', close: 'Schließen', copy_link: 'Link kopieren' },
    palettes: { camera: 'Kamera', photos: 'Fotos' },
  },
});

/** Picks a picture, of which the phone makes a copy, and reads what is kept. */
async function pick(content: string, side: number): Promise<string> {
  const uri = `file://${files.caches}/copy.jpeg`;
  // `btoa` takes each character for one byte, so "\xff" lands in the file as the byte 0xff.
  await files.writeBase64(uri, btoa(content));
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri, width: side, height: side }] });
  const picked = await pickers.pickImage({ title: '', folder: 'images' });
  return 'uri' in picked ? atob(await files.readBase64(picked.uri)) : '';
}

afterEach(async () => expect(await files.list(files.caches)).toEqual([]));

// The sizes lie on both sides of the limit: 2048 still fits, 2049 doesn't. An undefined format
// means that nothing may be drawn.
it.each([
  ['a small JPEG', '\xff\xd8\xff', 2048, undefined],
  ['a large JPEG', '\xff\xd8\xff', 2049, 'jpeg'],
  ['one whose size the phone does not know', '\xff\xd8\xff', 0, 'jpeg'],
  ['a small PNG', '\x89PNG', 2048, undefined],
  ['a large PNG', '\x89PNG', 2049, 'png'],
  ['a small WebP', 'RIFF1234WEBP', 2048, undefined],
  ['a large WebP', 'RIFF1234WEBP', 2049, 'webp'],
  ['a photo of an iPhone', '1234ftypheic', 100, 'jpeg'],
  ['a small JPEG with its position', '\xff\xd8\xff MM \x88\x25\0\x04\0\0\0\x01', 100, 'jpeg'],
  ['a small WebP with its position', 'RIFF1234WEBP II \x25\x88\x04\0\x01\0\0\0', 100, 'webp'],
  ['a small PNG with its position', '\x89PNG <exif:GPSLatitude>', 100, 'png'],
])('draws anew what is large, seen by few or tells its place: %s', async (_, content, side, format) => {
  mockDrawn.mockImplementation(async (options) => {
    // Where no format is expected, any drawing fails here, since the options then name one.
    expect(options).toEqual({ maxWidth: 2048, maxHeight: 2048, compress: 0.9, format });
    const uri = `file://${files.caches}/drawn.${format}`;
    await files.writeText(uri, 'drawn');
    return { uri };
  });
  expect(await pick(content, side)).toBe(format ? 'drawn' : content);
});

// "text" begins like none of the known formats, so it is to become a JPEG, and the error from
// drawing must reach the caller.
it('fails for what the phone cannot draw', async () => {
  mockDrawn.mockRejectedValue(new Error('Loading bitmap failed'));
  await expect(pick('text', -1)).rejects.toThrow('Loading bitmap failed');
});
