/*
 * Plays through what happens to a folder's photo when the app ends while the camera is open.
 * Pictures are written to disk as the camera would leave them, and the Expo modules are mocked on
 * top of those files. A test begins a pick that never finishes, calls `start` again as the next
 * launch, and reads back the contents of the photos saved in the folder. The note in keyValue
 * links the two halves, so the cases turn on who removes it and when.
 */
import { utimes } from 'node:fs/promises';
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { accountKey } from '@/datastore/file/accountKey';
import { Palette } from '@/datastore/records/Palette';
import { strings } from '@/i18n/strings';
import { showImagePicker } from '@/navigation/actions/showImagePicker';
import type { DialogButton } from '@/platform/dialogs/types';
import { providePlatformEnvironment } from '@/platform/environment';
import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { pickFolderPhoto, saveLostPhoto } from './folderPhoto';

/**
 * Jest lifts the jest.mock calls above the imports, and their factories may refer to outer
 * variables only if the names begin with "mock".
 */
const mockCamera = jest.fn();
/**
 * By default Android has kept no answer, so the picture has to be found among the files. One test
 * overrides this for a single call.
 */
const mockPendingResult = jest.fn(async (): Promise<object | null> => null);
jest.mock('@/platform/pickers', () => jest.requireActual('@/platform/pickers/index.native'));
jest.mock('@/platform/dialogs', () => ({
  dialogs: { alert: (_title: string, _text: undefined, [camera]: DialogButton[]) => camera.onPress?.() },
}));
jest.mock('expo-document-picker', () => ({}));
// Size and modification time come from the real file, so the times set with utimes reach the code
// under test.
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => {
    const { readFileSync, statSync } = jest.requireActual('node:fs');
    const { size, mtimeMs: lastModified } = statSync(new URL(uri));
    return { uri, size, lastModified, bytes: async () => readFileSync(new URL(uri)) };
  }),
}));
// The arrow functions look up the mocks only when called. Passing the mocks directly would read
// the constants while the factory runs, possibly before they are assigned.
jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: () => mockPendingResult(),
  launchCameraAsync: () => mockCamera(),
  requestCameraPermissionsAsync: async () => ({ granted: true }),
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: {
    // Saving gives back the address it was given, so a photo keeps its content and can be
    // recognised by it.
    manipulate: (uri: string) => ({
      renderAsync: async () => ({ saveAsync: async () => ({ uri }), release() {} }),
      release() {},
    }),
  },
}));

joinApp();
provideTestEnvironment();
providePlatformEnvironment({ strings });
const folder = new Palette({ name: 'Hall' });
const place = { paletteID: folder.uuid, displayOrder: 3 };

/** An account that takes over a guest's data has the same folder. */
async function start(email = 'me@example.com') {
  CurrentUser.user = { email };
  await DataStore.startAndInit(accountKey(email));
  // A second start in the same test finds the folder and leaves it alone; only an account without
  // it gets a copy.
  const { getByID, insert } = DataStore.paletteStore;
  if (!(await getByID(folder.uuid))) await insert(new Palette(folder.toServerJSON()));
  // This comes last because it looks the folder up in the database that was just opened, and gives
  // up if it isn't there.
  await saveLostPhoto();
}

const savedPhotos = async () => {
  // Comparing file contents rather than addresses shows which picture was saved, whatever name the
  // store gave it.
  const items = await DataStore.paletteItemStore.getAllByPaletteID({ paletteID: folder.uuid });
  return Promise.all(items.map(({ image }) => files.readText(image?.localFileName ?? '')));
};

async function leavePicture(name: string, content: string, time: number) {
  const path = `${files.caches}/ImagePicker/${name}.jpeg`;
  await files.writeText(path, content);
  // `time` is in milliseconds, as from Date.now(), while utimes takes seconds: 5000 becomes 5.
  await utimes(path, time / 1000, time / 1000);
  return `file://${path}`;
}

/** Android ends the app while the camera is in front, which leaves its file. Without a picture that is empty. */
async function endDuring(pick: (onImage: () => void) => Promise<void>, photo: string) {
  // Resolves once the camera is launched. The camera's own promise never settles, like that of an
  // app that was ended.
  const opened = new Promise<void>((resolve) => {
    mockCamera.mockImplementation(() => {
      resolve();
      return new Promise(() => {});
    });
  });
  // Awaiting this would hang, as the camera never answers. For the same reason the clean-up at the
  // end of pickFolderPhoto isn't reached, and the note stays for the next start.
  void pick(() => {});
  await opened;
  // Two seconds ahead, the file is surely later than the `since` in the note, whereas the
  // "earlier" picture from beforeEach is two seconds too old.
  await leavePicture('camera', photo, Date.now() + 2000);
}

const pickForFolder = (onImage: () => void) => pickFolderPhoto(place, onImage);

beforeEach(async () => {
  await start();
  await leavePicture('earlier', 'of another picker', Date.now() - 2000);
});
afterEach(async () => {
  // Pictures left here could be taken for the lost one in the next test.
  await files.remove(`${files.caches}/ImagePicker`);
  await DataStore.deleteAccountData('me@example.com', []);
});
afterAll(() => DataStore.closeDB());

it('saves a photo into its folder though the app was ended meanwhile, once', async () => {
  await endDuring(pickForFolder, 'wall');
  await start();
  // The first start has removed the note, so this one returns early and the list holds "wall"
  // once, not twice.
  await start();
  expect(await savedPhotos()).toEqual(['wall']);
});

it('prefers the answer that Android has kept', async () => {
  await endDuring(pickForFolder, 'wall');
  // The kept answer points to a different file from the camera's, so the content tells which of
  // the two was used.
  const uri = await leavePicture('copy', 'copy', Date.now() + 3000);
  mockPendingResult.mockResolvedValueOnce({ canceled: false, assets: [{ uri, width: 0, height: 0 }] });
  await start();
  expect(await savedPhotos()).toEqual(['copy']);
});

it.each<[string, () => Promise<void>]>([
  ['the user took none', () => endDuring(pickForFolder, '')],
  ['it was for something else', () => endDuring(showImagePicker, 'attachment')],
  [
    'the picker for the folder was left before',
    async () => {
      // A cancelled camera lets pickFolderPhoto run to its end, where it removes its note. The
      // attachment taken afterwards then has no folder to go to.
      mockCamera.mockResolvedValue({ canceled: true, assets: null });
      await pickFolderPhoto(place, () => {});
      await endDuring(showImagePicker, 'attachment');
    },
  ],
  [
    'the folder is deleted',
    async () => {
      await endDuring(pickForFolder, 'wall');
      await DataStore.paletteStore.markAsDeleted([folder]);
    },
  ],
  [
    'somebody else has signed in before',
    async () => {
      await endDuring(pickForFolder, 'wall');
      // The note is removed before its account is compared, so the other account's start uses it
      // up. The later start as the first user finds nothing either.
      await start('other@example.com');
      expect(await savedPhotos()).toEqual([]);
    },
  ],
])('saves none when %s', async (_, happen) => {
  await happen();
  await start();
  expect(await savedPhotos()).toEqual([]);
  // Having saved nothing isn't enough: a note left behind could claim a later picture.
  expect(await keyValue.get('folder_photo')).toBeNull();
});
