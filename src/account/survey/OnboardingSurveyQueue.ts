import type { SurveyProgress, SurveySubmission } from '@/app/tracking/surveyEvents';
import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import type { KeyValueStore } from '@/platform/keyValue/types';
import { matchesSurveySubmission } from './matchesSurveySubmission';

/** What the profile holds after a delivery. */
export interface SurveyReceipt {
  /** "superseded": the answers of another submission. */
  status: 'saved' | 'superseded';
  extras: JsonRecord;
  verifiedAt: string;
}

/** The account whose answers are delivered. */
export interface SurveyAccount {
  /** Where its answers wait. */
  key: string;
  send(submission: SurveySubmission): Promise<SurveyReceipt>;
  saved(receipt: SurveyReceipt): Promise<unknown>;
  track(progress: SurveyProgress): void;
}

/** The answers of one account on their way to the service. */
interface PendingSurvey {
  submission: SurveySubmission;
  /** Failed ones. */
  attempts: number;
  /** Milliseconds since 1970. */
  nextAttemptAt: number;
}

const longestWaitMs = 3_600_000;
const waitAfter = (attempts: number) => Math.min(30_000 * 2 ** Math.min(attempts - 1, 7), longestWaitMs);

function parsePending(text: string | null): PendingSurvey | undefined {
  try {
    const { submission, attempts, nextAttemptAt } = toRecord(JSON.parse(text ?? 'null'));
    if (!toText(toRecord(submission).onboarding_survey_submission_id)) return undefined;
    return {
      submission: submission as SurveySubmission,
      attempts: toNumber(attempts) ?? 0,
      nextAttemptAt: toNumber(nextAttemptAt) ?? 0,
    };
  } catch {
    return undefined;
  }
}

function check({ status, extras, verifiedAt }: SurveyReceipt, submission: SurveySubmission): void {
  const isVerified =
    toText(extras.onboarding_survey_submission_id) !== undefined &&
    !Number.isNaN(Date.parse(verifiedAt)) &&
    (status === 'superseded' || matchesSurveySubmission(extras, submission));
  if (!isVerified) throw new Error('Missing verified survey readback');
}

/** Keeps the answers of new users until the account service has them for certain. */
export class OnboardingSurveyQueue {
  /** Every change of a stored entry waits for the one before. */
  private storageWork: Promise<unknown> = Promise.resolve();
  private inFlight?: Promise<void>;

  constructor(
    private readonly storage: Pick<KeyValueStore, 'get' | 'set' | 'remove'>,
    /** Nothing while nobody is signed in. */
    private readonly account: () => SurveyAccount | undefined,
    private readonly now: () => number = Date.now,
  ) {}

  /** Done once the answers are stored; they are delivered in the background. */
  async submit(submission: SurveySubmission): Promise<void> {
    const account = this.account();
    if (!account) throw new Error('Survey submission requires an authenticated account');
    try {
      await this.inTurn(() => this.write(account, { submission, attempts: 0, nextAttemptAt: 0 }));
    } catch (error) {
      account.track({ submission, status: 'queue_failed', attempt: 0 });
      throw error;
    }
    account.track({ submission, status: 'pending', attempt: 0 });
    this.flush().catch(() => {});
  }

  /** Tries once to deliver what waits, or joins the try that is running. */
  flush(): Promise<void> {
    this.inFlight ??= this.flushPending().finally(() => {
      this.inFlight = undefined;
    });
    return this.inFlight;
  }

  private async flushPending(): Promise<void> {
    const account = this.account();
    if (!account) return;
    const pending = await this.inTurn(() => this.read(account));
    if (!pending || this.account()?.key !== account.key || pending.nextAttemptAt > this.now()) return;

    const { submission } = pending;
    const attempt = pending.attempts + 1;
    let receipt: SurveyReceipt;
    try {
      receipt = await account.send(submission);
      check(receipt, submission);
    } catch {
      await this.whileWaiting(account, submission, async () => {
        const nextAttemptAt = this.now() + waitAfter(attempt);
        await this.write(account, { submission, attempts: attempt, nextAttemptAt });
        account.track({ submission, status: 'failed', attempt });
      });
      return;
    }
    await account.saved(receipt);
    const { status, verifiedAt } = receipt;
    account.track({ submission, status, attempt, verifiedAt });
    await this.whileWaiting(account, submission, () => this.storage.remove(account.key));
  }

  /** Leaves answers alone that were given during the delivery. */
  private whileWaiting(
    account: SurveyAccount,
    submission: SurveySubmission,
    change: () => Promise<void>,
  ): Promise<void> {
    return this.inTurn(async () => {
      const id = (await this.read(account))?.submission.onboarding_survey_submission_id;
      if (id === submission.onboarding_survey_submission_id) await change();
    });
  }

  private inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const result = this.storageWork.then(work);
    this.storageWork = result.catch(() => {});
    return result;
  }

  private read = async ({ key }: SurveyAccount) => parsePending(await this.storage.get(key));

  private write = ({ key }: SurveyAccount, pending: PendingSurvey) =>
    this.storage.set(key, JSON.stringify(pending));
}
