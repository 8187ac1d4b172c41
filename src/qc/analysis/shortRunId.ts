import { encodeUuid } from '@/platform/ids/identifiers';

/** How people tell runs apart, in the app and in reports. An id that is no uuid stays as it is. */
export function shortRunId({ uuid }: { uuid: string }): string {
  try {
    return encodeUuid(uuid);
  } catch {
    return uuid;
  }
}
