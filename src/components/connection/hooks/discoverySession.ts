import { remoteLog } from '@/app/tracking/remoteLog';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';

let startedAt: number | null = null;

/** The search for instruments of the connect pages. */
export const discoverySession = {
  start(): void {
    startedAt = Date.now();
    AppConnectionManager.startDiscovery();
  },

  /** Reported whether or not a search was running. */
  stop(reason: 'appBackground' | 'unmount'): void {
    const durationMs = String(startedAt === null ? 0 : Date.now() - startedAt);
    remoteLog('info', 'Discovery session completed', { reason, durationMs });
    AppConnectionManager.stopDiscovery();
  },
};
