import { ADBase } from '@/color/ADBase';
import { isRecord, toRecord, toText } from '@/lib/json';
import { PaletteItem } from './PaletteItem';

interface PaletteExtraData {
  client_name?: string;
  [key: string]: unknown;
}

/** A folder of saved colours. */
export class Palette extends ADBase {
  name: string;
  notes: string;
  /** Only earlier generations of the app wrote it. */
  lastViewedAt?: string;
  extra_data?: PaletteExtraData;
  /** Comes along with shared folders; the database and the cloud keep items apart. */
  paletteItems?: PaletteItem[];

  constructor(source?: unknown) {
    super(source);
    const stored = toRecord(source);
    this.name = toText(stored.name) ?? '';
    this.notes = toText(stored.notes) ?? '';
    this.lastViewedAt = toText(stored.lastViewedAt);
    this.extra_data = isRecord(stored.extra_data) ? stored.extra_data : undefined;
    if (Array.isArray(stored.paletteItems)) {
      this.paletteItems = stored.paletteItems.map(PaletteItem.fromAppDataJSON);
    }
  }

  get clientName(): string {
    return this.extra_data?.client_name ?? '';
  }
  set clientName(client_name: string) {
    this.extra_data = { ...this.extra_data, client_name };
  }

  /** A copy to hand on with what lies in it. */
  withItems(paletteItems: PaletteItem[]): Palette {
    return Object.assign(new Palette(this.toServerJSON()), { paletteItems });
  }

  toServerJSON() {
    const { lastViewedAt, name, notes, extra_data } = this;
    return { lastViewedAt, name, notes, extra_data, ...this.baseToServerJSON() };
  }

  toAppDataJSON() {
    return this.toServerJSON();
  }
}
