/*
 * Delivers one set of answers by reading the profile, posting it with merged extras and reading it
 * again. If the first read already shows these answers or those of another submission, nothing is
 * written. The receipt is made from extras that were read, not from the answer to the POST.
 * Failures are thrown to the caller; there is no retry here.
 */
import type { SurveySubmission } from '@/app/tracking/surveyEvents';
import { isRecord, type JsonRecord, toRecord, toText } from '@/lib/json';
import { fetch } from '@/platform/fetch';
import { matchesSurveySubmission, SURVEY_ANSWER_KEYS } from './matchesSurveySubmission';
import type { SurveyReceipt } from './OnboardingSurveyQueue';

const longestDeliveryMs = 15_000;

/** The account as it was when the delivery began. */
interface SurveyRecipient {
  /**
   * Must be in lower case, since only the address in the answer is converted before the two are
   * compared.
   */
  email: string;
  profileUrl: string;
  headers(): Promise<Record<string, string>>;
  isCurrent(): boolean;
}

function parseProfile(answer: unknown, email: string): JsonRecord & { extras: JsonRecord } {
  const user = toRecord(toRecord(answer).user);
  const { extras = {} } = user;
  // Absent extras have become an empty record by now and pass; an answer for another address is
  // refused before anything is merged into it.
  if (toText(user.email)?.toLowerCase() !== email || !isRecord(extras) || Array.isArray(extras)) {
    throw new Error('Invalid survey profile readback');
  }
  return { ...user, extras };
}

/** Nothing while the profile holds neither these answers nor those of another submission. */
function receiptOf(extras: JsonRecord, submission: SurveySubmission): SurveyReceipt | undefined {
  const storedId = toText(extras.onboarding_survey_submission_id);
  // A profile without an id is not another submission's; its answers are then compared. A stored
  // 'other' against a submitted 'new' gives 'superseded'.
  const isOther = Boolean(storedId) && storedId !== submission.onboarding_survey_submission_id;
  if (!isOther && !matchesSurveySubmission(extras, submission)) return undefined;
  return { status: isOther ? 'superseded' : 'saved', extras, verifiedAt: new Date().toISOString() };
}

function withAnswers(extras: JsonRecord, submission: SurveySubmission): JsonRecord {
  // Old answers go even where the submission has none: a leftover industry_other would make the
  // readback fail to match.
  const others = Object.entries(extras).filter(
    ([key]) => !SURVEY_ANSWER_KEYS.some((answer) => answer === key),
  );
  return { ...Object.fromEntries(others), ...submission };
}

/**
 * Merges the answers into the profile and believes only what it reads back. Its requests go past the common client:
 * an ended session must not sign out a user who is doing something else.
 */
export async function deliverSurvey(
  submission: SurveySubmission,
  { email, profileUrl, headers, isCurrent }: SurveyRecipient,
): Promise<SurveyReceipt> {
  // One limit for the whole delivery: both reads and the write share these 15 seconds.
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), longestDeliveryMs);

  async function request(method: 'GET' | 'POST', body?: object): Promise<Response> {
    const common = await headers();
    // Asked after the wait for the headers, because the account may change during it. Nothing is
    // awaited between this check and the request.
    if (!isCurrent()) throw new Error('Survey account changed');
    const answer = await fetch(profileUrl, {
      method,
      headers: { ...common, 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      signal: limit.signal,
    });
    if (!answer.ok) throw new Error(`Survey request failed (${answer.status})`);
    return answer;
  }
  const readProfile = async () => parseProfile(await (await request('GET')).json(), email);

  try {
    const profile = await readProfile();
    const known = receiptOf(profile.extras, submission);
    if (known) return known;

    // The other fields go back as they were read. The defaults replace only null and undefined, so
    // false and '' stay.
    await request('POST', {
      email: profile.email,
      is_system_admin: profile.is_system_admin ?? false,
      is_email_verified: profile.is_email_verified ?? false,
      occupation: profile.occupation ?? '',
      company: profile.company ?? '',
      nickname: profile.nickname ?? '',
      marketing_opt_out: profile.marketing_opt_out ?? false,
      extras: withAnswers(profile.extras, submission),
    });
    const receipt = receiptOf((await readProfile()).extras, submission);
    if (!receipt) throw new Error('Survey readback did not match submission');
    return receipt;
  } finally {
    clearTimeout(timer);
  }
}
