/*
 * Holds the light and observer a Lab is seen under, and tells whether two such pairs agree.
 */
import { standardConditions } from '@/color-science/conditions';

export interface Conditions {
  illuminant: string;
  observer: string;
}

/**
 * Only the first argument is put in capitals, so the second must have them already, as from
 * `toConditions`.
 */
export const standsUnder = (lab: Conditions, { illuminant, observer }: Conditions) =>
  lab.illuminant.toUpperCase() === illuminant && lab.observer === observer;

/** Any observer but exactly "TWO_DEGREE" counts as 10°. */
export const toConditions = ({
  illuminant,
  observer,
}: {
  illuminant?: string | null;
  observer?: string | null;
}): Conditions => ({
  illuminant: (illuminant ?? standardConditions.illuminant).toUpperCase(),
  observer: (observer ?? standardConditions.observer) === 'TWO_DEGREE' ? 'TWO_DEGREE' : 'TEN_DEGREE',
});
