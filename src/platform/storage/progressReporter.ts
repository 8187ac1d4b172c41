import type { DownloadProgress } from '../files/types';

const shortestPauseMs = 100;

/** The listener hears of the first bytes at once, then not too often, and of the end. */
export function progressReporter(onProgress?: (progress: DownloadProgress) => void) {
  let reportedAt = Number.NEGATIVE_INFINITY;
  return (progress: DownloadProgress): void => {
    const now = performance.now();
    if (now - reportedAt < shortestPauseMs && progress.written !== progress.total) return;
    reportedAt = now;
    onProgress?.(progress);
  };
}
