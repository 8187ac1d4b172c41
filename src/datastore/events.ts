/** What changed: a listener reads the database again for the rest. */
export const EVENTS = {
  PALETTE_ADDED_OR_REMOVED: 'palette_added_or_removed',
  PALETTE_UPDATED: 'palette_updated',
  PALETTE_ITEM_ADDED_OR_REMOVED: 'palette_item_added_or_removed',
  PALETTE_ITEM_UPDATED: 'palette_item_updated',
  SCANS_UPDATED: 'scans_updated',
  INSPECTIONS_UPDATED: 'inspections_updated',
  DB_READY: 'db_ready',
  SYNC_DATA_AVAILABLE: 'sync_data_available',
  QC_JOB_DOWNSYNCED: 'qc_job_downsynced',
  QC_DOWNSYNC_COMPLETE: 'qc_downsync_complete',
} as const;

/** Whoever saves what came from the cloud says "remote"; the sync leaves such changes alone. */
export type ChangeSource = 'local' | 'remote';

interface EventArguments {
  palette_added_or_removed: [source: ChangeSource];
  palette_updated: [paletteUUID: string, source: ChangeSource];
  palette_item_added_or_removed: [paletteUUID?: string];
  palette_item_updated: [itemUUID: string];
  scans_updated: [source: ChangeSource];
  inspections_updated: [source: ChangeSource];
  db_ready: [];
  sync_data_available: [collection: string];
  qc_job_downsynced: [jobUUID: string];
  qc_downsync_complete: [jobUUIDs: readonly string[]];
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
    sync_data_available: new Set(),
    qc_job_downsynced: new Set(),
    qc_downsync_complete: new Set(),
  };

  emitPaletteAddedOrRemoved(source: ChangeSource = 'local'): void {
    this.emit(EVENTS.PALETTE_ADDED_OR_REMOVED, source);
  }

  emitPaletteUpdated(paletteUUID: string, source: ChangeSource = 'local'): void {
    this.emit(EVENTS.PALETTE_UPDATED, paletteUUID, source);
  }

  /** Without a palette any of them may have changed. */
  emitPaletteItemAddedOrRemoved(paletteUUID?: string): void {
    this.emit(EVENTS.PALETTE_ITEM_ADDED_OR_REMOVED, paletteUUID);
  }

  emitPaletteItemUpdated(itemUUID: string): void {
    this.emit(EVENTS.PALETTE_ITEM_UPDATED, itemUUID);
  }

  emitScansUpdated(source: ChangeSource = 'local'): void {
    this.emit(EVENTS.SCANS_UPDATED, source);
  }

  emitInspectionsUpdated(source: ChangeSource = 'local'): void {
    this.emit(EVENTS.INSPECTIONS_UPDATED, source);
  }

  emitDBReady(): void {
    this.emit(EVENTS.DB_READY);
  }

  emitSyncDataAvailable(collection: string): void {
    this.emit(EVENTS.SYNC_DATA_AVAILABLE, collection);
  }

  emitQCJobDownsynced(jobUUID: string): void {
    this.emit(EVENTS.QC_JOB_DOWNSYNCED, jobUUID);
  }

  emitQCDownsyncComplete(jobUUIDs: readonly string[] = []): void {
    this.emit(EVENTS.QC_DOWNSYNC_COMPLETE, jobUUIDs);
  }

  onPaletteUpdated(callback: () => void, paletteUUID: string): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.PALETTE_UPDATED, (updated) => {
      if (updated === paletteUUID) callback();
    });
  }

  onAnyPaletteUpdated(callback: Listener<'palette_updated'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.PALETTE_UPDATED, callback);
  }

  onPaletteAddedOrRemoved(callback: Listener<'palette_added_or_removed'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.PALETTE_ADDED_OR_REMOVED, callback);
  }

  /** With a palette, only changes that name it count. */
  onPaletteItemAddedOrRemoved(callback: () => void, paletteUUID?: string): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.PALETTE_ITEM_ADDED_OR_REMOVED, (changed) => {
      if (!paletteUUID || changed === paletteUUID) callback();
    });
  }

  onPaletteItemUpdated(callback: () => void, itemUUID: string): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.PALETTE_ITEM_UPDATED, (updated) => {
      if (updated === itemUUID) callback();
    });
  }

  onScansUpdated(callback: Listener<'scans_updated'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.SCANS_UPDATED, callback);
  }

  onInspectionsUpdated(callback: Listener<'inspections_updated'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.INSPECTIONS_UPDATED, callback);
  }

  onDBReady(callback: Listener<'db_ready'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.DB_READY, callback);
  }

  onSyncDataAvailable(callback: Listener<'sync_data_available'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.SYNC_DATA_AVAILABLE, callback);
  }

  onQCJobDownsynced(callback: Listener<'qc_job_downsynced'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.QC_JOB_DOWNSYNCED, callback);
  }

  onQCDownsyncComplete(callback: Listener<'qc_downsync_complete'>): Unsubscribe {
    return this.addListenerWithCleanup(EVENTS.QC_DOWNSYNC_COMPLETE, callback);
  }

  addListenerWithCleanup<Name extends EventName>(name: Name, listener: Listener<Name>): Unsubscribe {
    // One function may listen twice.
    const own: Listener<Name> = (...args) => listener(...args);
    this.listeners[name].add(own);
    return () => void this.listeners[name].delete(own);
  }

  private emit<Name extends EventName>(name: Name, ...args: EventArguments[Name]): void {
    for (const listener of [...this.listeners[name]]) listener(...args);
  }
}

/** The one that all stores, lists and the sync share. */
export const dataStoreEventEmitter = new DataStoreEventEmitter();
