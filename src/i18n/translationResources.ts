import type { PartialTexts } from './Texts';
import { danish } from './texts/da';
import { german } from './texts/de';
import { britishEnglish } from './texts/en-GB';
import { americanEnglish } from './texts/en-US';
import { spanish } from './texts/es';
import { french } from './texts/fr';
import { italian } from './texts/it';

/** The app's languages by tag. American English is the one that must have every text. */
export const translationResources = {
  da: danish,
  de: german,
  'en-GB': britishEnglish,
  'en-US': americanEnglish,
  es: spanish,
  fr: french,
  it: italian,
} satisfies Record<string, PartialTexts>;
