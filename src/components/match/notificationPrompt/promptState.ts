import { toNumber, toRecord } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';

/** How the user has answered when asked to allow notices. */
export interface NotificationPromptState {
  declinedCount: number;
  accepted: boolean;
  /** Milliseconds since 1970. Also set when the user declines. */
  lastShownAt: number | null;
  launchCountAtLastShow: number;
  /** The system asks only once; afterwards its settings decide. */
  osPromptShown: boolean;
}

const storageKey = 'notification_prompt_data';
const restMs = 7 * 24 * 60 * 60 * 1000;

/** Fails when nobody can read the record. */
export async function fetchNotificationPromptState(): Promise<NotificationPromptState> {
  const stored = toRecord(JSON.parse((await keyValue.get(storageKey)) ?? '{}'));
  return {
    declinedCount: toNumber(stored.declinedCount) ?? 0,
    accepted: stored.accepted === true,
    lastShownAt: toNumber(stored.lastShownAt) ?? null,
    launchCountAtLastShow: toNumber(stored.launchCountAtLastShow) ?? 0,
    osPromptShown: stored.osPromptShown === true,
  };
}

let latest: Promise<unknown> = Promise.resolve();

/** One after the other: a quick answer must not overwrite that the question was shown, nor get lost to it. */
function update(change: (state: NotificationPromptState) => Partial<NotificationPromptState>): Promise<void> {
  const updated = latest.then(async () => {
    const state = await fetchNotificationPromptState();
    await keyValue.set(storageKey, JSON.stringify({ ...state, ...change(state) }));
  });
  latest = updated.catch(() => {});
  return updated;
}

export const markPromptShown = (launches: number) =>
  update(() => ({ lastShownAt: Date.now(), launchCountAtLastShow: launches }));

export const markPromptDeclined = (launches: number) =>
  update(({ declinedCount }) => ({
    declinedCount: declinedCount + 1,
    lastShownAt: Date.now(),
    launchCountAtLastShow: launches,
  }));

export const markOsPromptShown = () => update(() => ({ osPromptShown: true }));

export const markPromptAccepted = () => update(() => ({ accepted: true, osPromptShown: true }));

/** For a user who has allowed notices once and switched them off since. */
export const resetPromptForReEngagement = () =>
  update(() => ({ accepted: false, declinedCount: 1, lastShownAt: Date.now() }));

export function shouldShowPrompt({ accepted, declinedCount, lastShownAt }: NotificationPromptState): boolean {
  if (accepted) return false;
  return declinedCount === 0 || !lastShownAt || Date.now() - lastShownAt >= restMs;
}
