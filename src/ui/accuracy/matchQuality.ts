/** From worst to best, as all lists here. */
export const DeltaBarColors = ['#EA2A4A', '#EACA2A', '#C4E82D', '#91EA2A'];

export const DeltaMatchQuality = ['UNUSABLE MATCH', 'USABLE MATCH', 'GOOD MATCH', 'EXCELLENT MATCH'];

export const DeltaMatchQualityExplanation = [
  'Match is too poor to be used.',
  'Match is passable, but should not be used if accuracy is a priority.',
  'Match is good and most will not be able to identify a color difference.',
  'Match is nearly perfect and is suitable for touchup use.',
];

export const DeltaEFailThreshold = 6;

/** Four bands of equal width up to the threshold; a limit belongs to the better band. */
function band(deltaE: number): number {
  const share = Math.min(deltaE / DeltaEFailThreshold, 1);
  return 4 - Math.max(Math.ceil(share * 4), 1);
}

export const colorForDeltaE = (deltaE: number): string => DeltaBarColors[band(deltaE)];
export const matchQualityText = (deltaE: number): string => DeltaMatchQuality[band(deltaE)];
export const matchQualityExplanationText = (deltaE: number): string =>
  DeltaMatchQualityExplanation[band(deltaE)];
