import { remoteLog } from '@/app/tracking/remoteLog';
import { datastoreEnvironment } from '../../environment';
import { appData } from '../appData/appData';
import { searchCopies } from '../appData/searches';
import { downsyncFolderScans } from '../download/downsyncFolderScans';
import { AWSPubSub } from '../realtime/AWSPubSub';
import { runStages, type Stage } from '../runStages';
import type { SyncPass } from '../SyncPass';
import { failWhenRefused, retryRefused } from './refusedRecords';
import { uploadImgs } from './uploadImgs';
import { uploadRows } from './uploadRows';
import { upsyncPalettes } from './upsyncPalettes';
import { upsyncCalibrations, upsyncVerifications } from './upsyncReports';
import { upsyncScans } from './upsyncScans';

/** With or without their pictures. */
async function upsyncItems(pass: SyncPass): Promise<void> {
  const { paletteItemStore } = pass.stores;
  await uploadRows(pass, paletteItemStore, await pass.wait(paletteItemStore.getUploadable()), {
    search: searchCopies.paletteItems,
    send: appData.uploadPaletteItems,
  });
}

async function uploadInspections(pass: SyncPass): Promise<void> {
  const { inspectionStore } = pass.stores;
  const inspections = await pass.wait(inspectionStore.getAllUnsynced());
  await uploadRows(pass, inspectionStore, inspections, {
    search: searchCopies.inspections,
    send: appData.uploadInspections,
  });
}

/** Two devices that told each other of every pass would wake each other without end. */
async function notifyDevices(pass: SyncPass): Promise<void> {
  if (!pass.isAnswer || pass.hasUploaded) await AWSPubSub.appDataActions.sync();
}

/** Items follow their scans, which the phone may have to fetch before it can change them, and folders their items. */
const stages: Stage[] = [
  { name: 'retry-refused', run: retryRefused },
  { name: 'folder-scans', run: downsyncFolderScans, failure: 'Downsync scans of folders failed' },
  { name: 'scans', run: upsyncScans, failure: 'Upsync scans failed' },
  { name: 'palette-items', run: upsyncItems, failure: 'Upsync palette items failed' },
  { name: 'palettes', run: upsyncPalettes, failure: 'Upsync palettes failed' },
  { name: 'calibrations', run: upsyncCalibrations, failure: 'Upsync calibrations failed' },
  { name: 'verifications', run: upsyncVerifications, failure: 'Upsync verifications failed' },
  { name: 'inspections', run: uploadInspections, failure: 'Upsync inspections failed' },
  { name: 'refused', run: failWhenRefused },
];

const report = (stage: string, error: string) => remoteLog('warn', 'Upsync stage failed', { stage, error });

/** Sends what changed on this phone, but for pictures. Gives the names of the stages that failed. */
export function upsync(pass: SyncPass): Promise<string[]> {
  const others = datastoreEnvironment().syncedServices.flatMap(({ uploads }) => uploads);
  return runStages(pass, [...stages, ...others, { name: 'pubsub', run: notifyDevices }], report);
}

/**
 * For after the pass: a picture may take minutes. `isNetworkAllowed`: whether the sync may run over the network that the
 * phone has by then. Gives the name of the stage when any is left.
 */
export function upsyncPictures(pass: SyncPass, isNetworkAllowed: () => Promise<boolean>): Promise<string[]> {
  const run = () => uploadImgs(pass, isNetworkAllowed);
  return runStages(pass, [{ name: 'images', run, failure: 'Upsync images failed' }], report);
}
