/*
 * Runs deliverSurvey against a fake account service that holds one profile in memory, and checks
 * the receipt as well as the bodies that were posted. A test chooses the extras the profile starts
 * with. The fake takes over the extras of a POST, so the read after a write sees them.
 */
import type { SurveySubmission } from '@/app/tracking/surveyEvents';
import type { JsonRecord } from '@/lib/json';
import { deliverSurvey } from './deliverSurvey';

const submission: SurveySubmission = {
  onboarding_survey_version: '2026-10-12',
  onboarding_survey_at: '2026-10-12T00:00:00.000Z',
  onboarding_survey_skipped: false,
  onboarding_survey_submission_id: 'new',
  industry: 'ink_printing_packaging',
};

/** An account service that keeps one profile. */
function deliverTo(extras: JsonRecord, isCurrent = () => true) {
  // The capital letter differs from the recipient's address below, so a delivery succeeds only if
  // the comparison ignores case.
  const user = { email: 'Owner@example.com', nickname: 'O', extras };
  const writes: JsonRecord[] = [];
  globalThis.fetch = async (_url, init) => {
    if (init?.method === 'POST') {
      const body = JSON.parse(String(init.body));
      writes.push(body);
      user.extras = body.extras;
    }
    return new Response(JSON.stringify({ user }));
  };
  const recipient = {
    email: 'owner@example.com',
    profileUrl: 'https://service/me',
    headers: async () => ({}),
    isCurrent,
  };
  return { result: deliverSurvey(submission, recipient), writes };
}

it('replaces older answers and keeps what else the profile holds', async () => {
  // The submission has no industry_other, so 'Tattoos' must vanish instead of staying beside the
  // new industry.
  const { result, writes } = deliverTo({ theme: 'dark', industry: 'other', industry_other: 'Tattoos' });
  expect((await result).status).toBe('saved');
  expect(writes).toEqual([
    expect.objectContaining({ nickname: 'O', company: '', extras: { theme: 'dark', ...submission } }),
  ]);
});

it.each([
  ['holds these answers', { ...submission }, 'saved'],
  ['holds those of another phone', { onboarding_survey_submission_id: 'other' }, 'superseded'],
])('writes nothing when the profile %s', async (_, extras, status) => {
  const { result, writes } = deliverTo(extras);
  expect((await result).status).toBe(status);
  expect(writes).toEqual([]);
});

it('stops when somebody else has signed in', async () => {
  let requests = 0;
  // The first check comes before the GET and passes; the second comes before the POST and stops
  // it.
  const { result, writes } = deliverTo({}, () => {
    requests += 1;
    return requests < 2;
  });
  await expect(result).rejects.toThrow('Survey account changed');
  expect(writes).toEqual([]);
});
