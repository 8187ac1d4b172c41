import { fillPlaceholders, type TextValue } from './placeholders';

export type TextValues = Readonly<Record<string, TextValue>>;

/** Tag, namespace, key, text. */
export type Languages = Readonly<Record<string, Readonly<Record<string, Readonly<Record<string, string>>>>>>;

const isSingular = (tag: string, count: TextValue) => count === 1 || (count === 0 && tag === 'fr');

/**
 * Answers texts by "namespace:key" in the language `tag`, or in "en" where that language lacks the key.
 * A plural stands under its key with "_plural": i18next has given up this form for `Intl.PluralRules`, which the
 * phones' JavaScript engine lacks.
 */
export const createTranslator =
  (languages: Languages, tag: string) =>
  (key: string, values: TextValues = {}): string => {
    const [namespace, name] = key.split(':');
    for (const candidate of [tag, 'en']) {
      const texts = languages[candidate]?.[namespace];
      if (texts?.[name] === undefined) continue;
      const isPlural = values.count !== undefined && !isSingular(candidate, values.count);
      return fillPlaceholders((isPlural && texts[`${name}_plural`]) || texts[name], values);
    }
    return '';
  };
