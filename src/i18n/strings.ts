import { helpers } from './helpers';
import { type Placeholder, type TextValue, takesValues } from './placeholders';
import { americanEnglish } from './texts/en-US';
import { translate } from './translate';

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

const accessor = (key: string, text: string): PropertyDescriptor =>
  takesValues(text)
    ? { enumerable: true, value: (values: Record<string, TextValue>) => translate(key, values) }
    : { enumerable: true, get: () => translate(key) };

const namespaces = Object.entries(americanEnglish).map(([namespace, texts]) => [
  namespace,
  Object.defineProperties(
    {},
    Object.fromEntries(
      Object.entries(texts).map(([key, text]) => [key, accessor(`${namespace}:${key}`, text)]),
    ),
  ),
]);

/** Every text of the app in the user's language, looked up when it is read: `strings.buttons.save`. */
export const strings = { ...Object.fromEntries(namespaces), helpers } as Strings;

// The one name without a text of its own.
Object.defineProperty(strings.user_profile, 'account_deletion_error_1', {
  get: () => strings.errors.general_error_text,
});
