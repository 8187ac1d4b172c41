/*
 * Tries which language is chosen for a user's preferences, and whether a text that it lacks comes
 * from American English.
 */
import { setHost } from '@/platform/host';
import { initTranslations, translate, userLang } from './translate';

// British English has the namespace but not the key, which forces the fallback for a single text.
jest.mock('./translationResources', () => ({
  translationResources: {
    de: { buttons: { save: 'Sichern' } },
    'en-GB': { buttons: {} },
    'en-US': { buttons: { save: 'Save' } },
  },
}));

it.each([
  ['language that the app does not speak', 'pt', 'en', 'Save'],
  ['American English by its full tag', 'en-US', 'en-US', 'Save'],
  ['English of another country', 'en-AU', 'en', 'Save'],
  ['British English without the text', 'en-GB', 'en-GB', 'Save'],
  ['German of another country', 'de-AT', 'de', 'Sichern'],
  ['second choice of the user', 'sv,de', 'de', 'Sichern'],
])('%s', (_, lang, tag, text) => {
  setHost({ lang });
  initTranslations();
  // `userLang` is reassigned by `initTranslations`, and the import follows the new value.
  expect([userLang, translate('buttons:save')]).toEqual([tag, text]);
});
