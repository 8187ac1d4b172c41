/*
 * Checks color, verdict and explanation side by side, since all three must speak of the same band.
 */
import { colorForDeltaE, matchQualityExplanationText, matchQualityText } from './matchQuality';

// The threshold of 6 makes four bands of 1.5, so 1.5, 3 and 4.5 are the last values of theirs.
it.each([
  [0, '#91EA2A', 'EXCELLENT MATCH', /nearly perfect/],
  [1.5, '#91EA2A', 'EXCELLENT MATCH', /nearly perfect/],
  [3, '#C4E82D', 'GOOD MATCH', /Match is good/],
  [4.5, '#EACA2A', 'USABLE MATCH', /passable/],
  [4.51, '#EA2A4A', 'UNUSABLE MATCH', /too poor/],
  [10, '#EA2A4A', 'UNUSABLE MATCH', /too poor/],
])('ΔE %s', (deltaE, color, verdict, explanation) => {
  expect(colorForDeltaE(deltaE)).toBe(color);
  expect(matchQualityText(deltaE)).toBe(verdict);
  expect(matchQualityExplanationText(deltaE)).toMatch(explanation);
});
