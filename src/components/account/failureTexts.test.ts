/*
 * Checks which text each kind of failure gets from each function, one row per pair. The failures
 * are a refusal with a status and perhaps a server code, a request without an answer, and a
 * missing session.
 */
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { MissingSession } from '@/account/MissingSession';
import { initTranslations } from '@/i18n/translate';
import { requestFailed } from '@/platform/fetch/requestError';
import {
  codeRequestFailed,
  codeSignInFailed,
  codeSignUpFailed,
  passwordChangeFailed,
  passwordResetFailed,
  passwordSignInFailed,
  signUpFailed,
} from './failureTexts';

// Loading the texts this late is enough, because the table holds the functions themselves and each
// is called only inside its test.
beforeAll(initTranslations);

/**
 * The message takes the place of the server's code: `qi-password-mismatch` comes out as a
 * sentence, while the unknown `qi-unheard-of` comes out unchanged.
 */
const refused = (status: number, message?: string) => new RequestFailure(status, { message });
const offline = requestFailed();
const checkCredentials = 'Please check your credentials and network connectivity and try again.';
const noNetwork = /^We are having trouble communicating with our servers/;

// A plain string has to be contained in the text, and a pattern with `^` has to match from its
// start. The same failure can read differently by function: `offline` gives the credentials text
// for a sign-in, but the network text for a password change or a sign-up.
it.each([
  [passwordSignInFailed, refused(401, 'qi-password-mismatch'), /^Please check your username or password/],
  [passwordSignInFailed, refused(400, 'qi-unheard-of'), 'qi-unheard-of'],
  [passwordSignInFailed, refused(500), `${checkCredentials} (500)`],
  [passwordSignInFailed, offline, checkCredentials],
  [passwordChangeFailed, refused(400, 'qi-password-mismatch'), /^Please check your username or password/],
  [passwordChangeFailed, offline, noNetwork],
  [passwordResetFailed, refused(400, 'qi-too-many-requests'), /^Too many reset attempts/],
  [passwordResetFailed, refused(500), /^Unable to submit password reset request.* \(500\)$/],
  [codeRequestFailed, refused(429), /^Too many attempts/],
  [codeRequestFailed, refused(500), checkCredentials],
  [codeSignInFailed, refused(401, 'qi-authentication-failure'), /^That code is invalid/],
  [codeSignInFailed, new MissingSession(), checkCredentials],
  [codeSignUpFailed, refused(401, 'qi-authentication-failure'), /^That code is invalid/],
  [codeSignUpFailed, refused(500), checkCredentials],
  [signUpFailed, refused(409, 'qi-account-exists'), 'This email is already in use.'],
  [signUpFailed, refused(500), `${checkCredentials} (500)`],
  [signUpFailed, new MissingSession(), checkCredentials],
  [signUpFailed, offline, noNetwork],
])('%p %#', (textOf, failure, expected) => expect(textOf(failure)).toMatch(expected));
