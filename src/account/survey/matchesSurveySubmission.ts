import type { SurveySubmission } from '@/app/tracking/surveyEvents';
import type { JsonRecord } from '@/lib/json';

/** What new answers replace in the profile, also where they hold none of their own. */
export const SURVEY_ANSWER_KEYS = ['industry', 'use_case', 'industry_other', 'use_case_other'] as const;

/** Whether the extras of a profile hold these answers and no older ones. */
export const matchesSurveySubmission = (extras: JsonRecord, submission: SurveySubmission): boolean =>
  Object.entries(submission).every(([key, value]) => extras[key] === value) &&
  SURVEY_ANSWER_KEYS.every((key) => extras[key] === submission[key]);
