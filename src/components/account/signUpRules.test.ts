/*
 * Checks the rules for a sign-up: which addresses count as valid, and which mistake is named for a
 * form. Rows of the second table change one or more fields of a valid form, so the expected text
 * shows which check speaks first.
 */
import { isEmailAddress } from '@/account/isEmailAddress';
import { initTranslations } from '@/i18n/translate';
import { findMistake } from './findMistake';

beforeAll(initTranslations);

const long = (length: number) => 'a'.repeat(length);

// The long rows test limits from both sides: 64 characters before the @ pass and 65 fail, a domain
// label of 63 passes and one of 64 fails. The last pair is about the total: 3 for 'ab@', 4 times
// 61 and 7 for 'example' make 254, which passes, and one more fails.
it.each([
  ["o'neil+paint@sub.example.com", true],
  ['a`b@example.com', true],
  ['`ab@example.com', false],
  ['.ab@example.com', false],
  ['a..b@example.com', false],
  ['ab.@example.com', false],
  ['a b@example.com', false],
  ['a/b@example.com', false],
  ['a@b@example.com', false],
  ['@example.com', false],
  ['ab', false],
  ['ab@localhost', false],
  ['ab@exa_mple.com', false],
  ['ab@-example.com', false],
  ['ab@example..com', false],
  ['ab@example.c', false],
  ['ab@example.1om', false],
  ['ab@example.xn--om', false],
  [`${long(64)}@example.com`, true],
  [`${long(65)}@example.com`, false],
  [`ab@${long(63)}.com`, true],
  [`ab@${long(64)}.com`, false],
  [`ab@${`${long(60)}.`.repeat(4)}example`, true],
  [`ab@${`${long(60)}.`.repeat(4)}examples`, false],
])('address %s: %s', (text, expected) => expect(isEmailAddress(text)).toBe(expected));

const form = {
  email: 'a@example.com',
  password: 'secret',
  password_2: 'secret',
  hasAgreed: true,
  useEmailCode: false,
};

it.each([
  ['nothing wrong', {}, undefined],
  ['address first', { email: 'a@b', password: '' }, /^Invalid email/],
  ['five characters', { password: '12345', password_2: '12345' }, 'Password is too short'],
  ['another repetition', { password_2: 'Secret' }, 'Passwords do not match'],
  ['terms', { hasAgreed: false }, /agree to our Terms/],
  ['a code needs no password', { useEmailCode: true, password: '', password_2: '' }, undefined],
])('sign-up: %s', (_, changes, expected) => {
  const mistake = findMistake({ ...form, ...changes });
  // `toMatch` needs a string to look at, so a form without a mistake has to be checked in its own
  // branch.
  if (expected === undefined) expect(mistake).toBeUndefined();
  else expect(mistake).toMatch(expected);
});
