/**
 * Has uploads share no network, as a weak one is too slow for two at once. One may fail without the others; the first
 * failure is thrown in the end.
 */
export async function oneByOne(uploads: readonly (() => Promise<unknown>)[]): Promise<void> {
  const failures: unknown[] = [];
  for (const upload of uploads) await upload().catch((error) => failures.push(error));
  if (failures.length > 0) throw failures[0];
}
