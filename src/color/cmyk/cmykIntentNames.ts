import { type CmykIntent, cmykIntents } from '@/color-science/icc/iccProfile';

// The settings keep the names that people read.

/** In any letter case; nothing for what is no rendering intent. */
export const toEngineIntent = (text?: string | null): CmykIntent | undefined =>
  cmykIntents.find((intent) => intent === text?.toLowerCase());

export const toDisplayIntent = (intent: CmykIntent): string => intent[0].toUpperCase() + intent.slice(1);
