import { waitAtMost } from '@/lib/waitAtMost';

/**
 * Keeps downloads from writing while runs are created, and runs from being created out of a job that is half written.
 * Each begin that succeeds needs its end, also when the work in between fails.
 */
export class QCSyncCoordinator {
  private activeRunCreations = 0;
  private downsyncActive = false;
  private waiters: (() => void)[] = [];

  get isDownsyncActive(): boolean {
    return this.downsyncActive;
  }

  tryBeginRunCreation(): boolean {
    if (this.downsyncActive) return false;
    this.activeRunCreations++;
    return true;
  }

  async beginRunCreationWhenReady(): Promise<void> {
    while (!this.tryBeginRunCreation()) await this.nextEnd();
  }

  endRunCreation(): void {
    this.activeRunCreations = Math.max(0, this.activeRunCreations - 1);
    if (this.activeRunCreations === 0) this.wake();
  }

  tryBeginDownsync(): boolean {
    if (this.downsyncActive || this.activeRunCreations > 0) return false;
    this.downsyncActive = true;
    return true;
  }

  /** False when it takes too long. */
  async beginDownsyncWhenReady(timeoutMs = 15_000): Promise<boolean> {
    const deadline = Date.now() + timeoutMs;
    while (!this.tryBeginDownsync()) {
      const leftMs = deadline - Date.now();
      if (leftMs <= 0) return false;
      await waitAtMost(leftMs, this.nextEnd());
    }
    return true;
  }

  endDownsync(): void {
    this.downsyncActive = false;
    this.wake();
  }

  private nextEnd(): Promise<void> {
    return new Promise((resolve) => this.waiters.push(resolve));
  }

  private wake(): void {
    for (const resolve of this.waiters.splice(0)) resolve();
  }
}

export const qcSyncCoordinator = new QCSyncCoordinator();
