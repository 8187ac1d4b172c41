/** Settles in a later task. */
export const nextTask = () => new Promise<void>((next) => setTimeout(next, 0));

/** Lets simulated things take their time, and wakes those who wait for a change. */
export class Clock {
  /** Divides all times. */
  speed = 1;
  private readonly listeners = new Set<() => void>();

  subscribe(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Everyone who waits for a condition looks at it again. */
  notify = (): void => {
    for (const listener of [...this.listeners]) listener();
  };

  /** The time of `performance.now()` at which `ms` have passed since `start`. */
  after(ms: number, start = performance.now()): number {
    return start + ms / this.speed;
  }

  /** Settles when the condition holds, at the latest at the deadline. */
  waitFor(condition: () => boolean, deadline = Number.POSITIVE_INFINITY): Promise<void> {
    return new Promise((settle) => {
      const leftMs = deadline - performance.now();
      if (condition() || leftMs <= 0) return settle();
      const finish = () => {
        stopListening();
        clearTimeout(timer);
        settle();
      };
      const stopListening = this.subscribe(() => condition() && finish());
      const timer = Number.isFinite(leftMs) ? setTimeout(finish, leftMs) : undefined;
    });
  }

  wait(ms: number): Promise<void> {
    return this.waitFor(() => false, this.after(ms));
  }
}
