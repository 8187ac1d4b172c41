import type { DownloadProgress } from '../files.types';

const shortestPauseMs = 100;

/** Counts the bytes that arrive; the listener hears of the first ones at once, then not too often, and of the end. */
export function progressReporter(
  total: number | undefined,
  onProgress?: (progress: DownloadProgress) => void,
): (byteCount: number) => void {
  let written = 0;
  let reportedAt = Number.NEGATIVE_INFINITY;
  return (byteCount) => {
    written += byteCount;
    const now = performance.now();
    if (now - reportedAt < shortestPauseMs && written !== total) return;
    reportedAt = now;
    onProgress?.({ written, total });
  };
}
