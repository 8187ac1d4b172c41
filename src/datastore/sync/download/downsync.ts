/*
 * Puts the download stages of a pass in order and hands them to `runStages`, which gives the names
 * of those that failed. The first scans lead, followed by the lists of the synced services, then
 * folders, remaining scans and inspections, and last the services' other downloads. The stages
 * declared here answer whether they brought anything, and a yes sets the sync time in the app's
 * state.
 */
import { storeActions } from '@/app/state/storeActions';
import { remoteLog } from '@/app/tracking/remoteLog';
import { datastoreEnvironment } from '../../environment';
import { InspectionResult } from '../../records/InspectionResult';
import { runStages, type Stage } from '../runStages';
import { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { downloadAndSaveEntities } from './downloadPaged';
import { downsyncPalettesAndItems } from './downsyncPalettes';
import { downsyncScansFirstBatch, downsyncScansRemaining } from './downsyncScans';

/** How many a new phone gets; older ones stay in the cloud. */
const mostInspections = 100;

async function downsyncInspections(pass: SyncPass): Promise<boolean> {
  const { baseStore, inspectionStore } = pass.stores;
  // Asked before the download, because that sets the cursor this answer depends on.
  const isNewPhone = !(await pass.wait(SyncKey.Inspections.hasSyncedBefore()));
  // With the latest change first, the cursor moves only after the last page, so an interrupted
  // download starts over. A new phone gets at most five full pages of 20.
  const count = await downloadAndSaveEntities(pass, {
    collection: 'app_inspections',
    cursor: SyncKey.Inspections,
    fromJSON: (document) => InspectionResult.fromAppDataJSON(document),
    save: async (inspections) => {
      // Stored silently, so that the event below announces the page once.
      await inspectionStore.bulkInsertOrReplace(inspections, { silent: true });
      baseStore.eventEmitter.emit('inspections_updated', 'remote');
    },
    sort: ['updatedAt:-1'],
    quickSyncMode: true,
    maxItems: isNewPhone ? mostInspections : undefined,
  });
  return count > 0;
}

interface Download extends Stage {
  /** Answers whether it has brought anything. */
  run(pass: SyncPass): Promise<boolean>;
}

/** A new phone shows its latest scans before all else. */
const firstDownload: Download = {
  name: 'scans-first-batch',
  run: downsyncScansFirstBatch,
  failure: 'Downsync scans first batch failed',
};

const downloads: Download[] = [
  { name: 'palettes', run: downsyncPalettesAndItems, failure: 'Downsync palettes failed' },
  { name: 'scans-remaining', run: downsyncScansRemaining, failure: 'Downsync scans remaining failed' },
  { name: 'inspections', run: downsyncInspections },
];

/** Brings what changed in the cloud. Gives the names of the stages that failed. */
export function downsync(pass: SyncPass): Promise<string[]> {
  // Taken before the stages run, so that the sync time doesn't claim what changed in the cloud
  // meanwhile.
  const startedAt = new Date();
  const toStage = ({ run, ...stage }: Download): Stage => ({
    ...stage,
    run: async () => {
      // A stage that throws or brings nothing leaves the sync time as it was.
      if (await run(pass)) storeActions.setAppDataSynced(startedAt);
    },
  });
  // Their pages have events of their own.
  const services = datastoreEnvironment().syncedServices;
  const stages = [
    toStage(firstDownload),
    ...services.flatMap(({ lists = [] }) => lists),
    ...downloads.map(toStage),
    ...services.flatMap((service) => service.downloads),
  ];
  return runStages(pass, stages, (stage, error) =>
    remoteLog('error', 'Downsync stage failed', { stage, error }),
  );
}
