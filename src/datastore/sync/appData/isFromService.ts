import { isOfService } from '@/account/httpClient/fetchHelper';

/** The service answers an upload with `{}`, or with the ids of what it leaves out. A proxy may say anything in its place. */
export const isFromService = (answer: unknown): boolean =>
  isOfService(answer) && Object.keys(answer).every((key) => key === 'ignored');
