/*
 * Describes a collection to the sync as a table that can be merged: how rows and cloud documents
 * become records and back, and how the versions of one record become one. Each merge starts field
 * by field with the rules of the collection. Runs and the samples of runs then get a second step,
 * since their fields depend on each other.
 */
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { CloudTable } from '@/datastore/sync/merge/CloudTable';
import { mergeFields, type Versions } from '@/datastore/sync/merge/mergeFields';
import type { JsonRecord } from '@/lib/json';
import { mergeRunSteps } from '../../records/mergeRunSteps';
import type { QCBaseModel } from '../../records/QCBaseModel';
import { QCJobRun } from '../../records/QCJobRun';
import { QCJobRunStep } from '../../records/QCJobRunStep';
import type { QCCollection } from '../../store/qcCollections';
import { writeMerged } from '../../store/writeRecords';

/** Is told of samples that had no room beside those of others. */
type NoteSurplus = (runStep: QCJobRunStep) => void;

/** Once a run is finished, only somebody who knows that can delete it. */
function mergeRun({ own, theirs }: Versions, merged: JsonRecord): JsonRecord {
  const runs = [own, theirs].map((side) => QCJobRun.fromAppDataJSON(side));
  const finished = runs.filter(({ wasFinished }) => wasFinished);
  if (finished.length === 0) return merged;
  // Only finished sides decide, and one deletion among them is enough. If an unfinished own run is
  // deleted and the finished one in the cloud is not, isDeleted becomes 0, whatever the fields
  // gave; if both are finished and one is deleted, it becomes 1.
  return { ...merged, isDeleted: Number(finished.some(({ isDeleted }) => isDeleted)) };
}

function mergeRunStep({ base, own, theirs }: Versions, merged: JsonRecord, noteSurplus: NoteSurplus) {
  const read = (side: JsonRecord) => QCJobRunStep.fromAppDataJSON(side);
  // Without an agreed version base stays empty instead of being read as a record.
  const sides = { base: base && read(base), own: read(own), theirs: read(theirs) };
  const { runStep, surplus } = mergeRunSteps(read(merged), sides);
  if (surplus > 0) noteSurplus(runStep);
  return runStep.toAppDataJSON();
}

/** A collection as several phones change it. */
export function cloudTableOf<Item extends QCBaseModel>(
  collection: QCCollection<Item>,
  noteSurplus: NoteSurplus,
): CloudTable<Item> {
  const { table, mergeRules, fromDBRow, toRow, fromAppDataJSON } = collection;
  return {
    name: table,
    fromRow: fromDBRow,
    toRow,
    fromDocument: fromAppDataJSON,
    toDocument: (record) => record.toAppDataJSON(),
    merge(versions) {
      const merged = mergeFields(versions, mergeRules);
      if (table === QCTable.jobRuns) return mergeRun(versions, merged);
      return table === QCTable.jobRunSteps ? mergeRunStep(versions, merged, noteSurplus) : merged;
    },
    write: (connection, rows) => writeMerged(connection, table, rows),
  };
}
