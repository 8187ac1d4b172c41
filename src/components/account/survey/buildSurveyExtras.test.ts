/*
 * Checks when the free text is sent, and that 'other_than' does not pass for 'other'.
 */
import { buildSurveyExtras } from './buildSurveyExtras';

it.each([
  ['a listed industry', { industry: 'other_than', industryOther: 'x' }, { industry: 'other_than' }],
  ['blanks', { industry: 'other', industryOther: '  ' }, { industry: 'other' }],
  [
    'a long text',
    { useCase: 'other', useCaseOther: ` ${'x'.repeat(120)}` },
    { use_case: 'other', use_case_other: 'x'.repeat(100) },
  ],
])('%s', (_, answers, expected) => {
  // The fields present in every result are split off, so `expected` lists the answer fields alone.
  const { onboarding_survey_version, onboarding_survey_at, onboarding_survey_skipped, ...given } =
    buildSurveyExtras(answers, new Date(0), true);
  expect(given).toEqual(expected);
});
