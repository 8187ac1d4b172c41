import { type OrvikColorNotation, orvikNotations } from '@/color-science/orvik/orvikData';

type RelatedComponent = 'blackness' | 'chromaticness' | 'hue' | 'whiteness';

/** The other notations that have this component in common with the given one. */
export const findRelatedColors = (
  component: RelatedComponent,
  { orvik: source }: OrvikColorNotation,
  limit = 500,
): OrvikColorNotation[] =>
  orvikNotations()
    .filter(({ orvik }) => orvik.notation !== source.notation && orvik[component] === source[component])
    .slice(0, limit);
