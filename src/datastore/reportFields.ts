/*
 * Builds the fields that reports share: where they were made and when.
 */
import type { ColorReading } from '@/color/ColorReading';
import type { Scan } from '@/color/Scan';
import { nowISO } from '@/i18n/dates';
import { host } from '@/platform/host';

export type ReportedScan = Scan | ColorReading;

/**
 * A version such as "5.1.0-beta" is cut to "5.1.0".
 */
export const creator = () => ({ os: host.os, appVersionCreator: host.appVersion.split('-', 1)[0] });

export function createdNow() {
  const now = nowISO();
  return { locallyCreatedAt: now, locallyUpdatedAt: now };
}
