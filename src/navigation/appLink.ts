import { isEmailAddress } from '@/account/isEmailAddress';

/** What a link that opens the app asks for. Only its query counts. */
export type AppLink =
  | { kind: 'sharedFolder'; id: string | undefined }
  | { kind: 'sharedItem'; id: string | undefined }
  | { kind: 'job'; id: string | undefined; invitee: string }
  | { kind: 'none' };

/** Values stay as they came; of a name that occurs twice the last one holds. */
export const parseQueryParams = (url: string): Record<string, string | undefined> =>
  Object.fromEntries(
    // A text without a value is taken whole and dropped: to begin anew at each of its "&" can take minutes.
    [...url.matchAll(/[?&]([^=#]+)(?:=([^&#]*))?/g)].flatMap(([, name, value]) =>
      value === undefined ? [] : [[name, value]],
    ),
  );

/** Addresses such as "tel:…" have fewer than two slashes. */
export const isAppLink = (url: string): boolean => url.split('/').length > 2;

function decode(text: string): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}

export function readAppLink(url: string): AppLink {
  const { t, i: id, e = '' } = parseQueryParams(url);
  if (t === 'sp') return { kind: 'sharedFolder', id };
  if (t === 'si') return { kind: 'sharedItem', id };
  const invitee = decode(e);
  // The app shows it in a dialog of its own, so it must not be anybody's words.
  return t === 'jobs' && invitee && isEmailAddress(invitee) ? { kind: 'job', id, invitee } : { kind: 'none' };
}
