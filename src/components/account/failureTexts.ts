/*
 * Turns whatever a request has thrown into a text for the user, with one exported function per
 * step. They share a few helpers that pick out a service refusal, its code and its status, and
 * they differ in which of these they trust first.
 */
import { ApiError } from '@/account/httpClient/ApiError';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { serverErrors } from '@/account/httpClient/serverErrors';
import { MissingSession } from '@/account/MissingSession';
import { strings } from '@/i18n/strings';
import { isUnanswered } from '@/platform/fetch/requestError';

const refusalOf = (failure: unknown) => (failure instanceof RequestFailure ? failure : undefined);

/** What the service says by its code, in words. */
const serverMessage = (failure: unknown) => new ApiError(refusalOf(failure)?.serverCode).message;

/**
 * A refusal with status 500 adds ` (500)`. Failures that carry no status leave the text as it is.
 */
const withStatus = (text: string, failure: unknown): string => {
  const refusal = refusalOf(failure);
  return refusal ? `${text} (${refusal.code})` : text;
};

const isTooMany = (failure: unknown): boolean => {
  const refusal = refusalOf(failure);
  return refusal?.code === 429 || refusal?.serverCode === serverErrors.TOO_MANY_REQUESTS;
};

/**
 * `||` and not `??`, because a failure without a server code gives an empty message, which has to
 * fall through to the general text.
 */
export const passwordSignInFailed = (failure: unknown): string =>
  serverMessage(failure) || withStatus(strings.user_profile.login_error, failure);

export const passwordResetFailed = (failure: unknown): string =>
  isTooMany(failure)
    ? strings.user_profile.too_many_reset_requests
    : withStatus(strings.user_profile.password_reset_failed, failure);

export const codeRequestFailed = (failure: unknown): string =>
  isTooMany(failure) ? strings.authentication.too_many_code_attempts : strings.user_profile.login_error;

/**
 * A missing session says nothing about the code, so it gets the general text. Whatever else isn't
 * a matter of too many attempts is put down to the code, even a request without an answer, which
 * is why `verifyCode` looks at the network as well.
 */
export const codeSignInFailed = (failure: unknown): string =>
  isTooMany(failure) || failure instanceof MissingSession
    ? codeRequestFailed(failure)
    : strings.authentication.invalid_or_expired_code;

/**
 * Stricter than `codeSignInFailed`: only status 401 blames the code, so a 500 gets the general
 * text.
 */
export const codeSignUpFailed = (failure: unknown): string =>
  refusalOf(failure)?.code === 401
    ? strings.authentication.invalid_or_expired_code
    : codeRequestFailed(failure);

/**
 * Gives undefined for a thrown value that isn't an `Error`, so callers must cope with having no
 * text.
 */
function ownMessage(failure: unknown): string | undefined {
  if (isUnanswered(failure)) return strings.errors.no_network_text;
  return failure instanceof Error ? failure.message : undefined;
}

export const passwordChangeFailed = (failure: unknown): string | undefined =>
  serverMessage(failure) || ownMessage(failure);

export function signUpFailed(failure: unknown): string | undefined {
  if (refusalOf(failure) || failure instanceof MissingSession) return passwordSignInFailed(failure);
  return ownMessage(failure);
}
