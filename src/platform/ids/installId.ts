import { files } from '../files';
import { uuid } from './identifiers';

export interface DeviceInfo {
  /** Tells this installation from all others. */
  uuid: string;
}

const filePath = `${files.caches}/device/info.json`;

/** An id that could not be written; it serves until it can, or until the app ends. */
let unsaved: DeviceInfo | undefined;
let running: Promise<DeviceInfo> | undefined;

async function read(): Promise<DeviceInfo> {
  const info: unknown = JSON.parse(await files.readText(filePath));
  const isComplete = typeof info === 'object' && info !== null && 'uuid' in info;
  if (!isComplete || typeof info.uuid !== 'string' || !info.uuid)
    throw new Error('The install id is missing.');
  return { ...info, uuid: info.uuid };
}

async function create(): Promise<DeviceInfo> {
  const info = unsaved ?? { uuid: uuid() };
  unsaved = info;
  try {
    await files.makeFolder(`${files.caches}/device`);
    await files.writeText(filePath, JSON.stringify(info));
    unsaved = undefined;
  } catch {
    // A full or read-only disk must not keep anybody from signing in.
  }
  return info;
}

/** The install id, made when there is none. Requests that ask at the same time get the same one. */
export function getDeviceInfo(): Promise<DeviceInfo> {
  running ??= read()
    .catch(create)
    .finally(() => {
      running = undefined;
    });
  return running;
}
