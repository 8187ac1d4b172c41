import { type JsonRecord, toText } from '@/lib/json';

interface SessionEnd {
  handledInvalidSession?: true;
  invalidationReason?: string;
}

/** A service refused a request. Failures of the network are no `RequestFailure`. */
export class RequestFailure extends Error {
  override readonly name = 'RequestFailure';
  readonly isInvalidSession: boolean;
  /** The user is signed out already and on the way to the login. */
  readonly handledInvalidSession?: true;
  readonly invalidationReason?: string;

  constructor(
    /** HTTP status. */
    readonly code: number,
    /** The answer's body. */
    readonly data: JsonRecord = {},
    { handledInvalidSession, invalidationReason }: SessionEnd = {},
  ) {
    super(`The service answered with status ${code}`);
    this.isInvalidSession = code === 401;
    this.handledInvalidSession = handledInvalidSession;
    this.invalidationReason = invalidationReason;
  }

  /** One of `serverErrors`, or another code of the service. */
  get serverCode(): string | undefined {
    return toText(this.data.message);
  }
}

/** Whether a service has answered at all, also where the failure stands behind one with other words. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof RequestFailure || (error instanceof Error && error.cause instanceof RequestFailure);
