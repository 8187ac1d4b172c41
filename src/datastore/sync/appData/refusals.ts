import { toNumber, toRecord } from '@/lib/json';

export type Refusal =
  /** The service can't take this very record. */
  | 'certain'
  /** The record may be at fault, or the service, which would refuse any other too. */
  | 'doubtful';

const certainStatuses = [400, 413, 422];
/** The session, or the moment, is at fault here and not the records. */
const passingStatuses = [401, 408, 429];

/** What a failed upload says of its records. Nothing when it says nothing. */
export function refusalOf(error: unknown): Refusal | undefined {
  const status = toNumber(toRecord(error).code) ?? 0;
  if (certainStatuses.includes(status)) return 'certain';
  return status >= 400 && status < 500 && !passingStatuses.includes(status) ? 'doubtful' : undefined;
}
