import { remoteLog } from '@/app/tracking/remoteLog';
import { messageOf } from './messageOf';
import { findLost } from './returnLost';
import type { SyncPass } from './SyncPass';

export interface Stage {
  /** As the log names it. */
  name: string;
  run(pass: SyncPass): Promise<unknown>;
  /** Logged when it fails, besides the message of its phase. */
  failure?: string;
}

/**
 * Comes before each other stage: one answer may fail, or the phone sleep, and older versions that other phones have
 * brought back would replace what is here. Most times the pass knows it already.
 */
const lookForLosses: Stage = { name: 'lost', run: findLost, failure: 'Search for lost records failed' };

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
  for (const { name, run, failure } of stages.flatMap((stage) => [lookForLosses, stage])) {
    if (pass.isCancelled || !pass.isCurrent()) break;
    try {
      await run(pass);
    } catch (cause) {
      // What was cancelled, or belongs to another account or package by now, has not failed.
      if (pass.isCancelled || (!pass.isCurrent() && !pass.isSilent)) break;
      if (failed.includes(name)) continue;
      const error = messageOf(cause);
      if (failure) remoteLog('error', failure, { error });
      report(name, error);
      failed.push(name);
    }
  }
  return failed;
}
