import type { PartialTexts } from './Texts';
import { americanEnglish } from './texts/en-US';

/** The app's languages by tag. American English is the one that must have every text. */
export const translationResources = {
  'en-US': americanEnglish,
} satisfies Record<string, PartialTexts>;
