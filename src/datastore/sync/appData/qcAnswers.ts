import { toNumber, toRecord, toText } from '@/lib/json';
import { type Pause, readPauses } from '../lostTimes';

/** Who may use a document of quality control. */
export interface DocumentShare {
  uuid: string;
  member: {
    email: string;
    /** "owner", "owner-member" or a role of members. */
    role: string;
    status: string;
  };
}

/** What the service has of each job, so that only changed jobs are downloaded. */
export interface QcSyncManifest {
  jobs: {
    uuid: string;
    /** Latest change of the job or anything in it. Compare it with nothing but itself. */
    maxUpdatedAt: string;
    /** Documents of each collection. */
    counts: Partial<Record<string, number>>;
  }[];
  count: number;
  pauses: readonly Pause[];
}

export function toShares(answer: unknown, collection: string): DocumentShare[] {
  const { items } = toRecord(answer);
  if (!Array.isArray(items)) throw new Error(`[APPDATA] malformed shares response for ${collection}`);
  return items.map((item) => {
    const { uuid, member } = toRecord(item);
    const { email, role, status } = toRecord(member);
    return {
      uuid: toText(uuid) ?? '',
      member: { email: toText(email) ?? '', role: toText(role) ?? '', status: toText(status) ?? '' },
    };
  });
}

export function toQcSyncManifest(answer: unknown): QcSyncManifest {
  const { jobs, count } = toRecord(answer);
  if (!Array.isArray(jobs) || typeof count !== 'number') {
    throw new Error('[APPDATA] malformed qc sync manifest response');
  }
  const toJob = (json: unknown) => {
    const { uuid, maxUpdatedAt, counts } = toRecord(json);
    const entries = Object.entries(toRecord(counts)).map(([name, value]) => [name, toNumber(value)]);
    return {
      uuid: toText(uuid) ?? '',
      maxUpdatedAt: toText(maxUpdatedAt) ?? '',
      counts: Object.fromEntries(entries),
    };
  };
  return { jobs: jobs.map(toJob), count, pauses: readPauses(answer) };
}
