import { matchesPath } from './matchesPath';

export interface LogEntry {
  id: number;
  at: string;
  /** Absent while the request has no answer. */
  ms?: number;
  status?: number;
  service: string;
  set: string;
  method: string;
  path: string;
  query?: unknown;
  headers?: unknown;
  /** As it came; JSON in most cases. */
  body?: string;
  /** E-mail of the session's account. */
  account?: string;
  /** Id of the switch that changed the answer. */
  switched?: number;
  /** What went wrong inside the server. */
  fault?: string;
}

interface LogFilter {
  after?: number;
  service?: string;
  method?: string;
  path?: string;
  limit?: number;
}

const maxEntries = 5000;
const maxBodyLength = 8 * 1024 * 1024;
const maxLengthOfBodies = 256 * 1024 * 1024;

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The latest requests in order of arrival. They hold secrets, so they never leave the memory. */
export class RequestLog {
  private entries: LogEntry[] = [];
  private lastId = 0;
  private lengthOfBodies = 0;

  add(request: Omit<LogEntry, 'id' | 'at' | 'body'>): LogEntry {
    const entry: LogEntry = { id: ++this.lastId, at: new Date().toISOString(), ...request };
    this.entries.push(entry);
    if (this.entries.length > maxEntries) this.dropBody(this.entries.shift());
    return entry;
  }

  keepBody(entry: LogEntry, body: string): void {
    if (body.length > maxBodyLength) return;
    entry.body = body;
    this.lengthOfBodies += body.length;
    for (const older of this.entries) {
      if (this.lengthOfBodies <= maxLengthOfBodies) break;
      this.dropBody(older);
    }
  }

  list({ after = 0, service, method, path, limit }: LogFilter) {
    return this.entries
      .filter(
        (entry) =>
          entry.id > after &&
          (service === undefined || entry.service === service) &&
          (method === undefined || entry.method === method.toUpperCase()) &&
          (path === undefined || matchesPath(path, entry.path)),
      )
      .slice(0, limit)
      .map((entry) => ({ ...entry, body: entry.body === undefined ? undefined : parsed(entry.body) }));
  }

  clear(): void {
    this.entries = [];
    this.lengthOfBodies = 0;
  }

  private dropBody(entry?: LogEntry): void {
    if (entry?.body === undefined) return;
    this.lengthOfBodies -= entry.body.length;
    entry.body = undefined;
  }
}
