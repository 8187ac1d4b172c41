import { locale } from '@/platform/locale';
import { translationResources } from './translationResources';
import { createTranslator, type Languages, type TextValues } from './translator';

/** Tag of the language that the app speaks; fixed once `initTranslations` has run. */
export let userLang = 'en';

let lookUp: ReturnType<typeof createTranslator> = () => '';

/** Chooses the language by what the user prefers. Until then every text is empty. */
export function initTranslations(): void {
  const languages: Languages = { ...translationResources, en: translationResources['en-US'] };
  userLang = locale.best(Object.keys(languages)) ?? 'en';
  lookUp = createTranslator(languages, userLang);
}

/** The text of "namespace:key". Screens read `strings` instead. */
export const translate = (key: string, values?: TextValues): string => lookUp(key, values);
