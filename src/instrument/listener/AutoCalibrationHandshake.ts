function signal<Value>() {
  let send!: (value: Value) => void;
  const promise = new Promise<Value>((resolve) => {
    send = resolve;
  });
  return { promise, send };
}

/** Lets reports wait for the automatic calibration of their instrument: for its result, or until all is done. */
export class AutoCalibrationHandshake {
  finished = false;
  private readonly result = signal<boolean>();
  private readonly end = signal<void>();

  /** Whether it succeeded. */
  readonly promise = this.result.promise;
  readonly completion = this.end.promise;

  /** The first result counts. */
  settle(isSuccess: boolean): void {
    this.result.send(isSuccess);
  }

  finish(): void {
    this.finished = true;
    this.end.send();
  }
}
