import { isBenchBuild } from './isBenchBuild';

export interface LogEntry {
  /** Milliseconds since the epoch. */
  t: number;
  /** A call and its answer or failure share it. */
  id: number;
  module: string;
  kind: 'call' | 'answer' | 'failure' | 'event';
  name: string;
  data?: unknown;
}

const longestLog = 5000;
const secretKeys = new Set(['session_token', 'device_api_key', 'kwtoken']);

let entries: LogEntry[] = [];
let lastId = 0;

/** A copy as plain data, in which secrets are not to be read. */
const withoutSecrets = (data: unknown): unknown =>
  data === undefined
    ? undefined
    : JSON.parse(
        JSON.stringify(data, (key, value) => (secretKeys.has(key) && value ? '(secret)' : value)) ?? 'null',
      );

function add(id: number, module: string, kind: LogEntry['kind'], name: string, data?: unknown) {
  if (!isBenchBuild) return;
  entries.push({ t: Date.now(), id, module, kind, name, data: withoutSecrets(data) });
  if (entries.length > longestLog) entries = entries.slice(-longestLog / 2);
}

/** What the app asked of the phone and the instrument, for the bench. */
export const callLog = {
  entries: (): readonly LogEntry[] => entries,
  clear: (): void => {
    entries = [];
  },
};

/** Gives the id under which the answer can be recorded. */
export function recordCall(module: string, name: string, data?: unknown): number {
  lastId += 1;
  add(lastId, module, 'call', name, data);
  return lastId;
}

export const recordAnswer = (id: number, module: string, name: string, data?: unknown) =>
  add(id, module, 'answer', name, data);

export const recordFailure = (id: number, module: string, name: string, data?: unknown) =>
  add(id, module, 'failure', name, data);

export function recordEvent(module: string, name: string, data?: unknown) {
  lastId += 1;
  add(lastId, module, 'event', name, data);
}
