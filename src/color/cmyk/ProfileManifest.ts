import { toNumber, toRecord, toText } from '@/lib/json';
import { safeFileName } from '@/platform/storage/safeFileName';
import { MANIFEST_FILE } from './profileFolder';

const groups = ['recommended', 'reference', 'legacy'] as const;

/** A profile that can be downloaded. */
export interface ManifestProfile {
  id: string;
  name: string;
  description: string;
  group: (typeof groups)[number];
  region?: string;
  bytes: number;
  iccVersion: string;
  /** Its name at the content store and in the profile folder. */
  file: string;
  sha256?: string;
}

export interface ProfileManifest {
  profiles: ManifestProfile[];
}

/** Nothing for a profile of another group, and for a file that would lie somewhere else. */
function parseProfile(json: unknown): ManifestProfile | undefined {
  const source = toRecord(json);
  const id = toText(source.id);
  const file = toText(source.file);
  const group = groups.find((known) => known === source.group);
  if (!id || !group || !file || file !== safeFileName(file) || file === MANIFEST_FILE) return undefined;
  return {
    id,
    name: toText(source.name) ?? id,
    description: toText(source.description) ?? '',
    group,
    region: toText(source.region),
    bytes: toNumber(source.bytes) ?? 0,
    iccVersion: toText(source.iccVersion) ?? '',
    file,
    sha256: toText(source.sha256),
  };
}

/** Fails for what is no manifest, such as the log-in page of a network. */
export function parseProfileManifest(json: unknown): ProfileManifest {
  const { profiles } = toRecord(json);
  if (!Array.isArray(profiles)) throw new Error('Not a manifest of ICC profiles');
  return { profiles: profiles.flatMap((profile) => parseProfile(profile) ?? []) };
}
