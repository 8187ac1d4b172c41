const longestRestMs = 30 * 60 * 1000;

/** By item, when the service failed at its picture for the first time and for the last. */
const failures = new Map<string, { first: number; last: number }>();

/**
 * A picture is sent whole also to a service that has a fault. So after a failure it rests as long again as the service has
 * failed at it.
 */
export const restingPictures = {
  has(uuid: string): boolean {
    const failure = failures.get(uuid);
    if (!failure) return false;
    const { first, last } = failure;
    // Somebody may set the clock back.
    return Math.abs(Date.now() - last) < Math.min(last - first, longestRestMs);
  },
  noteFailure(uuid: string): void {
    const now = Date.now();
    failures.set(uuid, { first: failures.get(uuid)?.first ?? now, last: now });
  },
  wakeAll: (): void => failures.clear(),
};
