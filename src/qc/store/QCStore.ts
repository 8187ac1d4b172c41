/*
 * Joins the groups of operations into one flat object for a database. They share one `QCAccess`,
 * so all reach the same database, or none when `db` is null. Groups that build on others are
 * handed them, which sets the order: parts and run steps, then runs, then creation and standards.
 */
import type { Database } from '@/platform/database/types';
import { creationOperations } from './creationOperations';
import { downloadOperations } from './downloadOperations';
import { jobOperations } from './jobOperations';
import { partOperations } from './partOperations';
import { QCAccess } from './QCAccess';
import { runOperations } from './runOperations';
import { runStepOperations } from './runStepOperations';
import { standardOperations } from './standardOperations';
import { syncOperations } from './syncOperations';
import { treeOperations } from './treeOperations';

/** All operations on the quality-control records of one account's database. */
export function createQCStore(db: Database | null) {
  const access = new QCAccess(db);
  const samples = { ...partOperations(access), ...runStepOperations(access) };
  const records = { ...jobOperations(access), ...samples, ...runOperations(access, samples) };
  // Of two operations with the same name, the one spread later would win.
  return {
    db,
    ...records,
    ...creationOperations(access, records),
    ...standardOperations(access, records),
    ...treeOperations(access),
    ...syncOperations(access),
    ...downloadOperations(access),
  };
}

export type QCStore = ReturnType<typeof createQCStore>;
