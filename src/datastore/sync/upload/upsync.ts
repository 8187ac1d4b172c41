import { remoteLog } from '@/app/tracking/remoteLog';
import { datastoreEnvironment } from '../../environment';
import { appData } from '../appData/appData';
import { searchCopies } from '../appData/searches';
import { downsyncFolderScans } from '../download/downsyncFolderScans';
import { AWSPubSub } from '../realtime/AWSPubSub';
import { runStages, type Stage } from '../runStages';
import type { SyncPass } from '../SyncPass';
import { awaitsPicture, uploadImgs } from './uploadImgs';
import { uploadRows } from './uploadRows';
import { upsyncPalettes } from './upsyncPalettes';
import { upsyncCalibrations, upsyncVerifications } from './upsyncReports';
import { upsyncScans } from './upsyncScans';

/** An item goes up without its picture too, but then the next pass must send both. */
async function upsyncItems(pass: SyncPass): Promise<void> {
  const { paletteItemStore } = pass.stores;
  const items = await pass.wait(paletteItemStore.getUploadable());
  const incomplete = new Set<string>();
  for (const item of items) if (await awaitsPicture(pass, item)) incomplete.add(item.uuid);
  await uploadRows(pass, paletteItemStore, items, {
    search: searchCopies.paletteItems,
    send: appData.uploadPaletteItems,
    incomplete,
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

/**
 * Pictures come first, so that items take the new addresses along. Items follow their scans, which the phone may have to
 * fetch before it can change them, and folders follow their items.
 */
const stages: Stage[] = [
  { name: 'images', run: uploadImgs, failure: 'Upsync images failed' },
  { name: 'folder-scans', run: downsyncFolderScans, failure: 'Downsync scans of folders failed' },
  { name: 'scans', run: upsyncScans, failure: 'Upsync scans failed' },
  { name: 'palette-items', run: upsyncItems, failure: 'Upsync palette items failed' },
  { name: 'palettes', run: upsyncPalettes, failure: 'Upsync palettes failed' },
  { name: 'calibrations', run: upsyncCalibrations, failure: 'Upsync calibrations failed' },
  { name: 'verifications', run: upsyncVerifications, failure: 'Upsync verifications failed' },
  { name: 'inspections', run: uploadInspections, failure: 'Upsync inspections failed' },
];

/** Sends what changed on this phone. Gives the names of the stages that failed. */
export function upsync(pass: SyncPass): Promise<string[]> {
  const others = datastoreEnvironment().syncedServices.flatMap(({ uploads }) => uploads);
  return runStages(pass, [...stages, ...others, { name: 'pubsub', run: notifyDevices }], (stage, error) =>
    remoteLog('warn', 'Upsync stage failed', { stage, error }),
  );
}
