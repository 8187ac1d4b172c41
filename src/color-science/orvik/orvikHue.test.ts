/*
 * Checks both texts of a hue around the ends of the range: 99 is still neutral, 100 is pure
 * yellow, 499 is valid and 500 lies beyond the circle.
 */
import { encodeHueString, hueDescriptionText } from './orvikHue';

it.each([
  [99, 'N', 'Neutral'],
  [100, 'Y', 'Yellow 100% Red 0%'],
  [105, 'Y05R', 'Yellow 95% Red 5%'],
  [200, 'R', 'Red 100% Blue 0%'],
  [350, 'B50G', 'Blue 50% Green 50%'],
  [499, 'G99Y', 'Green 1% Yellow 99%'],
  [500, 'NOT VALID STRING', 'NOT VALID HUE'],
])('describes hue %d', (hue, text, description) => {
  expect([encodeHueString(hue), hueDescriptionText(hue)]).toEqual([text, description]);
});
