import { emptyAnswer } from '@/account/httpClient/fetchHelper';
import { isRecord } from '@/platform/json';

/** The service answers an upload with `{}`, or with the ids of what it leaves out. A proxy may say anything in its place. */
export const isFromService = (answer: unknown): boolean =>
  answer !== emptyAnswer &&
  isRecord(answer) &&
  !Array.isArray(answer) &&
  Object.keys(answer).every((key) => key === 'ignored');
