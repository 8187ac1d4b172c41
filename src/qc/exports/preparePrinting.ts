import { prepareCmykProfile } from '@/color/cmyk/cmykProfile';
import { waitAtMost } from '@/lib/waitAtMost';
import type { QCJob } from '../records/QCJob';
import { cmykProfileIdsForSteps } from '../settings/cmykProfileIds';
import type { QCJobStepSettings } from '../settings/QCJobStepSettings';

const longestWaitMs = 10_000;

/** Without its profile a limit for CMYK is "Incomplete". One that can't be had holds nothing up. */
export async function preparePrinting(
  { settings: { colorFormat, cmykProfile } }: QCJob,
  judged: readonly { settings: QCJobStepSettings }[],
): Promise<void> {
  const ids = new Set(cmykProfileIdsForSteps(judged));
  if (colorFormat === 'cmyk' && cmykProfile) ids.add(cmykProfile);
  await waitAtMost(longestWaitMs, Promise.allSettled([...ids].map(prepareCmykProfile)));
}
