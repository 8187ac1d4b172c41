import { files } from '@/platform/files';
import { host } from '@/platform/host';

/** Earlier versions left this file on Android. */
export async function cleanupLegacyDiagnostics(): Promise<void> {
  if (host.os !== 'android') return;
  await files.remove(`${files.documents}/posthog-diagnostic-outbox-v1`).catch(() => {});
}
