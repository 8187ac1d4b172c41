import { withDeadline } from './withDeadline';

/** Fails when the request has lost its instrument or its time. Call it after each wait. */
export type StageCheck = () => void;

interface ScanLifecycleRequest<Result> {
  prepare(stageCheck: StageCheck): Promise<void>;
  capture(stageCheck: StageCheck): Promise<Result>;
  /** Whether the request's instrument is still the connected one. */
  isCurrentDevice(): boolean;
  preparationTimeoutMs: number;
  timeoutError: unknown;
  disconnectedError: unknown;
  busyError: unknown;
}

/** Lets one scan run at a time, from its preparation to its result. */
export class ScanRequestLifecycle {
  private active?: Pick<ScanLifecycleRequest<unknown>, 'isCurrentDevice'>;

  /** A scan whose instrument is gone may never answer, and holds up no other. */
  get isScanning(): boolean {
    return this.active?.isCurrentDevice() ?? false;
  }

  async run<Result>(request: ScanLifecycleRequest<Result>): Promise<Result> {
    if (this.isScanning) throw request.busyError;
    this.active = request;
    const stageCheck = () => {
      if (!request.isCurrentDevice()) throw request.disconnectedError;
      if (this.active !== request) throw request.timeoutError;
    };
    try {
      await withDeadline(request.prepare(stageCheck), request.preparationTimeoutMs, request.timeoutError);
      stageCheck();
      const result = await request.capture(stageCheck);
      stageCheck();
      return result;
    } finally {
      if (this.active === request) this.active = undefined;
    }
  }
}
