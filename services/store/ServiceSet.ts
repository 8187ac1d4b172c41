import type { ServiceSettings } from '../settings';
import type { ServiceDatabase } from './openDatabase';

/** The services of one environment, with data of their own. */
export interface ServiceSet {
  settings: ServiceSettings;
  database: ServiceDatabase;
  /** Folder of its files. */
  folder: string;
  /** Address of the server; known once it listens. */
  readonly publicUrl: string;
  /** Address that the set's own services lie under. */
  readonly url: string;
}
