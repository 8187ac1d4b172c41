import { type OrvikColorNotation, orvikNotations } from '@/color-science/orvikData';
import { strings } from '@/i18n/strings';

/** By the sign that the notation has for the part in which colours agree. */
export const OrvikRelatedColorsType = { W: 'W', S: 'S', C: 'C', H: 'H' } as const;

export type OrvikRelatedColorsType = keyof typeof OrvikRelatedColorsType;

/** In the order of the notation. */
export const OrvikRelatedColorTypes: readonly OrvikRelatedColorsType[] = ['S', 'C', 'H', 'W'];

const parts = { S: 'blackness', C: 'chromaticness', H: 'hue', W: 'whiteness' } as const;

export const relatedColorTypeDescription = (type: OrvikRelatedColorsType): string =>
  strings.orvik[`related_in_${parts[type]}`];

/** The other notations that agree with this one in blackness, chromaticness, hue or whiteness. */
export function findRelatedColors(
  type: OrvikRelatedColorsType,
  { orvik: wanted }: OrvikColorNotation,
  limit = 500,
): OrvikColorNotation[] {
  const part = parts[type];
  return orvikNotations()
    .filter(({ orvik }) => orvik[part] === wanted[part] && orvik.notation !== wanted.notation)
    .slice(0, limit);
}
