/*
 * Follows one connection attempt through the states given to enter. The first start state sets the
 * clock and drops what was left from before; later states lengthen the path. The fetching of the
 * instrument's data is timed beside it with a start time of its own. Read path, durationMs and
 * successProperties before calling end, which clears the start time and the path.
 */
import { ConnectionState } from '@/app/state/ConnectionState';

const {
  CONNECTING_TO_SAVED,
  DEVICE_DISCOVERY,
  DEVICE_CONNECTION,
  FETCHING_CALIBRATION,
  DEVICE_READY,
  AWAITING_WHITEPOINT_CALIBRATION,
  DISCONNECTED,
} = ConnectionState;

const isStart = (state: ConnectionState) =>
  state === CONNECTING_TO_SAVED || state === DEVICE_DISCOVERY || state === DEVICE_CONNECTION;

/** Measures the way to a ready instrument, for the analytics service. Times are milliseconds since 1970. */
export class ConnectionAttempt {
  /** Begun by the app itself: nobody gave up, and nobody waited. */
  isAutoConnect = false;
  autoCalibrationSuccess?: boolean;
  private connectionAttemptStartTime?: number;
  private connectionAttemptStates: ConnectionState[] = [];
  private annDownloadStartTime?: number;
  private alignmentDataDurationMs?: number;
  private alignmentDataSuccess?: boolean;

  get isRunning(): boolean {
    return this.connectionAttemptStartTime !== undefined;
  }

  enter(state: ConnectionState, now = Date.now()): void {
    // A further start state during a running attempt only lengthens the path: discovery followed
    // by connection is one attempt with a stateCount of 2.
    this.connectionAttemptStates.push(state);
    if (!this.isRunning && isStart(state)) {
      this.connectionAttemptStartTime = now;
      this.connectionAttemptStates = [state];
      this.alignmentDataDurationMs = undefined;
      this.alignmentDataSuccess = undefined;
      this.autoCalibrationSuccess = undefined;
    }
    this.measureDownload(state, now);
  }

  /**
   * The auto-connect flag is reset here and not in enter, so it can be set before the first state
   * comes.
   */
  end(): void {
    this.connectionAttemptStartTime = undefined;
    this.connectionAttemptStates = [];
    this.autoCalibrationSuccess = undefined;
    this.isAutoConnect = false;
  }

  path() {
    const states = this.connectionAttemptStates;
    return { statesTraversed: states.join(','), stateCount: String(states.length) };
  }

  /**
   * Gives 0 while no attempt runs.
   */
  durationMs(now = Date.now()): number {
    return now - (this.connectionAttemptStartTime ?? now);
  }

  successProperties() {
    const { alignmentDataDurationMs, alignmentDataSuccess, autoCalibrationSuccess } = this;
    const isMeasured = alignmentDataDurationMs !== undefined;
    const texts = {
      outcome: 'success',
      connectionType: this.isAutoConnect ? 'auto_connect' : 'user_initiated',
      ...this.path(),
      ...(isMeasured && { alignmentDataSuccess: String(alignmentDataSuccess) }),
      ...(autoCalibrationSuccess !== undefined && { autoCalibrationSuccess: String(autoCalibrationSuccess) }),
    };
    return { texts, numbers: isMeasured ? { alignmentDataDurationMs } : {} };
  }

  /** The phone fetches the data of an instrument while it connects. */
  private measureDownload(state: ConnectionState, now: number): void {
    // Only the first fetching state counts: fetching at 1000 and again at 1500, then ready at
    // 3000, gives 2000 ms.
    if (state === FETCHING_CALIBRATION) this.annDownloadStartTime ??= now;
    if (this.annDownloadStartTime === undefined) return;
    const isDone = state === DEVICE_READY || state === AWAITING_WHITEPOINT_CALIBRATION;
    // Any other state leaves the measurement open. A disconnection or a new try with the saved
    // instrument closes it as failed.
    if (!isDone && state !== DISCONNECTED && state !== CONNECTING_TO_SAVED) return;
    this.alignmentDataDurationMs = now - this.annDownloadStartTime;
    this.alignmentDataSuccess = isDone;
    this.annDownloadStartTime = undefined;
  }
}
