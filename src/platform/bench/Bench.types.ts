import type { SqlRow, SqlValue } from '../database/types';
import type { ColorimeterEventName } from '../nativeModules/Colorimeter.types';
import type { Instrument, InstrumentChanges } from '../simulator/Instrument';
import type { SurfaceInput } from '../simulator/surface';
import type { LogEntry } from './callLog';
import type { PhoneState } from './phoneState';

export interface BenchInstrument extends Instrument {
  connected: boolean;
  /** The one that was connected last, also when it sleeps; before that the first. */
  inHand: boolean;
}

type CallAnswer = { answer: unknown } | { error: { code?: string; message: string } };

/**
 * The hand that holds the instrument and the phone: `bench` on the app's page, for people at the console, the
 * panel and tests. Without a serial a call means the instrument in the hand.
 */
export interface Bench {
  instruments(): Promise<BenchInstrument[]>;
  /** Gives the serial. */
  add(instrument: { model: string } & InstrumentChanges): Promise<string>;
  remove(serial: string): Promise<void>;
  set(changes: InstrumentChanges, serial?: string): Promise<void>;
  /** Puts the instrument on a surface, or on one after the other. */
  surface(surface: SurfaceInput | SurfaceInput[], serial?: string): Promise<void>;
  press(serial?: string): Promise<void>;
  /** Breaks the link, also one that is being made; the instrument stays awake and near. */
  drop(serial?: string): Promise<void>;

  /** Connections stop at this native state, until `release`. */
  hold(state: number, progress?: number): Promise<void>;
  release(): Promise<void>;
  /** Sends a raw event of the instrument module. */
  emit(event: ColorimeterEventName, payload: unknown): Promise<void>;
  /** Divides the times that instruments take. */
  speed(factor: number): Promise<void>;
  /** Everything as at first use. */
  reset(): Promise<void>;

  /**
   * The next call of that name fails, in any native module or in that of "QuilletColor.search"; "connect" and
   * "search" are the next connection and search of an instrument. A code of null takes it back.
   */
  fail(
    name: string,
    code: string | null,
    options?: { times?: number | 'always'; data?: object },
  ): Promise<void>;
  /** Codes of the failures still to come, by the names of their calls. */
  faults(): Promise<Record<string, string>>;
  /** A native call as the app makes it. */
  call(module: string, name: string, ...args: unknown[]): Promise<CallAnswer>;

  /** Every native call with its answer, and every event, share, dialog and alike. */
  log(): Promise<readonly LogEntry[]>;
  clearLog(): Promise<void>;

  /** Changes the phone's state and gives all of it. */
  phone(changes?: Partial<PhoneState>): Promise<PhoneState>;
  /** The phone's back key. */
  back(): Promise<void>;
  /** An address that reaches the running app. */
  openUrl(address: string): Promise<void>;
  open(route: string, params?: object): Promise<void>;
  /** What `open` can open. */
  routes(): Promise<string[]>;

  /** The key-value store. */
  store(): Promise<Record<string, string>>;
  /** Null removes the key. */
  setStore(key: string, text: string | null): Promise<void>;
  /** Names in the secure store, never values. */
  secrets(): Promise<string[]>;
  forgetSecret(key: string): Promise<void>;
  files(folder?: string): Promise<string[]>;
  /** The content in Base64. */
  file(path: string): Promise<string>;
  putFile(path: string, base64: string): Promise<void>;
  query(database: string, sql: string, values?: SqlValue[]): Promise<SqlRow[]>;
}

declare global {
  interface Window {
    bench?: Bench;
  }
}
