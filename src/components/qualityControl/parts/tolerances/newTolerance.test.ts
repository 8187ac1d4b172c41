/*
 * Builds drafts with the steps that a user takes, then checks the limits they begin with and the
 * entries that toEntry makes of them. The shared colour draft already has its statistic, without
 * which withType would leave the limits empty.
 */
import { toEntry, withCategory, withStat, withType } from './newTolerance';
import { colorSpaces, deltaTypes } from './toleranceTypes';

/**
 * The gaps skip LCH and OKLCh, so these names hang on the order of colorSpaces.
 */
const [lab, , oklab, , cmyk] = colorSpaces;
const color = withStat(withCategory('color', false), 'centroid');

it.each([
  ['ΔE 76', deltaTypes[1], '1.5', '2.25'],
  ['CIE L', lab.types[0], '1.5', '2.25'],
  ['OKLab L', oklab.types[0], '0.015', '0.03'],
  ['CMYK C', cmyk.types[0], '2', '4'],
  ['CMYK dE', cmyk.types[4], '3', '5'],
])('begins %s with its own limits', (_, type, warn, fail) =>
  expect(withType(color, type).limits).toEqual({ warn, fail }),
);

// A changed statistic replaces the limits: 7 and 15 for max become 5 and 10 for centroid. A single
// scan gets centroid at once, and so needs no second step.
it('knows the limits of gloss as soon as it knows what they are for', () => {
  const gloss = withCategory('gloss', false);
  expect(gloss.type).toBeUndefined();
  expect(withStat(gloss, 'max').limits).toEqual({ warn: '7', fail: '15' });
  expect(withStat(withStat(gloss, 'max'), 'centroid').limits).toEqual({ warn: '5', fail: '10' });
  expect(withCategory('gloss', true).limits).toEqual({ warn: '5', fail: '10' });
});

it('stores conditions only where they count, and no ink without its profile', () => {
  const conditions = { illuminant: 'F11', observer: 'TWO_DEGREE' } as const;
  const printing = { profileId: 'Coated.icc', intent: 'Relative' };
  const entry = (type: (typeof deltaTypes)[number], chosen: Parameters<typeof toEntry>[1]) =>
    toEntry(withType(color, type), chosen);
  expect(entry(deltaTypes[0], { conditions, printing })).toEqual({
    id: expect.any(String),
    kind: 'deltaE',
    metric: 'de_2000',
    stat: 'centroid',
    warn: 1.5,
    fail: 2.25,
    ...conditions,
  });
  expect(entry(oklab.types[0], { conditions })).not.toHaveProperty('illuminant');
  expect(entry(cmyk.types[0], { conditions, printing })).toMatchObject(printing);
  // Without a profile there is no entry at all, rather than one that lacks it.
  expect(entry(cmyk.types[0], { conditions })).toBeUndefined();
});
