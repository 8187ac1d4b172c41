/*
 * Gathers the simulated instruments, the phone's state, ordered failures, the call log and the
 * app's storage behind one object of functions. The object keeps no state itself: each function
 * hands on to the module that does, so several benches in one page would share phone state,
 * failures and log. Where a serial may be left out, the instrument that connected last is meant,
 * or the first one in the list while all are equal.
 */
import { pressBackKey } from '../backKey/pressBackKey';
import { database } from '../database';
import { files } from '../files';
import { keyValue } from '../keyValue';
import { nativeModules } from '../nativeModules';
import type { ColorimeterEvent } from '../nativeModules/Colorimeter.types';
import { secure } from '../secure';
import { simulator } from '../simulator/simulator';
import { readSurfaceList } from '../simulator/surface';
import { appNavigation } from './appNavigation';
import { arrivedUrls } from './arrivedUrls';
import type { Bench } from './Bench.types';
import { callLog } from './callLog';
import { clearFaults, orderedFaults, orderFault } from './faults';
import { phoneState } from './phoneState';
import { secretNames } from './secretNames';

/**
 * Looks the call up by its two names at run time. An unknown module and an unknown call end in the
 * same error, and the function is called without its module as `this`.
 */
function callNative(moduleName: string, name: string, args: unknown[]): unknown {
  const modules = nativeModules as unknown as Partial<Record<string, Record<string, unknown>>>;
  const call = modules[moduleName]?.[name];
  if (typeof call !== 'function') throw new Error(`There is no native call ${moduleName}.${name} here`);
  return call(...args);
}

export function createBench(): Bench {
  const { instruments, radio } = simulator();

  /** The serial that is meant when none is given. */
  const inHand = () =>
    instruments.all().reduce((held, one) => (one.connectedAt > held.connectedAt ? one : held)).serial;

  return {
    // The radio is asked once for its connected serial, and that is compared with each instrument.
    // Being in the hand is a separate matter: an instrument can stay so after its link is gone, as
    // it depends on `connectedAt` alone.
    instruments: async () => {
      const connected = radio.connectedSerial();
      return instruments.all().map((one) => ({
        ...one,
        connected: one.serial === connected,
        inHand: one.serial === inHand(),
      }));
    },
    add: async ({ model, ...changes }) => instruments.add(model, changes).serial,
    remove: async (serial) => instruments.remove(serial),
    // The default is worked out anew at each call, so it follows the latest connection. It needs
    // at least one instrument, because `reduce` has no starting value and throws on an empty list.
    set: async (changes, serial = inHand()) => instruments.change(serial, changes),
    surface: async (surface, serial = inHand()) =>
      instruments.update({ ...instruments.get(serial), surfaces: readSurfaceList(surface) }),
    press: async (serial = inHand()) => radio.press(serial),
    drop: async (serial) => radio.drop(serial),

    hold: async (state, progress = 0) => radio.hold({ state, progress }),
    release: async () => radio.release(),
    emit: async (name, payload) => radio.send({ name, payload } as ColorimeterEvent),
    speed: async (factor) => radio.setSpeed(factor),
    // Puts back the link, the instruments, the phone and the ordered failures. The call log, the
    // store, secrets and files are not touched here.
    reset: async () => {
      radio.reset();
      instruments.reset();
      phoneState.reset();
      clearFaults();
    },

    fail: async (name, code, options) => orderFault(name, code, options),
    faults: async () => orderedFaults(),
    // Never rejects for a failing call: the outcome is either `answer` or `error`. A misspelt name
    // comes back as an error too, with no code, since the lookup runs inside the `try`.
    call: async (moduleName, name, ...args) => {
      try {
        // The `await` is needed here, as a promise returned without it would reject outside the
        // `try`.
        return { answer: await callNative(moduleName, name, args) };
      } catch (error) {
        const { code, message } = error as { code?: string; message: string };
        return { error: { code, message } };
      }
    },

    // Answers with the state after the change, so a call without arguments serves as a reader.
    // Changes merge at the top level only: a new `permissions` object replaces the old one as a
    // whole.
    phone: async (changes = {}) => {
      phoneState.set(changes);
      return phoneState.get();
    },
    log: async () => callLog.entries(),
    clearLog: async () => callLog.clear(),
    back: async () => pressBackKey(),
    openUrl: async (address) => arrivedUrls.arrive(address),
    open: async (route, params) => {
      const { open, routes } = appNavigation();
      // Checked before opening, so that a wrong name fails here with a hint to the list of pages.
      if (!routes().includes(route)) throw new Error(`There is no page "${route}"; bench.routes() has all`);
      open(route, params);
    },
    routes: async () => appNavigation().routes(),

    store: async () => {
      const keys = await keyValue.keys();
      // A key that is removed between the listing and this read shows up as an empty text.
      const entries = keys.map(async (key) => [key, (await keyValue.get(key)) ?? ''] as const);
      return Object.fromEntries(await Promise.all(entries));
    },
    // Null removes the key, while an empty text is stored like any other.
    setStore: (key, text) => (text === null ? keyValue.remove(key) : keyValue.set(key, text)),
    secrets: secretNames,
    forgetSecret: (key) => secure.remove(key),
    files: (folder = files.documents) => files.list(folder),
    file: (path) => files.readBase64(path),
    putFile: (path, base64) => files.writeBase64(path, base64),
    // A name with a slash is taken for a path, so "test.db" goes to `open` and "/tmp/test.db" to
    // `openPath`.
    query: async (name, sql, values) => {
      const opened = await (name.includes('/') ? database.openPath(name) : database.open(name));
      try {
        return (await opened.run(sql, values)).rows;
      } finally {
        // Runs after failing SQL too. The rows are awaited inside the `try`, so the database isn't
        // closed under a running query.
        await opened.close();
      }
    },
  };
}
