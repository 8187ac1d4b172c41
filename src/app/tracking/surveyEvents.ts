/*
 * Reports the answers to the two surveys. The NPS survey takes the usual way through trackEvent.
 * The onboarding survey is reported anew for each step of saving it, and goes straight to the
 * client under a name that depends on the status. Once the account has the answers, they also
 * become properties of the person.
 */
import { store } from '../state/store';
import { EventType } from './eventTypes';
import { analyticsClient, neverFail, trackEvent, userProperties } from './trackEvent';

/** The answers that a new user gave, or "Skip". */
export interface SurveySubmission {
  onboarding_survey_version: string;
  onboarding_survey_at: string;
  onboarding_survey_skipped: boolean;
  onboarding_survey_submission_id: string;
  industry?: string;
  industry_other?: string;
  use_case?: string;
  use_case_other?: string;
}

export interface SurveyProgress {
  submission: SurveySubmission;
  /**
   * The first two are sent as OnboardingSurvey, the other three as OnboardingSurveySave.
   */
  status: 'pending' | 'queue_failed' | 'failed' | 'saved' | 'superseded';
  attempt: number;
  verifiedAt?: string;
}

/** The free text counts only with the answer "other". */
const otherText = (answer?: string, text = '') => (answer === 'other' ? text : '');

/** How far the answers have come on their way to the account. */
function surveyEvent({ submission, status, attempt, verifiedAt }: SurveyProgress) {
  const { industry, use_case } = submission;
  // With the industry "other" and the text "Boats" this is "Boats"; with another industry, a text
  // left over in the form is dropped.
  const industryOther = otherText(industry, submission.industry_other);
  const useCaseOther = otherText(use_case, submission.use_case_other);
  return {
    name: status === 'pending' || status === 'queue_failed' ? 'OnboardingSurvey' : 'OnboardingSurveySave',
    properties: {
      surveySkipped: String(submission.onboarding_survey_skipped),
      surveyVersion: submission.onboarding_survey_version,
      surveySubmissionId: submission.onboarding_survey_submission_id,
      surveyCompletedAt: submission.onboarding_survey_at,
      surveySaveStatus: status,
      surveySaveAttempt: attempt,
      ...(industry && { surveyIndustry: industry, surveyIndustryOther: industryOther }),
      ...(use_case && { surveyUseCase: use_case, surveyUseCaseOther: useCaseOther }),
      ...(verifiedAt && { surveyVerifiedAt: verifiedAt }),
      // Makes the answers properties of the person.
      ...(status === 'saved' && {
        $set: {
          industry: industry ?? '',
          industry_other: industryOther,
          use_case: use_case ?? '',
          use_case_other: useCaseOther,
        },
      }),
    },
  };
}

interface NpsAnswer {
  score: number;
  category: string;
  action?: string;
}

export const surveyEvents = {
  trackNpsSurvey: ({ score, category, action }: NpsAnswer) =>
    trackEvent(EventType.NpsSurvey, () => ({ npsCategory: category, npsAction: action, npsScore: score })),

  // The caller gets nothing to await, and the event is built inside neverFail, so that an error
  // there is covered as well.
  trackOnboardingSurvey: (progress: SurveyProgress) =>
    void neverFail(async () => {
      const { name, properties } = surveyEvent(progress);
      const surveyEnvironment = store.getState().app.serviceURLs.name;
      // The survey's own properties come last and win over those of the user and the environment.
      analyticsClient.capture(name, { surveyEnvironment, ...userProperties(), ...properties });
    }),
};
