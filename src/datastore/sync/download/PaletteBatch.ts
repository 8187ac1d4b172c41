import { Palette } from '../../records/Palette';
import type { CloudDocument } from '../appData/searchPage';
import type { SyncPass } from '../SyncPass';
import { announceItems, saveItems } from './saveItems';

const saveIntervalMs = 1000;

/** Downloaded folders on their way into the database. Each save has all lists drawn anew, so there are few. */
export class PaletteBatch {
  private palettes: CloudDocument[] = [];
  private items: CloudDocument[] = [];
  private savedAt = 0;

  constructor(private readonly pass: SyncPass) {}

  /** The first folders are saved at once, and with the later ones what has gathered. */
  async add(palettes: readonly CloudDocument[], items: readonly CloudDocument[]): Promise<void> {
    this.palettes.push(...palettes);
    this.items = [...this.items, ...items];
    if (Date.now() - this.savedAt >= saveIntervalMs) await this.save();
  }

  async save(): Promise<void> {
    if (this.palettes.length === 0) return;
    const { baseStore, paletteStore } = this.pass.stores;
    const items = await saveItems(this.pass, this.items);
    const palettes = this.palettes.map((palette) => new Palette({ ...palette, isSynced: true }));
    await this.pass.wait(paletteStore.bulkInsertOrReplace(palettes, { silent: true }));
    for (const { uuid } of palettes) baseStore.eventEmitter.emit('palette_updated', uuid, 'remote');
    baseStore.eventEmitter.emit('palette_added_or_removed', 'remote');
    announceItems(this.pass, items);
    if (this.savedAt === 0) baseStore.eventEmitter.emit('sync_data_available', 'palettes');
    this.savedAt = Date.now();
    this.palettes = [];
    this.items = [];
  }
}
