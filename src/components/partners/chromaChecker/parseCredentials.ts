import { isRecord, toRecord } from '@/lib/json';
import type { ChromaCheckerCredentials } from './envelope';

const isCredentials = (json: unknown): json is ChromaCheckerCredentials =>
  isRecord(json) &&
  [json.accountname, json.operatorname, json.password].every((text) => typeof text === 'string');

/** Somebody else's login counts as none, and so does one that can't be read. Earlier versions noted no owner. */
export function parseCredentials(
  text: string | null,
  userEmail?: string,
): ChromaCheckerCredentials | undefined {
  try {
    const { owner = userEmail, ...login } = toRecord(JSON.parse(text ?? ''));
    return owner === userEmail && isCredentials(login) ? login : undefined;
  } catch {
    return undefined;
  }
}
