import { getLocales } from 'expo-localization';
import { once } from '@/lib/once';
import { host } from './host';

/** Asked for once: every date in a list is written by the first of them, and phones take long to answer. */
const phoneLanguages = once(() => getLocales().map((entry) => entry.languageTag));

/** Language tags in the order the user prefers them. */
const preferred = (): string[] =>
  host.lang ? host.lang.split(',').map((tag) => tag.trim()) : phoneLanguages();

const bareLanguage = (tag: string) => tag.split('-')[0].toLowerCase();

/** For each preferred language in turn the full tag, then the language alone. */
function best(tags: readonly string[]): string | undefined {
  for (const wanted of preferred()) {
    const found =
      tags.find((tag) => tag.toLowerCase() === wanted.toLowerCase()) ??
      tags.find((tag) => tag.toLowerCase() === bareLanguage(wanted));
    if (found) return found;
  }
  return undefined;
}

export const locale = {
  preferred,
  best,
  /** The system's own name of the first language, as "de_AT". */
  identifier: (): string => (preferred()[0] ?? 'en-US').replace('-', '_'),
};
