import type { CloudTable } from '@/datastore/sync/merge/CloudTable';
import { mergeFields, type Versions } from '@/datastore/sync/merge/mergeFields';
import { type JsonRecord, toRecord } from '@/lib/json';
import { areDiscardedScans, isDiscarded } from '../../records/isDiscarded';
import { mergeSamples } from '../../records/mergeSamples';
import type { QCBaseModel } from '../../records/QCBaseModel';
import { QCJobRunStep } from '../../records/QCJobRunStep';
import { type QCCollection, qcCollections } from '../../store/qcCollections';
import { writeMerged } from '../../store/writeRecords';

/** Is told of samples that had no room beside those of others. */
type NoteSurplus = (runStep: QCJobRunStep) => void;

const samplesOf = (runStep?: JsonRecord) => toRecord(runStep?.colorSample);

function mergeRunStep(versions: Versions, merged: JsonRecord, noteSurplus: NoteSurplus): JsonRecord {
  const { base, own, theirs } = versions;
  const discarded = [theirs, own].find((side) => areDiscardedScans(QCJobRunStep.fromAppDataJSON(side)));
  if (discarded) return discarded;
  const runStep = QCJobRunStep.fromAppDataJSON(merged);
  const samples = mergeSamples(
    { base: samplesOf(base), own: samplesOf(own), theirs: samplesOf(theirs) },
    runStep.settings.numberOfSampleScans,
  );
  if (samples.surplus > 0) noteSurplus(runStep);
  const changed = runStep.withSamples(samples);
  const { filledSlots } = changed;
  return changed
    .with({ isDeleted: Number(isDiscarded(changed, [{ isDeleted: 0, filledSlots }])) })
    .toAppDataJSON();
}

/** A collection as several phones change it. */
export function cloudTableOf<Item extends QCBaseModel>(
  collection: QCCollection<Item>,
  noteSurplus: NoteSurplus,
): CloudTable<Item> {
  const { table, mergeRules, fromDBRow, toRow, fromAppDataJSON } = collection;
  const isOfRunSteps = table === qcCollections.jobRunSteps.table;
  return {
    name: table,
    fromRow: fromDBRow,
    toRow,
    fromDocument: fromAppDataJSON,
    toDocument: (record) => record.toAppDataJSON(),
    merge(versions) {
      const merged = mergeFields(versions, mergeRules);
      return isOfRunSteps ? mergeRunStep(versions, merged, noteSurplus) : merged;
    },
    write: (connection, rows) => writeMerged(connection, table, rows),
  };
}
