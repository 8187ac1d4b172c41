import { database } from '../database';
import { files } from '../files';
import { keyValue } from '../keyValue';
import type { ColorimeterEvent } from '../simulator/Colorimeter.types';
import { simulator } from '../simulator/simulator';
import { readSurfaceList } from '../simulator/surface';
import { appNavigation } from './appNavigation';
import type { Bench } from './Bench.types';
import { callLog } from './callLog';
import { clearFaults, orderedFaults, orderFault } from './faults';
import { phoneState } from './phoneState';

export function createBench(): Bench {
  const { instruments, radio } = simulator();

  /** The serial that is meant when none is given. */
  const inHand = () => radio.connectedSerial() ?? instruments.all()[0]?.serial;

  return {
    instruments: async () => {
      const connected = radio.connectedSerial();
      return instruments.all().map((one) => ({ ...one, connected: one.serial === connected }));
    },
    add: async ({ model, ...changes }) => instruments.add(model, changes).serial,
    remove: async (serial) => instruments.remove(serial),
    set: async (changes, serial = inHand()) => instruments.change(serial, changes),
    surface: async (surface, serial = inHand()) =>
      instruments.update({ ...instruments.get(serial), surfaces: readSurfaceList(surface) }),
    press: async (serial = inHand()) => radio.press(serial),
    drop: async (serial = inHand()) => radio.drop(serial),

    hold: async (state, progress = 0) => radio.hold({ state, progress }),
    release: async () => radio.release(),
    emit: async (name, payload) => radio.send({ name, payload } as ColorimeterEvent),
    speed: async (factor) => radio.setSpeed(factor),
    reset: async () => {
      radio.reset();
      instruments.reset();
      phoneState.reset();
      clearFaults();
    },

    fail: async (name, code, options) => orderFault(name, code, options),
    faults: async () => orderedFaults(),
    phone: async (changes = {}) => {
      phoneState.set(changes);
      return phoneState.get();
    },
    log: async () => callLog.entries(),
    clearLog: async () => callLog.clear(),
    open: async (route, params) => appNavigation().open(route, params),

    store: async () => {
      const keys = await keyValue.keys();
      const entries = keys.map(async (key) => [key, (await keyValue.get(key)) ?? ''] as const);
      return Object.fromEntries(await Promise.all(entries));
    },
    setStore: (key, text) => (text === null ? keyValue.remove(key) : keyValue.set(key, text)),
    files: (folder = files.documents) => files.list(folder),
    file: (path) => files.readBase64(path),
    putFile: (path, base64) => files.writeBase64(path, base64),
    query: async (name, sql, values) => {
      const opened = await (name.includes('/') ? database.openPath(name) : database.open(name));
      try {
        return (await opened.run(sql, values)).rows;
      } finally {
        await opened.close();
      }
    },
  };
}
