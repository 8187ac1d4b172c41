/*
 * Checks hue numbers against their texts, back from text to number, and the reading of whole
 * notations. The hues lie on both sides of the ends of the range, where neutral, pure and invalid
 * ones part.
 */
import {
  ceilHueDescription,
  decodeHueString,
  decodeNotationString,
  encodeHueString,
  floorHueDescription,
  hueDescriptionText,
  hueDescriptionTextLong,
} from './orvikHue';

// A pure hue is its own floor and ceiling: 200 gives ceil(2) - 1 = 1, red. At 500 the ceiling
// closes the circle: 5 - 1 = 4, and 4 % 4 = 0 is yellow.
it.each([
  [99, 'N', 'Neutral', 'Neutral', 'Yellow', 'Red'],
  [100, 'Y', 'Yellow 100% Red 0%', 'Y – Yellow with 0% Red', 'Yellow', 'Red'],
  [105, 'Y05R', 'Yellow 95% Red 5%', 'Y05R – Yellow with 5% Red', 'Yellow', 'Red'],
  [190, 'Y90R', 'Yellow 10% Red 90%', 'Y90R – Yellow with 90% Red', 'Yellow', 'Red'],
  [200, 'R', 'Red 100% Blue 0%', 'R – Red with 0% Blue', 'Red', 'Red'],
  [350, 'B50G', 'Blue 50% Green 50%', 'B50G – Blue with 50% Green', 'Blue', 'Green'],
  [499, 'G99Y', 'Green 1% Yellow 99%', 'G99Y – Green with 99% Yellow', 'Green', 'Yellow'],
  [500, 'NOT VALID STRING', 'NOT VALID HUE', 'NOT VALID HUE', 'NOT VALID HUE', 'Yellow'],
  [520, 'NOT VALID STRING', 'NOT VALID HUE', 'NOT VALID HUE', 'NOT VALID HUE', 'NOT VALID HUE'],
])('describes hue %d', (hue, text, short, long, floor, ceil) => {
  expect(encodeHueString(hue)).toBe(text);
  expect(hueDescriptionText(hue)).toBe(short);
  expect(hueDescriptionTextLong(hue)).toBe(long);
  expect([floorHueDescription(hue), ceilHueDescription(hue)]).toEqual([floor, ceil]);
  // Neutrals can't make the way back: "N" decodes to 0, whichever number below 100 it came from.
  if (hue >= 100 && hue < 500) expect(decodeHueString(text)).toBe(hue);
});

it.each([
  ['S 0300-N', 3, 0, 97, 0],
  ['S 2050-Y90R', 20, 50, 30, 190],
  ['2050-B', 20, 50, 30, 300],
])('reads %s', (notation, blackness, chromaticness, whiteness, hue) => {
  expect(decodeNotationString(notation)).toEqual({ blackness, chromaticness, whiteness, hue });
});
