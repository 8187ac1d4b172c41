/*
 * Brings ICC profiles and the manifest that lists them from the content store into a local folder,
 * and reads them from there. The manifest is held as a promise that callers share, with the copy
 * on disk as a fallback when loading fails. A profile is downloaded only if its file is not there
 * yet, and is checked as part of being written.
 */
import { sha256 } from '@/lib/sha256';
import { fetch } from '@/platform/fetch';
import { files } from '@/platform/files';
import { settings } from '@/platform/settings';
import { type ManifestProfile, type ProfileManifest, parseProfileManifest } from './ProfileManifest';
import { MANIFEST_FILE, profilePath, writeProfileFile } from './profileFolder';
import { readProfileBytesAtPath } from './readProfileBytes';

type Expected = Partial<Pick<ManifestProfile, 'sha256' | 'bytes'>>;

const addressOf = (path: string) => `${settings.contentStoreUrl}/icc-profiles/v1/${path}`;

/** Lists of profiles wait for the manifest. */
const limitMs = 15_000;

async function requestManifest(): Promise<ProfileManifest> {
  const answer = await fetch(addressOf(MANIFEST_FILE), { limitMs });
  if (!answer.ok) throw new Error(`Manifest HTTP ${answer.status}`);
  return parseProfileManifest(await answer.json());
}

async function loadManifest(): Promise<ProfileManifest> {
  const manifest = await requestManifest();
  const text = JSON.stringify(manifest);
  // A failed write is ignored: the manifest at hand is still good, only the copy for later is not
  // renewed.
  await writeProfileFile(MANIFEST_FILE, (path) => files.writeText(path, text)).catch(() => {});
  return manifest;
}

/** The size counts only without a digest. */
async function check(path: string, name: string, expected: Expected): Promise<void> {
  const failure = (reason: string) => new Error(`Profile integrity check failed (${reason}) for ${name}`);
  if (expected.sha256) {
    const digest = sha256(await readProfileBytesAtPath(path));
    // The expected digest may be written in capitals.
    if (digest !== expected.sha256.toLowerCase()) throw failure('sha256 mismatch');
  } else if (expected.bytes) {
    const size = await files.size(path);
    if (size !== expected.bytes) throw failure(`size ${size} != ${expected.bytes}`);
  }
}

/** Fetches printing profiles from the content store and keeps them. */
export class ProfileDownloadManager {
  private manifest?: Promise<ProfileManifest>;

  cachedPath(file: string): string {
    return profilePath(file);
  }

  isCached(file: string): Promise<boolean> {
    return files.exists(profilePath(file));
  }

  /** Once per run. Without a network the last one counts, and the next list asks again. */
  async fetchManifest(): Promise<ProfileManifest> {
    // The promise is stored before it settles, so calls made meanwhile join the same request.
    const loading = this.manifest ?? loadManifest();
    this.manifest = loading;
    try {
      return await loading;
    } catch (error) {
      // Forgets only its own attempt; a newer one that has begun since stays.
      if (this.manifest === loading) this.manifest = undefined;
      // If there is no readable copy either, callers get the error of the request, not that of the
      // file.
      return this.readLastManifest().catch(() => {
        throw error;
      });
    }
  }

  /** The one of an earlier run or fetch, without asking the content store. */
  async readLastManifest(): Promise<ProfileManifest> {
    return parseProfileManifest(JSON.parse(await files.readText(profilePath(MANIFEST_FILE))));
  }

  /** `onProgress` hears fractions, as far as the length is known. */
  async ensureProfile(
    file: string,
    expected: Expected,
    onProgress: (progress: number) => void = () => {},
  ): Promise<void> {
    // A file already there ends the call without any progress report.
    if (await this.isCached(file)) return;
    await writeProfileFile(file, async (path) => {
      // Encoding keeps a name with spaces or slashes a single path segment.
      const url = addressOf(`profiles/${encodeURIComponent(file)}`);
      const { status } = await files.download(url, path, ({ written, total }) => {
        // 512 of 2048 bytes give 0.25. An unknown length reports nothing, and the cap holds if
        // more arrives than announced.
        if (total) onProgress(Math.min(1, written / total));
      });
      // Thrown inside the callback, so that `writeProfileFile` learns of the failure.
      if (status !== 200) throw new Error(`Profile download failed (HTTP ${status}) for ${file}`);
      await check(path, profilePath(file), expected);
    });
    // Reached only after the check, and also where the length was unknown.
    onProgress(1);
  }

  readBytes(file: string): Promise<Uint8Array> {
    return readProfileBytesAtPath(profilePath(file));
  }
}

export const profileDownloadManager = new ProfileDownloadManager();
