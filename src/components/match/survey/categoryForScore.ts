/**
 * Sorts survey scores into three categories with a colour each: 9 and up, 7 to below 9, and lower.
 */
export type NpsCategory = 'promoter' | 'passive' | 'detractor';

export const maxScore = 10;

export const categoryColors: Record<NpsCategory, string> = {
  detractor: '#E5484D',
  passive: '#F5A623',
  promoter: '#30A46C',
};

export function categoryForScore(score: number): NpsCategory {
  if (score >= 9) return 'promoter';
  return score >= 7 ? 'passive' : 'detractor';
}
