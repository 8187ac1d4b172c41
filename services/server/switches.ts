import type { Operation } from 'fast-json-patch';
import { matchesPath } from './matchesPath';

/** How an answer differs from the real one. */
export interface SwitchedAnswer {
  /** Waits so many ms first. */
  delay?: number;
  status?: number;
  body?: unknown;
  headers?: Record<string, string>;
  patch?: Operation[];
  /** Never answers. */
  hang?: boolean;
  /** Closes the connection without an answer. */
  drop?: boolean;
  /** Closes the connection after so many bytes. */
  cutAfter?: number;
  /** Changes one byte. */
  garble?: boolean;
  /** Sends no Content-Length. */
  noLength?: boolean;
}

interface AnswerSwitch {
  id: number;
  method: string;
  path: string;
  /** An `_id` that the request's body must hold. */
  record?: string;
  /** How often it acts; 0: until it is removed. */
  times: number;
  then: SwitchedAnswer;
}

const holdsRecord = (json: unknown, id: string): boolean =>
  typeof json === 'object' &&
  json !== null &&
  (('_id' in json && json._id === id) || Object.values(json).some((value) => holdsRecord(value, id)));

/** Makes chosen requests slow or fail, for tests. */
export class Switches {
  private switches: AnswerSwitch[] = [];
  private lastId = 0;

  add(settings: Omit<AnswerSwitch, 'id'>): number {
    const id = ++this.lastId;
    this.switches.push({ ...settings, id });
    return id;
  }

  /** The first switch that fits a request; counts as one use. */
  take(method: string, path: string, body: unknown): AnswerSwitch | undefined {
    const found = this.switches.find(
      (candidate) =>
        candidate.method === method &&
        matchesPath(candidate.path, path) &&
        (candidate.record === undefined || holdsRecord(body, candidate.record)),
    );
    if (found && found.times > 0 && --found.times === 0) this.remove(found.id);
    return found;
  }

  list(): readonly AnswerSwitch[] {
    return this.switches;
  }

  remove(id: number): void {
    this.switches = this.switches.filter((candidate) => candidate.id !== id);
  }

  clear(): void {
    this.switches = [];
  }
}
