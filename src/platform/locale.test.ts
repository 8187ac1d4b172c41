/*
 * Checks the order in which `locale.best` matches wishes: "nl-NL" and "nl" both fail before
 * "en-AU" is tried and falls back to "en".
 */
import { setHost } from './host';
import { locale } from './locale';

it.each([
  ['the full tag before the bare language', 'en-GB', 'en-GB'],
  ['the bare language for another region', 'de-AT, fr', 'de'],
  ['the second wish where the first is unknown', 'nl-NL,en-AU', 'en'],
  ['none', 'nl', undefined],
])('finds %s', (_, lang, expected) => {
  setHost({ lang });
  expect(locale.best(['en', 'en-GB', 'fr', 'de'])).toBe(expected);
});
