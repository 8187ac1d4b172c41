/*
 * Computes the great-circle distance in statute miles by the spherical law of cosines.
 */
import type { Position } from '@/platform/location/types';

const statuteMilesPerDegree = 60 * 1.1515;
const degree = Math.PI / 180;

export function milesBetween(a: Position, b: Position): number {
  if (a.latitude === b.latitude && a.longitude === b.longitude) return 0;
  const cosine =
    Math.sin(a.latitude * degree) * Math.sin(b.latitude * degree) +
    Math.cos(a.latitude * degree) *
      Math.cos(b.latitude * degree) *
      Math.cos((a.longitude - b.longitude) * degree);
  // Rounding can lift the cosine just above 1, where acos gives NaN.
  return (Math.acos(Math.min(1, cosine)) / degree) * statuteMilesPerDegree;
}
