/*
 * Checks which mistake is reported first when a password is changed: each row gives the old
 * password, the new one, its repetition and the expected text.
 */
import { initTranslations } from '@/i18n/translate';
import { findPasswordMistake } from './findPasswordMistake';

beforeAll(initTranslations);

it.each([
  ['', 'secret 1', 'secret 1', 'Password is too short'],
  ['old', '12345', '12345', 'Password is too short'],
  ['old', 'secret 1', 'secret 2', 'Passwords do not match'],
  ['old', 'secret 1', 'secret 1', undefined],
])('%j, then %j and %j', (old_password, password, password_2, mistake) =>
  expect(findPasswordMistake({ old_password, password, password_2 })).toBe(mistake),
);
