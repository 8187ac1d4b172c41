import type { ColorimeterEvent } from '../nativeModules/Colorimeter.types';
import type { Attempt } from './attempts';
import { type Clock, nextTask } from './Clock';
import { type Failure, failures } from './failures';

/** A search or connection, with what its events tell of it. */
export interface RunningAttempt {
  /** "expected" is the connection to an instrument that wakes up at some time; nobody watches it. */
  kind: 'search' | 'chosen' | 'expected';
  steps: Attempt;
  peripheralId?: string;
  /** Android: goes with every event of the attempt. */
  token?: string;
}

/** Runs one attempt at a time. Nothing more is heard of one that was stopped or replaced. */
export class AttemptRunner {
  private current?: RunningAttempt;

  constructor(
    private readonly clock: Clock,
    private readonly isBluetoothOn: () => boolean,
    private readonly onEvent: (event: ColorimeterEvent, attempt: RunningAttempt) => void,
    private readonly onEnd: (attempt: RunningAttempt, failure?: Failure) => void,
  ) {}

  get kind(): RunningAttempt['kind'] | undefined {
    return this.current?.kind;
  }

  get peripheralId(): string | undefined {
    return this.current?.peripheralId;
  }

  start(attempt: RunningAttempt): void {
    this.current = attempt;
    this.clock.notify();
    void this.run(attempt);
  }

  stop(): void {
    this.current = undefined;
    this.clock.notify();
  }

  /** Ends the running attempt from outside. */
  fail(failure: Failure): void {
    const attempt = this.current;
    this.stop();
    if (attempt) this.onEnd(attempt, failure);
  }

  private async run(attempt: RunningAttempt): Promise<void> {
    const isStopped = () => this.current !== attempt;
    const lacksBluetooth = () => attempt.kind !== 'expected' && !this.isBluetoothOn();

    await nextTask();
    let due = performance.now();
    while (!isStopped()) {
      if (lacksBluetooth()) return this.end(attempt, failures.bluetoothOff);
      const { done, value: step } = attempt.steps.next();
      if (done) return this.end(attempt, step);
      if ('name' in step) this.onEvent(step, attempt);
      else {
        const deadline = step.ms === undefined ? Number.POSITIVE_INFINITY : this.clock.after(step.ms, due);
        await this.clock.waitFor(() => isStopped() || lacksBluetooth() || !!step.until?.(), deadline);
        // Browsers slow the timers of hidden pages. A connection catches up; a search has nothing to catch up.
        due = attempt.kind === 'search' || step.until ? performance.now() : deadline;
      }
    }
  }

  private end(attempt: RunningAttempt, failure?: Failure): void {
    this.current = undefined;
    this.onEnd(attempt, failure);
  }
}
