import { currentSession } from '@/account/currentSession';
import type { ColorReading } from '@/color/ColorReading';
import { uuid } from '@/platform/ids/identifiers';
import { instrumentEnvironment } from '../environment';

/** What one attempt to calibrate an instrument came to. */
export interface CalibrationRecord {
  /** Stays the same when the record is sent again later. */
  _id: string;
  /** The readings that were taken, also by a failed attempt. */
  scans: readonly ColorReading[];
  /** Nothing after a success. */
  error_code?: string;
}

/** Tells the cloud, or keeps the record for the next sync. Never fails, so nobody needs to wait for it. */
export async function recordCalibration(attempt: Omit<CalibrationRecord, '_id'>): Promise<void> {
  const { calibrationReports } = instrumentEnvironment();
  const record = { _id: uuid(), ...attempt };
  const session = currentSession();
  try {
    const { failed } = await calibrationReports.upload(record);
    if (failed === 0) return;
  } catch {
    // Kept below.
  }
  // The database that is open now may be another account's.
  if (session.isCurrent()) await calibrationReports.keep(record).catch(() => {});
}
