const delaysMs = [0, 1000, 3000, 5000];

/** Waits longer from one attempt to the next. */
export class ReconnectTimer {
  reconnectAttempt = 0;
  private reconnectTimeout?: ReturnType<typeof setTimeout>;

  schedule(reconnect: () => void): void {
    this.cancel();
    const delayMs = delaysMs[Math.min(this.reconnectAttempt, delaysMs.length - 1)];
    this.reconnectTimeout = setTimeout(() => {
      reconnect();
      this.reconnectAttempt++;
    }, delayMs);
    // A second loss before the immediate attempt could start must wait.
    if (delayMs === 0) this.reconnectAttempt++;
  }

  cancel(): void {
    clearTimeout(this.reconnectTimeout);
  }

  /** After a success. */
  reset(): void {
    this.cancel();
    this.reconnectAttempt = 0;
  }
}
