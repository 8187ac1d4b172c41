import { strings } from '@/i18n/strings';
import { serverErrors } from './serverErrors';

const checkCredentials = () => strings.authentication.wrong_credentials;

const textOfCode: Partial<Record<string, () => string>> = {
  [serverErrors.ACCOUNT_EXISTS]: () => strings.authentication.account_exists,
  [serverErrors.GENERAL_ERROR]: () => strings.authentication.service_failed,
  [serverErrors.AUTH_FAILED]: checkCredentials,
  [serverErrors.PASSWORD_FAILED]: checkCredentials,
  [serverErrors.PASSWORD_INVALID]: checkCredentials,
  [serverErrors.NO_ACCOUNT]: () => strings.authentication.no_account,
  [serverErrors.EMAIL_VERIFICATION]: () => strings.authentication.verify_account_first,
  [serverErrors.TOO_MANY_REQUESTS]: () => strings.authentication.too_many_requests,
};

/** Says in words what an error code of the account service means. An unknown code is its own message. */
export class ApiError {
  readonly message?: string;
  readonly isInvalidSession: boolean;

  constructor(readonly code?: string) {
    this.message = code && (textOfCode[code]?.() ?? code);
    this.isInvalidSession = code === serverErrors.INVALID_SESSION;
  }

  get errorCode(): string {
    return `${this.code}-${this.message}`;
  }
}
