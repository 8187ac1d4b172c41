import { type Conditions, standardConditions } from '@/color-science/conditions';
import { BatchedLabColor } from '../BatchedLabColor';
import type { ColorProvider, LookupOptions } from '../ColorProvider';

/** A colour and those of its values that are read. */
export interface ReadColor extends LookupOptions {
  color: ColorProvider;
}

/** By a curve or a Lab of its own. Any other Lab would be worked out from one of these, which is no measurement. */
function isKnownUnder({ illuminant, observer }: Conditions, { color, ...options }: ReadColor): boolean {
  if (color.spectrum(options)) return true;
  // No instrument has measured a bare Lab, which stands under its own conditions.
  const labs = color.toColorSearchTerm().batchedLabs() ?? [color.labColor()];
  return BatchedLabColor.find(labs, illuminant, observer, options) !== undefined;
}

/**
 * Under which colours are compared in place of the wanted conditions, when one of them isn't known under those.
 * Whatever shows the difference names them.
 */
export function standInConditions(colors: readonly ReadColor[], wanted: Conditions): Conditions | undefined {
  const { illuminant, observer } = standardConditions;
  const isStandard = wanted.illuminant === illuminant && wanted.observer === observer;
  return isStandard || colors.every((color) => isKnownUnder(wanted, color)) ? undefined : standardConditions;
}
