/*
 * Checks that older settings become a list of limits and that present ones pass unchanged.
 */
import { materializeStepSettings } from './materializeStepSettings';

/**
 * Limits are given both as texts and as numbers, since older settings hold either.
 */
const older = {
  metric: 'de_2000',
  warnLevel: '1',
  failLevel: '2',
  sampleMaxWarnLevel: 3,
  sampleMaxFailLevel: 4,
  numberOfSampleScans: 5,
};
const limitsOf = (settings: object) =>
  materializeStepSettings(settings).tolerances.map(({ id, warn, fail }) => `${id} ${warn}/${fail}`);

// A single scan drops the limits for max, and 'x' is read as 0. The shared warnDelta of 4 serves
// both gloss limits, while the missing fail values become 10 and 15. An unknown metric takes gloss
// with it.
it.each([
  ['one metric', older, ['deltaE:de_2000:centroid 1/2', 'deltaE:de_2000:max 3/4']],
  ['a single scan', { ...older, numberOfSampleScans: 1, warnLevel: 'x' }, ['deltaE:de_2000:centroid 0/2']],
  [
    'a comma',
    { ...older, numberOfSampleScans: 1, warnLevel: '1,5', failLevel: '2,25' },
    ['deltaE:de_2000:centroid 1.5/2.25'],
  ],
  [
    'gloss',
    { gloss: { enabled: true, warnDelta: 4 }, numberOfSampleScans: 3 },
    ['gloss:centroid 4/10', 'gloss:max 4/15'],
  ],
  ['an unknown metric', { ...older, metric: 'de_1', gloss: { enabled: true } }, []],
])('converts older settings with %s', (_, settings, expected) => {
  expect(limitsOf(settings)).toEqual(expected);
});

it('keeps present settings, unless a metric is unknown', () => {
  const gloss = { id: 'a', kind: 'gloss', stat: 'max', warn: 1, fail: 2 };
  // The metric is ignored because the list of tolerances isn't empty.
  const settings = materializeStepSettings({ tolerances: [gloss], metric: 'de_2000' });
  // toEqual skips properties that are undefined, such as the illuminant here.
  expect(settings).toEqual({ numberOfSampleScans: 3, tolerances: [gloss] });
  expect(materializeStepSettings(settings)).toEqual(settings);
  expect(limitsOf({ tolerances: [gloss, { kind: 'deltaE', metric: 'de_1' }] })).toEqual([]);
});
