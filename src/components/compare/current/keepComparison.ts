import { Alerts } from '@/app/alerts/Alerts';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import { DataStore } from '@/datastore/DataStore';
import type { InspectionResult } from '@/datastore/records/InspectionResult';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { reduxIllumObs } from '@/instrument/reduxIllumObs';
import { CompareDeltaHelper } from '../CompareDeltaHelper';

/** A write that fails is tried once more. */
async function write(inspection: InspectionResult): Promise<void> {
  // Another account may have signed in before the second try.
  const { inspectionStore } = DataStore;
  try {
    await inspectionStore.insert(inspection);
  } catch (error) {
    appTracker.captureException(error);
    await inspectionStore.insertOrReplace(inspection).catch((failure) => {
      appTracker.captureException(failure);
      Alerts.NotSaved.show();
    });
  }
}

/**
 * Stores the current comparison once it is complete, unless it is one that the database has. Whoever sets a side calls
 * it, as no page may be open by then.
 */
export function keepComparison(): void {
  const { compare, colorNotation } = store.getState();
  const { currentStandard, currentSample, currentInspection } = compare;
  if (currentInspection || !currentStandard || !currentSample) return;
  const [illuminantMode, observerMode] = reduxIllumObs();
  const deltaHelper = new CompareDeltaHelper({
    standardWrapper: currentStandard,
    sampleWrapper: currentSample,
    illuminantMode,
    observerMode,
    deltaEType: colorNotation.deltaEType,
    targetBatch: reduxTargetBatch(),
  });
  if (deltaHelper.hasInvalidBatches) return;
  const inspection = deltaHelper.toInspectionResult();
  storeActions.setCurrentCompareInspection(inspection);
  storeActions.incrementSessionInspectionCount();
  void write(inspection);
}
