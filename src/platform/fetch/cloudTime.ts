/** The header names whole seconds, and an answer takes a while to come. */
const toleranceMs = 5000;

/** By how much the phone's clock is slow. */
let errorMs = 0;

const isError = (ms: number) => Math.abs(ms) >= toleranceMs;

/** To be called with the `Date` header of an answer that no cache can have kept, and the phone's time when it came. */
export function noteCloudTime(date: string | null, receivedAt: number): void {
  const found = Date.parse(date ?? '') - receivedAt;
  // Else the time would jump back after nearly each answer.
  if (isError(found - errorMs)) errorMs = isError(found) ? found : 0;
}

/**
 * Now, by the clock that all phones of an account share, in milliseconds since 1970. Of two changes the later one counts,
 * and a phone's own clock may be off by minutes.
 */
export const cloudNow = (): number => Date.now() + errorMs;
