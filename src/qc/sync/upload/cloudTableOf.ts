import type { CloudTable } from '@/datastore/sync/merge/CloudTable';
import { mergeFields, type Versions } from '@/datastore/sync/merge/mergeFields';
import { isSameJSON, type JsonRecord, toList, toRecord } from '@/platform/json';
import type { QCBaseModel } from '../../records/QCBaseModel';
import { QCJobRunStep } from '../../records/QCJobRunStep';
import { type QCCollection, qcCollections } from '../../store/qcCollections';
import { writeMerged } from '../../store/writeRecords';
import { keepMeasuredRuns } from './keepMeasuredRuns';
import { mergeSamples } from './mergeSamples';

/** Is told of samples that had no room beside those of others. */
type NoteSurplus = (runStep: QCJobRunStep) => void;

const scansOf = (runStep?: JsonRecord) => toList(toRecord(runStep?.colorSample).scans);

function mergeRunStep(versions: Versions, merged: JsonRecord, noteSurplus: NoteSurplus): JsonRecord {
  const { base, sent, own, theirs } = versions;
  const runStep = QCJobRunStep.fromAppDataJSON(merged);
  const { slots, surplus } = mergeSamples(
    { base: scansOf(base), sent: sent && scansOf(sent), own: scansOf(own), theirs: scansOf(theirs) },
    runStep.settings.numberOfSampleScans,
  );
  if (surplus > 0) noteSurplus(runStep);
  const samples = runStep.with({ _colorSampleJSON: JSON.stringify({ scans: slots }) }).colorSampleScans;
  // By their times other phones tell versions apart.
  const isNew = [own, theirs].every((side) => !isSameJSON(slots, scansOf(side)));
  const locallyUpdatedAt = runStep.locallyUpdatedAt + Number(isNew);
  return runStep.with({ colorSampleScans: samples, locallyUpdatedAt }).toAppDataJSON();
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
    beforeMerge: isOfRunSteps ? keepMeasuredRuns : undefined,
  };
}
