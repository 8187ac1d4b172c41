import { remoteLog } from '@/app/tracking/remoteLog';
import { messageOf } from './messageOf';
import type { SyncPass } from './SyncPass';

export interface Stage {
  /** As the log names it. */
  name: string;
  run(pass: SyncPass): Promise<unknown>;
  /** Logged when it fails, besides the message of its phase. */
  failure?: string;
}

/**
 * Runs the stages of a phase in their order and gives the names of those that failed. A failure doesn't keep the others
 * from running; a cancelled or outdated pass does.
 */
export async function runStages(
  pass: SyncPass,
  stages: readonly Stage[],
  report: (stage: string, error: string) => void,
): Promise<string[]> {
  const failed: string[] = [];
  for (const { name, run, failure } of stages) {
    if (pass.isCancelled || !pass.isCurrent()) break;
    try {
      await run(pass);
    } catch (cause) {
      // What was cancelled, or belongs to another account or package by now, has not failed.
      if (pass.isCancelled || (!pass.isCurrent() && !pass.isSilent)) break;
      const error = messageOf(cause);
      if (failure) remoteLog('error', failure, { error });
      report(name, error);
      failed.push(name);
    }
  }
  return failed;
}
