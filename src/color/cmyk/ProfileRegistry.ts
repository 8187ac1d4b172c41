import type { LabCoordinates } from '@/color-science/cieLab';
import type { Cmyk } from '@/color-science/cmykDistance';
import { type IccProfile, parseIccProfile } from '@/color-science/icc/iccProfile';
import { once } from '@/lib/once';
import { colorEnvironment } from '../environment';
import { BUNDLED_PROFILES, DEFAULT_BUNDLED_PROFILE_ID } from './bundledProfiles';
import { toDisplayIntent, toEngineIntent } from './cmykIntentNames';
import { findImportedProfiles, importProfileFile } from './importedProfiles';
import { profileDownloadManager } from './ProfileDownloadManager';
import type { ProfileEntry } from './ProfileEntry';
import type { ManifestProfile, ProfileManifest } from './ProfileManifest';
import { chooseInTurn, clearPendingModernDefault } from './pendingModernDefault';
import { profilePath } from './profileFolder';
import { readBundledProfileBytes, readProfileBytesAtPath } from './readProfileBytes';

type ProfileSource =
  | { kind: 'bundled' }
  | { kind: 'file' }
  | ({ kind: 'cdn' } & Pick<ManifestProfile, 'file' | 'sha256' | 'bytes'>);

interface KnownProfile {
  entry: ProfileEntry;
  readonly source: ProfileSource;
  parsed?: IccProfile;
  parsing?: Promise<IccProfile>;
  download?: Promise<void>;
}

/** Each colour that is converted may need a profile that nobody knows, and none should wait for the same failure. */
const retryPauseMs = 60_000;

/**
 * Knows every printing profile, wherever it comes from, and turns colours into CMYK through them. A profile is parsed
 * once per run.
 */
export class RealProfileRegistry {
  private readonly known = new Map<string, KnownProfile>();
  private readonly listeners = new Set<() => void>();

  // A built-in profile goes before an imported one of the same name, and that before one of the content store.
  private readonly addImported = once(async () => {
    for (const entry of await findImportedProfiles().catch(() => [])) {
      if (!this.known.has(entry.id)) this.known.set(entry.id, { entry, source: { kind: 'file' } });
    }
  });
  private addingDownloadable?: Promise<void>;
  private listFailedAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly downloads = profileDownloadManager) {
    for (const entry of BUNDLED_PROFILES) this.known.set(entry.id, { entry, source: { kind: 'bundled' } });
  }

  async list(): Promise<ProfileEntry[]> {
    await this.addDownloadable();
    return [...this.known.values()].map(({ entry }) => ({ ...entry }));
  }

  /** Downloads a profile that isn't on the device yet. Whoever asks meanwhile waits for the same download. */
  async ensureCached(id: string): Promise<void> {
    const profile = await this.find(id);
    const { source, entry } = profile;
    if (source.kind !== 'cdn' || entry.state === 'cached') return;
    profile.download ??= this.download(profile, source).finally(() => {
      profile.download = undefined;
    });
    await profile.download;
  }

  /** Makes a profile the user's choice. */
  async select(id: string): Promise<void> {
    await this.find(id);
    await chooseInTurn(async () => {
      await colorEnvironment().settings.setCmykProfile(id);
      await clearPendingModernDefault();
    });
    this.tellListeners();
  }

  /** Whether every phone can have it, unlike what the user has imported on this one. */
  isForEverybody(id: string): Promise<boolean> {
    return this.find(id).then(
      ({ source }) => source.kind !== 'file',
      () => false,
    );
  }

  selectedId(): Promise<string | null> {
    return colorEnvironment().settings.getCmykProfile();
  }

  /** The rendering intents of a profile by the names that the settings keep. */
  async availableIntents(id: string): Promise<string[]> {
    return (await this.parse(id)).intents.map(toDisplayIntent);
  }

  /**
   * Fractions of full ink for a Lab under D50 and 2°. The built-in profile stands in for one that can't be read, but not
   * for one that only other phones know.
   */
  async labToCmyk(id: string, intent: string, lab: LabCoordinates): Promise<Cmyk> {
    const engineIntent = toEngineIntent(intent);
    if (!engineIntent) throw new Error(`Unsupported CMYK intent: ${intent}`);
    await this.find(id);
    const profile = await this.parse(id).catch((error: unknown) => {
      if (id === DEFAULT_BUNDLED_PROFILE_ID) throw error;
      return this.parse(DEFAULT_BUNDLED_PROFILE_ID);
    });
    return profile.labToCmyk(lab, engineIntent);
  }

  /** Reads a profile ahead of `labToCmykSync`. */
  async prepare(id: string): Promise<void> {
    await this.parse(id);
  }

  isPrepared(id: string): boolean {
    return this.known.get(id)?.parsed !== undefined;
  }

  /** Nothing until the profile is prepared. */
  labToCmykSync(id: string, intent: string, lab: LabCoordinates): Cmyk | undefined {
    const engineIntent = toEngineIntent(intent);
    return engineIntent && this.known.get(id)?.parsed?.labToCmyk(lab, engineIntent);
  }

  /** Nothing when the user picked no file. */
  async importProfile(): Promise<ProfileEntry | undefined> {
    const imported = await importProfileFile();
    if (!imported) return undefined;
    const { entry, parsed } = imported;
    this.known.set(entry.id, { entry, source: { kind: 'file' }, parsed });
    this.tellListeners();
    return { ...entry };
  }

  /** The listener hears of every change of an entry and of the choice. Gives what removes it. */
  subscribe(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  private tellListeners(): void {
    for (const listener of this.listeners) listener();
  }

  /** Only a profile of the content store needs its manifest. */
  private async find(id: string): Promise<KnownProfile> {
    if (!this.known.has(id)) await this.addImported();
    if (!this.known.has(id)) await this.addDownloaded().catch(() => {});
    const hasJustFailed = Date.now() - this.listFailedAt < retryPauseMs;
    if (!this.known.has(id) && !hasJustFailed) await this.addDownloadable();
    const profile = this.known.get(id);
    if (!profile) throw new Error(`Unknown profile: ${id}`);
    return profile;
  }

  private async addFrom({ profiles }: ProfileManifest): Promise<void> {
    for (const { file, sha256, ...profile } of profiles) {
      const state = (await this.downloads.isCached(file)) ? 'cached' : 'remote';
      const before = this.known.get(profile.id);
      if (before && before.source.kind !== 'cdn') continue;
      const source: ProfileSource = { kind: 'cdn', file, sha256, bytes: profile.bytes };
      // Those that were needed before the list came take their place in it.
      this.known.delete(profile.id);
      this.known.set(profile.id, before ?? { entry: { ...profile, state }, source });
    }
  }

  /** Profiles that lie on the phone are known without the content store, which may never answer. */
  private async addDownloaded(): Promise<void> {
    const { profiles } = await this.downloads.readLastManifest();
    const isCached = await Promise.all(profiles.map(({ file }) => this.downloads.isCached(file)));
    await this.addFrom({ profiles: profiles.filter((_, index) => isCached[index]) });
  }

  /** Until it succeeds, each call asks again. */
  private addDownloadable(): Promise<void> {
    this.addingDownloadable ??= this.addImported()
      .then(() => this.downloads.fetchManifest())
      .then((manifest) => this.addFrom(manifest))
      .catch(() => {
        this.listFailedAt = Date.now();
      })
      .finally(() => {
        this.addingDownloadable = undefined;
      });
    return this.addingDownloadable;
  }

  private async download(
    profile: KnownProfile,
    { file, sha256, bytes }: ProfileSource & { kind: 'cdn' },
  ): Promise<void> {
    const change = (state: ProfileEntry['state'], progress?: number) => {
      profile.entry = { ...profile.entry, state, progress };
      this.tellListeners();
    };
    change('downloading', 0);
    try {
      await this.downloads.ensureProfile(file, { sha256, bytes }, (progress) =>
        change('downloading', progress),
      );
      change('cached');
    } catch (error) {
      change('error');
      throw error;
    }
  }

  private async parse(id: string): Promise<IccProfile> {
    const profile = await this.find(id);
    if (profile.parsed) return profile.parsed;
    profile.parsing ??= this.readAndParse(id, profile).finally(() => {
      profile.parsing = undefined;
    });
    return profile.parsing;
  }

  private async readAndParse(id: string, profile: KnownProfile): Promise<IccProfile> {
    profile.parsed = parseIccProfile(await this.readBytes(id, profile.source));
    return profile.parsed;
  }

  private async readBytes(id: string, source: ProfileSource): Promise<Uint8Array> {
    if (source.kind === 'bundled') return readBundledProfileBytes(id);
    if (source.kind === 'file') return readProfileBytesAtPath(profilePath(id));
    await this.ensureCached(id);
    return this.downloads.readBytes(source.file);
  }
}

export const profileRegistry = new RealProfileRegistry();
