/*
 * Turns the survey's answers into the flat fields that are submitted: version, time and the
 * skipped flag in every case, an answer only where one was given. An empty answer leaves its key
 * out altogether.
 */
import { OTHER_OPTION_VALUE } from './surveyOptions';

export const ONBOARDING_SURVEY_VERSION = '2026-10-12';

export const longestOtherText = 100;

export interface SurveyAnswers {
  industry?: string;
  industryOther?: string;
  useCase?: string;
  useCaseOther?: string;
}

/** The free text counts only beside the answer "other". */
function answerFields<Key extends 'industry' | 'use_case'>(key: Key, answer?: string, text = '') {
  // Trimming comes before the cut, so a leading blank does not use up one of the 100 characters: a
  // blank and 120 letters give 100 letters.
  const otherText = answer === OTHER_OPTION_VALUE ? text.trim().slice(0, longestOtherText) : '';
  return { ...(answer && { [key]: answer }), ...(otherText && { [`${key}_other`]: otherText }) };
}

/** The answers as the profile keeps them. */
export const buildSurveyExtras = (
  { industry, industryOther, useCase, useCaseOther }: SurveyAnswers,
  time: Date,
  skipped: boolean,
) => ({
  onboarding_survey_version: ONBOARDING_SURVEY_VERSION,
  onboarding_survey_at: time.toISOString(),
  onboarding_survey_skipped: skipped,
  ...answerFields('industry', industry, industryOther),
  ...answerFields('use_case', useCase, useCaseOther),
});
