import type { PartialTexts } from './Texts';
import { britishEnglish } from './texts/en-GB';
import { americanEnglish } from './texts/en-US';

/** The app's languages by tag. American English is the one that must have every text. */
export const translationResources = {
  'en-GB': britishEnglish,
  'en-US': americanEnglish,
} satisfies Record<string, PartialTexts>;
