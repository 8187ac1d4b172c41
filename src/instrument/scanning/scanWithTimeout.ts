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

/** An instrument may never answer. The wait for it ends then, though not what it does. */
export const scanWithTimeout = <Result>(scan: Promise<Result>): Promise<Result> =>
  withDeadline(scan, scanLimitMs, new ScanTimeoutError());
