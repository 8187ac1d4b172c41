import { strings } from '@/i18n/strings';

/** What the standard rendering intents do. Profiles may have others. */
export const intentDescriptions: Partial<Record<string, () => string>> = {
  Perceptual: () => strings.settings.cmyk_intent_perceptual_desc,
  Relative: () => strings.settings.cmyk_intent_relative_desc,
  Saturation: () => strings.settings.cmyk_intent_saturation_desc,
  Absolute: () => strings.settings.cmyk_intent_absolute_desc,
};
