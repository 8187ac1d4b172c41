import { keyValue } from '@/platform/keyValue';

/** In milliseconds, before an instrument has scanned. */
export const DEFAULT_DURATION = 4500;

const keyOf = (serial: string) => `scan_duration_${serial}`;

/** How long the next scan will take, in milliseconds, as the last one of that instrument says. */
export async function getScanDuration(serial?: string | null): Promise<number> {
  const stored = serial ? await keyValue.get(keyOf(serial)).catch(() => null) : null;
  const ms = Number.parseInt(stored ?? '', 10);
  return ms > 0 ? ms : DEFAULT_DURATION;
}

/** Never fails. */
export async function setScanDuration(serial: string | undefined, ms: number): Promise<void> {
  if (serial && ms > 0) await keyValue.set(keyOf(serial), String(Math.round(ms))).catch(() => {});
}
