/*
 * Groups run steps by the uuid of their run, in their given order; a run without steps has no key.
 */
import type { RunStepOutline } from '../records/outlines';

export function runStepsByRun(runSteps: readonly RunStepOutline[]): Map<string, RunStepOutline[]> {
  const byRun = new Map<string, RunStepOutline[]>();
  for (const runStep of runSteps) {
    const others = byRun.get(runStep.jobRunUUID);
    if (others) others.push(runStep);
    else byRun.set(runStep.jobRunUUID, [runStep]);
  }
  return byRun;
}
