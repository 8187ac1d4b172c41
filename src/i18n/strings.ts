import { helpers } from './helpers';
import { type Placeholder, type TextValue, takesValues } from './placeholders';
import { americanEnglish } from './texts/en-US';
import { translate } from './translate';
import type { TextValues } from './translator';

type AmericanEnglish = typeof americanEnglish;

/** A plain text, or a function where the text has placeholders: it demands exactly their names. */
type Accessor<Text extends string> = [Placeholder<Text>] extends [never]
  ? string
  : (values: Record<Placeholder<Text>, TextValue>) => string;

export type Strings = {
  readonly [Namespace in keyof AmericanEnglish]: {
    readonly [Key in keyof AmericanEnglish[Namespace]]: Accessor<AmericanEnglish[Namespace][Key] & string>;
  };
} & {
  readonly user_profile: { readonly account_deletion_error_1: string };
  readonly helpers: typeof helpers;
};

/** Each member looks its text up when it is read. */
function accessors(namespace: string, texts: Readonly<Record<string, string>>) {
  const members = {};
  for (const name of Object.keys(texts)) {
    const key = `${namespace}:${name}`;
    Object.defineProperty(
      members,
      name,
      takesValues(texts[name])
        ? { enumerable: true, value: (values: TextValues) => translate(key, values) }
        : { enumerable: true, get: () => translate(key) },
    );
  }
  return members;
}

const namespaces = Object.entries(americanEnglish).map(([name, texts]) => [name, accessors(name, texts)]);

/** Every text of the app in the user's language: `strings.buttons.save`. */
export const strings = { ...Object.fromEntries(namespaces), helpers } as Strings;

// The one name without a text of its own.
Object.defineProperty(strings.user_profile, 'account_deletion_error_1', {
  get: () => strings.errors.general_error_text,
});
