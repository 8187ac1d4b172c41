/** Whoever saves what came from the cloud says "remote"; the sync leaves such changes alone. */
export type ChangeSource = 'local' | 'remote';

interface ProductGroupNotice {
  action?: string;
  id?: string;
  type?: string;
}

/** What changed: a listener reads the database again for the rest. */
interface EventArguments {
  palette_added_or_removed: [source: ChangeSource];
  palette_updated: [paletteUUID: string, source: ChangeSource];
  /** Without a palette any of them may have changed. */
  palette_item_added_or_removed: [paletteUUID?: string, source?: ChangeSource];
  palette_item_updated: [itemUUID: string];
  scans_updated: [source: ChangeSource];
  inspections_updated: [source: ChangeSource];
  db_ready: [];
  /** The account's database could not be opened. */
  db_failed: [];
  sync_data_available: [collection: string];
  /** A running sync has come further, or has ended. */
  sync_progress: [];
  /** The phone has learnt for the first time which jobs there are. */
  qc_jobs_listed: [];
  /** The user has changed quality control. Of the jobs that are named, records were made, finished or discarded. */
  qc_changed: [jobUUIDs: readonly string[]];
  qc_job_downsynced: [jobUUID: string];
  qc_downsync_complete: [jobUUIDs: readonly string[]];
  /** Another device has changed a product library. */
  pub_sub_notification: [notice: ProductGroupNotice];
  /** For a while nobody could tell this device of changes. */
  notices_missed: [];
  /** Product libraries were synced, or couldn't be. */
  library_sync_ended: [];
}

type EventName = keyof EventArguments;
type Listener<Name extends EventName> = (...args: EventArguments[Name]) => void;
type Unsubscribe = () => void;

/** Tells the app that local data changed. Emit only after the database has the change. */
export class DataStoreEventEmitter {
  private readonly listeners: { readonly [Name in EventName]: Set<Listener<Name>> } = {
    palette_added_or_removed: new Set(),
    palette_updated: new Set(),
    palette_item_added_or_removed: new Set(),
    palette_item_updated: new Set(),
    scans_updated: new Set(),
    inspections_updated: new Set(),
    db_ready: new Set(),
    db_failed: new Set(),
    sync_data_available: new Set(),
    sync_progress: new Set(),
    qc_jobs_listed: new Set(),
    qc_changed: new Set(),
    qc_job_downsynced: new Set(),
    qc_downsync_complete: new Set(),
    pub_sub_notification: new Set(),
    notices_missed: new Set(),
    library_sync_ended: new Set(),
  };

  on<Name extends EventName>(name: Name, listener: Listener<Name>): Unsubscribe {
    // One function may listen twice.
    const own: Listener<Name> = (...args) => listener(...args);
    this.listeners[name].add(own);
    return () => void this.listeners[name].delete(own);
  }

  emit<Name extends EventName>(name: Name, ...args: EventArguments[Name]): void {
    for (const listener of [...this.listeners[name]]) listener(...args);
  }
}

/** The one that all stores, lists and the sync share. */
export const dataStoreEventEmitter = new DataStoreEventEmitter();
