import { readJSON } from '@/app/settings/storedTexts';
import { createRequests } from '@/app/waits/createRequests';
import { toNumber, toRecord, toText } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';
import { config } from './config';

export interface AwaitedCode {
  email: string;
  /** A session replacement ends the account's session on another phone. */
  purpose: 'login_code' | 'session_replacement';
}

/** As long as the service takes a code. */
const lifeMs = 10 * 60 * 1000;

const isPurpose = (value: unknown): value is AwaitedCode['purpose'] =>
  value === 'login_code' || value === 'session_replacement';

/** What was asked for in another service environment, or before the clock was set back, counts no more. */
function readCode(stored: unknown): AwaitedCode | undefined {
  const { service, requestedAt, email, purpose } = toRecord(stored);
  const ageMs = Date.now() - (toNumber(requestedAt) ?? 0);
  if (service !== config.server.base_cas_url || ageMs < 0 || ageMs >= lifeMs) return undefined;
  const address = toText(email);
  return address && isPurpose(purpose) ? { email: address, purpose } : undefined;
}

function awaitedCode(key: string) {
  const requests = createRequests();
  return {
    /** Call it before the service is asked for a code, and what it returns once the code is in the mail. */
    request(code: AwaitedCode): () => Promise<void> {
      const isAwaited = requests.start();
      const stored = { ...code, service: config.server.base_cas_url, requestedAt: Date.now() };
      return async () => {
        if (isAwaited()) await keyValue.set(key, JSON.stringify(stored)).catch(() => {});
      };
    },
    find: (): Promise<AwaitedCode | undefined> => readJSON(key).then(readCode, () => undefined),
    async forget(): Promise<void> {
      requests.drop();
      await keyValue.remove(key).catch(() => {});
    },
  };
}

/**
 * The mailed code that each sign-in page waits for. Phones end the app while its user reads the mail, and asking again
 * would end the code just read. Forgotten when the page is left or somebody signs in.
 */
export const awaitedCodes = {
  login: awaitedCode('awaited-login-code'),
  signUp: awaitedCode('awaited-sign-up-code'),
};

export const forgetAwaitedCodes = () =>
  Promise.all(Object.values(awaitedCodes).map((awaited) => awaited.forget()));
