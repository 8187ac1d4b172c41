/** Codes with which the services answer a refused request. */
export const serverErrors = {
  ACCOUNT_EXISTS: 'qi-account-exists',
  GENERAL_ERROR: 'qi-server-failure',
  HEADER_FAILED: 'qi-unauthorized-session',
  INVALID_SESSION: 'qi-unauthorized-session',
  AUTH_FAILED: 'qi-authentication-failure',
  PASSWORD_FAILED: 'qi-password-mismatch',
  PASSWORD_INVALID: 'qi-invalid-password',
  NO_ACCOUNT: 'qi-no-account',
  EMAIL_VERIFICATION: 'qi-email-verification-failed',
  TOO_MANY_REQUESTS: 'qi-too-many-requests',
} as const;
