/*
 * Runs two writers of the same profile extras at once, the survey queue and identifyAccount,
 * against a local test server, and checks that neither loses the other's key.
 */
import { startAccount } from '@/account/testing/startAccount';
import settings from '../../../services/settings.server.json';
import { startTestServices } from '../../../services/testing/startTestServices';

it('gives an account its id while the answers of its survey are on their way', async () => {
  const services = await startTestServices();
  const { cas, CurrentUser, identifyAccount, onboardingSurveyQueue } = startAccount(
    { servicesUrl: services.url, edition: 'colorZephor' },
    () => ({
      ...(require('./fileOwner') as typeof import('./fileOwner')),
      ...(require('@/account/survey/surveyQueue') as typeof import('@/account/survey/surveyQueue')),
    }),
  );
  await cas.login({ email: 'owner@example.com', password: settings.seedPassword });
  // Started together so that the two can overlap; awaited one after the other, they would never
  // compete for the extras.
  await Promise.all([
    onboardingSurveyQueue
      .submit({
        onboarding_survey_version: '2026-10-12',
        onboarding_survey_at: '2026-10-12T00:00:00.000Z',
        onboarding_survey_skipped: false,
        onboarding_survey_submission_id: 'new',
        industry: 'other',
      })
      .then(() => onboardingSurveyQueue.flush()),
    identifyAccount(),
  ]);
  // Fetched anew, so the check sees what the server kept.
  await cas.fetchProfile();
  expect(CurrentUser.user?.extras).toMatchObject({ industry: 'other', data_owner: expect.any(String) });
  await services.close();
});
