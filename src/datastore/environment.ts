import type { JsonRecord } from '@/lib/json';
import type { SqlConnection } from '@/platform/database/types';
import type { LostTimes } from './sync/lostTimes';
import type { Stage } from './sync/runStages';

/** What another service keeps in step with the cloud by itself, within the passes of the sync. */
export interface SyncedService {
  uploads: readonly Stage[];
  /** What is small and shows what there is. It comes before the account's folders. */
  lists?: readonly Stage[];
  downloads: readonly Stage[];
  /** Has go up again what the cloud has lost, if the service keeps records in the account's database. */
  returnLost?(connection: SqlConnection, lost: LostTimes): Promise<void>;
  /** Whether something waits for the next pass. */
  hasWork(): Promise<boolean>;
}

/** What the account's data asks of the services that build on it. Start-up hands it in before a database is opened. */
export interface DatastoreEnvironment {
  syncedServices: readonly SyncedService[];
  /** The present form of the settings of a quality-control part. */
  renewStepSettings(settings: JsonRecord): object;
}

let provided: DatastoreEnvironment | undefined;

export const provideDatastoreEnvironment = (environment: DatastoreEnvironment): void => {
  provided = environment;
};

export function datastoreEnvironment(): DatastoreEnvironment {
  if (!provided) throw new Error('provideDatastoreEnvironment must run before a database is opened.');
  return provided;
}
