import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

export const iccProfilesFolder = join('services', 'seed', 'icc-profiles');

const descriptions: Record<string, { name: string; description: string; group: string; region: string }> = {
  'GRACoL2013_CRPC6.icc': {
    name: 'GRACoL 2013 (CRPC6)',
    description: 'Commercial offset printing on coated paper',
    group: 'recommended',
    region: 'North America',
  },
};

/** The list of downloadable printing profiles, with the true sizes and digests of their files. */
export const describeIccProfiles = () => ({
  profiles: readdirSync(iccProfilesFolder).map((file) => {
    const bytes = readFileSync(join(iccProfilesFolder, file));
    return {
      id: file,
      ...descriptions[file],
      bytes: bytes.length,
      // Bytes 8 and 9 of the header: 2 and 0x40 stand for 2.4.
      iccVersion: `${bytes[8]}.${bytes[9] >> 4}`,
      file,
      sha256: createHash('sha256').update(bytes).digest('hex'),
    };
  }),
});
