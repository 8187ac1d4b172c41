import { isRecord } from '@/lib/json';
import type { ChromaCheckerCredentials } from './envelope';

const isCredentials = (json: unknown): json is ChromaCheckerCredentials =>
  isRecord(json) &&
  [json.accountname, json.operatorname, json.password].every((text) => typeof text === 'string');

/** A login that can't be read counts as none. */
export function parseCredentials(text: string | null): ChromaCheckerCredentials | undefined {
  try {
    const json: unknown = JSON.parse(text ?? '');
    return isCredentials(json) ? json : undefined;
  } catch {
    return undefined;
  }
}
