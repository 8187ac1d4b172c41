/*
 * Checks which onboarding headlines five editions show and in what order, loading the views afresh
 * for each.
 */
import type { ReactElement } from 'react';
import type { OnboardingStep } from '@/components/onboarding/onboardingSteps';

/** Headlines of an edition's getting-started pages; a page without words gives nothing. */
function headlines(edition: string): (string | undefined)[] {
  let pages: ReactElement<{ step: OnboardingStep }>[] = [];
  // The views pick their edition on import, so each call needs a module registry of its own; in a
  // shared one the first edition would stick.
  jest.isolateModules(() => {
    // Host and translations come first, since the views loaded after them depend on both.
    require('@/platform/host').setHost({ edition, lang: 'en-US' });
    require('@/i18n/translate').initTranslations();
    pages = require('./editionViews').editionViews.GettingStartedSteps();
  });
  // Undefined keeps the place of a page without a headline, so the number of pages is checked too,
  // as with kelvor's five.
  return pages.map(({ props }) => props.step.feature?.header);
}

const [match, filter, compare, save, settings] = [
  'Scan and match colors',
  'Filter results',
  'Compare colors',
  'Create and share saved colors',
  'App and device settings',
];

it.each([
  ['quillet', [match, filter, compare, save, settings]],
  ['colorZephor', [match, compare, filter, save, settings]],
  ['pelmont', [match, compare, save, settings]],
  ['daxmoor', ['Scan and search Daxmoor colors', 'Recall saved colors', settings]],
  ['kelvor', [undefined, undefined, undefined, undefined, undefined]],
])('%s greets with its own pages', (edition, expected) => {
  expect(headlines(edition)).toEqual(expected);
});
