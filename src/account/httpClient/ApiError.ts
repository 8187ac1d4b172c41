import { serverErrors } from './serverErrors';

const messages = {
  NO_ACCOUNT_MESSAGE: 'This account does not exist.',
  ACCOUNT_EXISTS: 'This email is already in use.',
  GENERAL_MESSAGE: 'Something went wrong. Please try again later.',
  PASSWORD_USERNAME_MESSAGE: 'Please check your username or password and try again.',
  VERIFY_EMAIL: 'Please verify your account before logging in. A verification email has been sent.',
  TOO_MANY_REQUESTS: 'Too many attempts. Please wait a few minutes and try again.',
};

const messageOfCode: Partial<Record<string, string>> = {
  [serverErrors.ACCOUNT_EXISTS]: messages.ACCOUNT_EXISTS,
  [serverErrors.GENERAL_ERROR]: messages.GENERAL_MESSAGE,
  [serverErrors.AUTH_FAILED]: messages.PASSWORD_USERNAME_MESSAGE,
  [serverErrors.PASSWORD_FAILED]: messages.PASSWORD_USERNAME_MESSAGE,
  [serverErrors.PASSWORD_INVALID]: messages.PASSWORD_USERNAME_MESSAGE,
  [serverErrors.NO_ACCOUNT]: messages.NO_ACCOUNT_MESSAGE,
  [serverErrors.EMAIL_VERIFICATION]: messages.VERIFY_EMAIL,
  [serverErrors.TOO_MANY_REQUESTS]: messages.TOO_MANY_REQUESTS,
};

/** Says in words what an error code of the account service means. An unknown code is its own message. */
export class ApiError {
  static readonly messages = messages;

  readonly message?: string;
  readonly isInvalidSession: boolean;

  constructor(readonly code?: string) {
    this.message = code && (messageOfCode[code] ?? code);
    this.isInvalidSession = code === serverErrors.INVALID_SESSION;
  }

  get errorCode(): string {
    return `${this.code}-${this.message}`;
  }
}
