/*
 * Tests the profile registry against a small HTTP server in the same process that plays the
 * content store. Tests change `served` to choose its answers and read `asked` to see which
 * requests reached it. Each call of `start` gives a registry with an empty memory, while the
 * profile folder and the stored keys stay, so a second call within a test acts as a restart. The
 * folder is emptied before each test, since a manifest or profile left there would be found by the
 * next one. Conversions of one grey tell which profile did the work.
 */
import { readFileSync } from 'node:fs';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { sha256 } from '@/lib/sha256';
import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { pickers } from '@/platform/pickers';
import { settings } from '@/platform/settings';
import { provideTestEnvironment } from '../testing/provideTestEnvironment';
import type { CmykSettings } from './CmykSettings';
import { ProfileDownloadManager } from './ProfileDownloadManager';
import { RealProfileRegistry } from './ProfileRegistry';
import { promoteToModernDefault } from './promoteToModernDefault';

const builtIn = 'CoatedGRACoL2006.icc';
const modern = 'GRACoL2013_CRPC6.icc';
/**
 * The path is relative, so the tests have to run from the root of the repository.
 */
const content = readFileSync(`services/seed/icc-profiles/${modern}`);
const grey = { L: 50, a: 0, b: 0 };
const folder = `${files.documents}/icc_profiles`;

/** The content store: whatever isn't here is missing. */
let served: Record<string, (response: ServerResponse) => void>;
let asked: string[];
let server: Server;

/**
 * The id is also the file name. The checksum is in capitals, so downloads succeed only if it is
 * compared without regard to letter case.
 */
const row = (id: string, changes: object = {}) => ({
  id,
  name: id,
  group: 'recommended',
  file: id,
  bytes: content.length,
  sha256: sha256(content).toUpperCase(),
  ...changes,
});
const serveManifest = (...profiles: object[]) => {
  served['/icc-profiles/v1/manifest.json'] = (response) => response.end(JSON.stringify({ profiles }));
};

beforeAll(async () => {
  server = createServer(({ url = '' }, response) => {
    asked.push(url);
    const answer = served[url];
    if (answer) answer(response);
    else response.writeHead(404).end();
  });
  // Port 0 lets the system pick a free one, so the address of the store can be set only after the
  // server listens.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  settings.contentStoreUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

/** As a start of the app makes it. */
const start = () => new RealProfileRegistry(new ProfileDownloadManager());

beforeEach(async () => {
  asked = [];
  served = { [`/icc-profiles/v1/profiles/${modern}`]: (response) => response.end(content) };
  serveManifest(row(modern));
  provideTestEnvironment();
  await files.remove(folder);
});

afterEach(() => jest.restoreAllMocks());

// `close` only stops new connections; those kept alive would hold the server open without the
// second call.
afterAll(() => {
  server.close();
  server.closeAllConnections();
});

const stateOf = async (registry: RealProfileRegistry, id: string) =>
  (await registry.list()).find((entry) => entry.id === id)?.state;

describe('profiles of the content store', () => {
  it('are listed behind the built-in one, and again without a network', async () => {
    // Only the first row adds an entry. The second has the id of the built-in profile, which keeps
    // its own name and group; the others fail in `parseProfile` for an unknown group, a path out
    // of the folder and the name reserved for the manifest.
    serveManifest(
      row(modern),
      row(builtIn),
      row('other group', { group: 'standard' }),
      row('elsewhere', { file: '../elsewhere.icc' }),
      row('the list itself', { file: 'manifest.json' }),
    );
    const listed = [
      { id: builtIn, name: 'Coated GRACoL 2006', group: 'legacy', state: 'cached' },
      { id: modern, group: 'recommended', state: 'remote' },
    ];
    const registry = start();
    expect(await registry.list()).toMatchObject(listed);
    // The registry turns to the download manager for each list, yet a single request may reach the
    // store in a run.
    await registry.list();
    expect(asked).toHaveLength(1);
    // Every request now gets a 404, so the new registry can know the second profile only from the
    // manifest kept in the folder.
    served = {};
    expect(await start().list()).toMatchObject(listed);
  });

  it('are asked for again in a run that began without them', async () => {
    // A failed list is not kept, and the pause after a failure holds back only the search for an
    // unknown id. The second `list` therefore asks at once.
    served = {};
    const registry = start();
    expect(await registry.list()).toHaveLength(1);
    serveManifest(row(modern));
    expect(await registry.list()).toHaveLength(2);
  });

  it('are used without the store once they are on the phone', async () => {
    serveManifest(row('other'), row(modern));
    await start().ensureCached(modern);
    // Holds back the manifest, so that the conversion has to find its profile through the last
    // manifest and the file on the phone while `list` still waits.
    let answerAtLast = () => {};
    served['/icc-profiles/v1/manifest.json'] = (response) => {
      answerAtLast = () => response.end(JSON.stringify({ profiles: [row('other'), row(modern)] }));
    };
    const registry = start();
    const list = registry.list();
    expect((await registry.labToCmyk(modern, 'Relative', grey)).k).toBeCloseTo(0.49, 1);
    answerAtLast();
    // The conversion made the downloaded profile known before "other". `addFrom` takes it out and
    // adds it again, which restores the order of the manifest.
    expect((await list).map(({ id, state }) => `${id} ${state}`)).toEqual([
      `${builtIn} cached`,
      'other remote',
      `${modern} cached`,
    ]);
  });

  it('are downloaded once for all who ask at the same time', async () => {
    const registry = start();
    const heard: unknown[] = [];
    registry.subscribe(async () => heard.push((await registry.list())[1]));
    await Promise.all([registry.ensureCached(modern), registry.ensureCached(modern)]);
    await registry.ensureCached(modern);
    expect(asked).toEqual(['/icc-profiles/v1/manifest.json', `/icc-profiles/v1/profiles/${modern}`]);
    // The start and the end of the download tell the listeners once each, so a third call means
    // that progress was reported in between.
    expect(heard.length).toBeGreaterThan(2);
    expect(await files.list(folder)).toEqual([modern, 'manifest.json']);
    expect(await stateOf(start(), modern)).toBe('cached');
  });

  // `Buffer.from` copies, so `content` stays intact. One flipped bit keeps the length, which
  // leaves the checksum as the only thing that can notice it.
  const changed = Buffer.from(content);
  changed[1000] ^= 1;
  it.each<[string, object, (response: ServerResponse) => void, string]>([
    ['is missing', {}, (response) => response.writeHead(404).end('Nothing'), '(HTTP 404) for'],
    ['has another byte', {}, (response) => response.end(changed), '(sha256 mismatch) for'],
    [
      'has another size',
      { sha256: undefined },
      (response) => response.end('short'),
      `(size 5 != ${content.length}) for`,
    ],
    [
      'is cut off',
      {},
      (response) => {
        // The header promises the whole file, but the connection breaks after 1000 bytes.
        response.writeHead(200, { 'Content-Length': content.length });
        response.write(content.subarray(0, 1000), () => response.destroy());
      },
      '',
    ],
  ])('leave no file when one %s', async (_, changes, answer, message) => {
    serveManifest(row(modern, changes));
    served[`/icc-profiles/v1/profiles/${modern}`] = answer;
    const registry = start();
    await expect(registry.ensureCached(modern)).rejects.toThrow(message);
    expect(await stateOf(registry, modern)).toBe('error');
    expect(await files.list(folder)).toEqual(['manifest.json']);
  });

  it('come after what an earlier download has left', async () => {
    // Hexadecimal digits and ".part" are what `writeProfileFile` takes for an unfinished file. It
    // removes those that this run isn't writing itself.
    await files.writeText(`${folder}/0123abcd.part`, 'half');
    await start().ensureCached(modern);
    expect(await files.list(folder)).toEqual([modern, 'manifest.json']);
  });
});

describe('conversion', () => {
  it('takes the intent in any letter case', async () => {
    const registry = start();
    const relative = await registry.labToCmyk(builtIn, 'Relative', grey);
    // One digit allows a difference of less than 0.05. The built-in profile gives about 0.38 and
    // the modern one about 0.49, so neither can pass for the other.
    expect(relative.k).toBeCloseTo(0.38, 1);
    expect(await registry.labToCmyk(builtIn, 'RELATIVE', grey)).toEqual(relative);
    await expect(registry.labToCmyk(builtIn, 'Vivid', grey)).rejects.toThrow(
      'Unsupported CMYK intent: Vivid',
    );
    expect(await registry.availableIntents(builtIn)).toEqual([
      'Perceptual',
      'Relative',
      'Saturation',
      'Absolute',
    ]);
  });

  it('uses the built-in profile in place of one that is missing, but not of one that it never heard of', async () => {
    // The manifest lists this profile but the store has no file for it, so `find` succeeds,
    // reading fails and the built-in one steps in.
    serveManifest(row('missing.icc'));
    const registry = start();
    const expected = await registry.labToCmyk(builtIn, 'Relative', grey);
    expect(await registry.labToCmyk('missing.icc', 'Relative', grey)).toEqual(expected);
    expect(registry.labToCmykSync('missing.icc', 'Relative', grey)).toBeUndefined();
    const refused = [registry.labToCmyk('theirs.icc', 'Relative', grey), registry.prepare('theirs.icc')];
    await Promise.all(refused.map((ask) => expect(ask).rejects.toThrow('Unknown profile: theirs.icc')));
  });

  it('needs no wait once the profile is prepared', async () => {
    const registry = start();
    expect(registry.labToCmykSync(modern, 'Relative', grey)).toBeUndefined();
    await registry.prepare(modern);
    expect(registry.isPrepared(modern)).toBe(true);
    expect(registry.labToCmykSync(modern, 'relative', grey)?.k).toBeCloseTo(0.49, 1);
    // An unknown intent gives nothing here, where `labToCmyk` would throw.
    expect(registry.labToCmykSync(modern, 'vivid', grey)).toBeUndefined();
  });
});

describe('an imported profile', () => {
  // Puts a file where the picker would leave it and makes the picker return it. The mock lasts
  // until `afterEach` restores it.
  const pick = async (name: string | undefined, file: Uint8Array | string = content) => {
    const uri = `${files.caches}/picked`;
    await files.writeBase64(uri, Buffer.from(file).toString('base64'));
    jest.spyOn(pickers, 'pickDocuments').mockResolvedValue([{ uri, name }]);
  };

  it('is there again after a restart', async () => {
    // The folder part is cut off, and the label drops ".ICC" in any letter case.
    await pick('../My.ICC');
    const registry = start();
    const listener = jest.fn();
    registry.subscribe(listener);
    const entry = await registry.importProfile();
    expect(entry).toMatchObject({
      id: 'My.ICC',
      name: 'My',
      group: 'user',
      iccVersion: '2',
      state: 'cached',
    });
    expect(listener).toHaveBeenCalledTimes(1);

    served = {};
    const restarted = start();
    expect((await restarted.list())[1]).toEqual(entry);
    expect((await restarted.labToCmyk('My.ICC', 'Relative', grey)).k).toBeCloseTo(0.49, 1);
    // An imported profile exists on this phone only, and an unknown id counts as not shared
    // instead of failing.
    const isForEverybody = await Promise.all(
      ['My.ICC', 'theirs.icc', builtIn].map((id) => restarted.isForEverybody(id)),
    );
    expect(isForEverybody).toEqual([false, false, true]);
    // The stored entry outlives its file, but imports whose file is gone are left out, so only the
    // built-in profile remains.
    await files.remove(folder);
    expect(await start().list()).toHaveLength(1);
  });

  // The first three names are refused before anything is copied; "a/." ends in ".". The last has
  // the name of a downloaded profile but unreadable content, and must not overwrite the good file.
  it.each(['manifest.json', '..', 'a/.', modern])(
    'changes nothing when it is no profile: %s',
    async (name) => {
      const registry = start();
      await registry.ensureCached(modern);
      const before = [await registry.list(), await files.list(folder)];
      await pick(name, name === modern ? 'no profile' : content);
      await expect(registry.importProfile()).rejects.toThrow();
      expect([await registry.list(), await files.list(folder)]).toEqual(before);
      expect((await registry.labToCmyk(modern, 'Relative', grey)).k).toBeCloseTo(0.49, 1);
    },
  );

  // The import takes over the entry in memory. After a restart the constructor adds the built-in
  // profile first, and `addImported` skips ids that are already known.
  it('replaces the built-in one of its name until the restart', async () => {
    await pick(builtIn);
    const registry = start();
    await registry.importProfile();
    expect((await registry.labToCmyk(builtIn, 'Relative', grey)).k).toBeCloseTo(0.49, 1);
    expect((await start().labToCmyk(builtIn, 'Relative', grey)).k).toBeCloseTo(0.38, 1);
  });
});

describe('the newer default profile', () => {
  const stored: CmykSettings['setCmykProfile'] = (profile) => keyValue.set('cmyk-profile', profile);
  const ownSettings = { getCmykProfile: () => keyValue.get('cmyk-profile'), setCmykProfile: stored };

  beforeEach(async () => {
    // Runs after the outer `beforeEach`, so these settings replace the ones given there.
    provideTestEnvironment({ settings: ownSettings });
    await keyValue.set('cmyk-profile', builtIn);
    await keyValue.set('cmyk-pending-modern-default', '1');
  });

  it('takes the place of the built-in one', async () => {
    await promoteToModernDefault(ownSettings);
    expect(await keyValue.get('cmyk-profile')).toBe(modern);
    expect(await keyValue.get('cmyk-pending-modern-default')).toBeNull();
  });

  it('never takes the place of a choice, however late it comes', async () => {
    // Each round lets the promotion run one step further before the user chooses, so that the
    // choice falls into as many different moments as possible.
    for (let steps = 0; steps < 40; steps++) {
      await keyValue.set('cmyk-profile', builtIn);
      await keyValue.set('cmyk-pending-modern-default', '1');
      const promotion = promoteToModernDefault(ownSettings);
      // Each `await null` lets other waiting promise callbacks run once.
      for (let step = 0; step < steps; step++) await null;
      // The choice is the profile already stored, so the id alone can't tell it from the default.
      // What `select` changes is the pending mark, which it clears in the same turn.
      await start().select(builtIn);
      await promotion;
      expect(await keyValue.get('cmyk-profile')).toBe(builtIn);
    }
  });
});
