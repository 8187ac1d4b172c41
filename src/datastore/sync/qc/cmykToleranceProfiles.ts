import { downloadCmykProfile } from '@/color/cmyk/cmykProfile';
import type { PartOutline } from '@/qc/records/outlines';
import type { QCStore } from '@/qc/store/QCStore';

export function cmykProfileIdsForSteps(parts: readonly Pick<PartOutline, 'settings'>[]): string[] {
  const entries = parts.flatMap(({ settings }) => settings.tolerances);
  const ids = entries.flatMap((entry) => (entry.kind === 'cmyk' && entry.profileId) || []);
  return [...new Set(ids)].sort();
}

/** Lets limits for CMYK be judged offline, also in parts that came from the cloud. */
export async function downloadMissingCmykToleranceProfiles(store: QCStore): Promise<void> {
  for (const id of cmykProfileIdsForSteps(await store.fetchPartOutlines())) {
    await downloadCmykProfile(id).catch(() => {}); // The next pass tries again.
  }
}
