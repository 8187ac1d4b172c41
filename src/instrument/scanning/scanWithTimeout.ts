import { host } from '@/platform/host';
import { ErrorCodes } from '../ErrorCodes';
import { withDeadline } from './withDeadline';

const scanLimitMs = 30_000;

export class ScanTimeoutError extends Error {
  override readonly name = 'Scan Timeout';
  readonly code = ErrorCodes.SoftwareScanTimeout;

  constructor() {
    super('Scan timeout has elapsed, please try again.');
  }
}

/** On ios an instrument may never answer. There the wait for a scan ends, though not the scan. */
export const scanWithTimeout = <Result>(scan: Promise<Result>): Promise<Result> =>
  host.os === 'ios' ? withDeadline(scan, scanLimitMs, new ScanTimeoutError()) : scan;
