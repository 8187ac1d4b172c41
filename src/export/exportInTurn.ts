let latest: Promise<void> = Promise.resolve();

/**
 * Runs one export after the other: two of the same name and day write to one path, and a file must be handed over
 * before the next takes its place. A failed export ends in silence.
 */
export function exportInTurn(write: () => Promise<void>): Promise<void> {
  latest = latest.then(write).catch(() => {});
  return latest;
}
