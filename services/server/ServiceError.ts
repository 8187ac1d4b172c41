const statusOfCode = {
  'qi-bad-request': 400,
  'qi-invalid-password': 400,
  'qi-password-mismatch': 400,
  // The app signs out on this code, so only a missing or ended session may give it.
  'qi-unauthorized-session': 401,
  'qi-authentication-failure': 401,
  'qi-email-verification-failed': 401,
  'qi-no-account': 401,
  'qi-forbidden': 403,
  'qi-invalid-api-token': 403,
  'qi-not-found': 404,
  'qi-method-not-allowed': 405,
  'qi-account-exists': 409,
  'qi-conflict': 409,
  'qi-session-limit': 409,
  'qi-payload-too-large': 413,
  'qi-too-many-requests': 429,
  'qi-server-failure': 500,
} as const;

type ErrorCode = keyof typeof statusOfCode;

/** The body of an answer with a status that nobody gave one. */
export function bodyOfStatus(status: number) {
  if (status < 400) return {};
  const codes = Object.keys(statusOfCode) as ErrorCode[];
  const code = codes.find((candidate) => statusOfCode[candidate] === status);
  return new ServiceError(code ?? (status < 500 ? 'qi-bad-request' : 'qi-server-failure')).body;
}

/** A refusal that the app can read. */
export class ServiceError extends Error {
  constructor(
    readonly code: ErrorCode,
    readonly data: Record<string, unknown> = {},
  ) {
    super(code);
  }

  get status(): number {
    return statusOfCode[this.code];
  }

  get body() {
    return { message: this.code, data: this.data };
  }
}
