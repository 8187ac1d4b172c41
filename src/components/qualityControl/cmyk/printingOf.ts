import type { ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import type { CmykSelection } from './CmykProfileIntentChooser';

/** How an entry turns colours into ink; nothing while it doesn't say so in full. */
export function printingOf(entry: ToleranceEntry): CmykSelection | undefined {
  if (entry.kind !== 'cmyk' || !entry.profileId || !entry.intent) return undefined;
  return { profileId: entry.profileId, intent: entry.intent };
}
