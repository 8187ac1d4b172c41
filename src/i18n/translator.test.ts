/*
 * Feeds a small set of languages to `createTranslator` to check the fallback to "en", the choice
 * of the plural and the filling in of values.
 */
import { createTranslator } from './translator';

const item = { item: '{{count}} item', item_plural: '{{count}} items' };
/**
 * French lacks `save` and German lacks `item`, so both must borrow from "en"; the count is then
 * judged by the English rule.
 */
const languages = {
  fr: { list: { item: '{{count}} élément', item_plural: '{{count}} éléments' } },
  de: { list: { save: 'Sichern' } },
  en: { list: { ...item, save: 'Save', greeting: 'Hello {{name}}, {{name}}!' } },
};

it.each([
  ['own text', 'de', 'list:save', {}, 'Sichern'],
  ['text missing in the language', 'fr', 'list:save', {}, 'Save'],
  ['one', 'en', 'list:item', { count: 1 }, '1 item'],
  ['many', 'en', 'list:item', { count: 3 }, '3 items'],
  ['none in English', 'en', 'list:item', { count: 0 }, '0 items'],
  ['none in French', 'fr', 'list:item', { count: 0 }, '0 élément'],
  ['plural of the fallback language', 'de', 'list:item', { count: 2 }, '2 items'],
  [
    'value with signs that mean something elsewhere',
    'en',
    'list:greeting',
    { name: '<b>$& {{x}}' },
    'Hello <b>$& {{x}}, <b>$& {{x}}!',
  ],
  ['key that no language has', 'de', 'list:nothing', {}, ''],
])('%s', (_, tag, key, values, expected) => {
  // In the greeting, `$&` would insert the match if the value served as a replacement string, and
  // `{{x}}` must not be filled in again.
  expect(createTranslator(languages, tag)(key, values)).toBe(expected);
});
