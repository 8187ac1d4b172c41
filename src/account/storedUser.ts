import { type JsonRecord, toRecord, toText } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';
import { secure } from '@/platform/secure';

const recordKey = 'current_user';
const tokenKey = 'session_token';

/** The signed-in user over a restart: a plain record, and the session token in the secure store. */
export const storedUser = {
  /** Nothing when nobody was signed in. */
  async read(): Promise<{ record: JsonRecord; token?: string } | undefined> {
    const text = await keyValue.get(recordKey);
    if (text === null) return undefined;
    const { session_token, session, ...record } = toRecord(JSON.parse(text));
    // Earlier versions kept the token in the record.
    const plainToken = toText(session_token) ?? toText(toRecord(session).token);
    if (!plainToken) return { record, token: (await secure.get(tokenKey)) ?? undefined };
    await secure
      .set(tokenKey, plainToken)
      .then(() => keyValue.set(recordKey, JSON.stringify(record)))
      .catch(() => {}); // The record still has the token; the next start tries again.
    return { record, token: plainToken };
  },

  /** The token first: a record without one counts on the secure store. */
  async write(record: object, token: string | undefined): Promise<void> {
    if (token) await secure.set(tokenKey, token);
    await keyValue.set(recordKey, JSON.stringify(record));
  },

  forgetToken: (): Promise<void> => secure.remove(tokenKey),
  forgetRecord: (): Promise<void> => keyValue.remove(recordKey),
};
