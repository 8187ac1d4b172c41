/** What others have changed since the cloud was last asked, an upload overwrites. */
export const longestTrustMs = 5000;

/** Else nothing would ever go up on a slow network. */
const mostQuestions = 3;

/**
 * Asks the cloud what others have changed, and again where the answer is late: the phone may have slept until then. Gives
 * the time of the last question.
 */
export async function askInTime(ask: () => Promise<unknown>): Promise<number> {
  for (let count = 1; ; count++) {
    const askedAt = Date.now();
    await ask();
    if (Date.now() - askedAt <= longestTrustMs || count === mostQuestions) return askedAt;
  }
}
