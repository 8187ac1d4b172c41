import type { americanEnglish } from './texts/en-US';

type AmericanEnglish = typeof americanEnglish;

/** A language that has every text: namespace, key, text. */
export type Texts = {
  readonly [Namespace in keyof AmericanEnglish]: {
    readonly [Key in keyof AmericanEnglish[Namespace]]: string;
  };
};

/** A language that falls back to American English where it has no text. */
export type PartialTexts = { readonly [Namespace in keyof Texts]?: Partial<Texts[Namespace]> };
