/*
 * Tests how the steps that a phone remembers are laid over versions from the cloud, and when they
 * are forgotten. Short texts become colours, the differences between successive states become
 * steps, and the results are turned back into text for comparison. One table applies the steps to
 * a single version; the next two send series of timed answers through them, where later answers
 * meet the steps that earlier ones have left.
 */
import {
  addStep,
  applyStep,
  applySteps,
  type ColorStep,
  readSteps,
  stepBetween,
  stepsFor,
  withAllRemoved,
  withoutSettled,
} from './colorSteps';
import { LibraryProduct } from './LibraryProduct';
import { ProductCompositionDetail } from './ProductCompositionDetail';

/**
 * Seconds beyond 59 roll over into minutes and days, so the tables can give whole days in seconds.
 */
const timeOf = (second: number | string) => new Date(2026, 0, 1, 12, 0, Number(second)).toISOString();

/**
 * "red=x1,y2" is a colour that was measured by the instruments x and y in the first and second second. The names of
 * light colours begin with a capital.
 */
const toColors = (text: string) =>
  text.split(' ').flatMap((word) => {
    const [entered_by, list] = word.split('=');
    if (!entered_by) return [];
    const measured_colors = list.split(',').map(([model, second]) => ({
      model,
      created_at: timeOf(second),
      measurement_device: { measurement_device_uuid: model },
    }));
    // Colours of equal lightness don't differ and may be one standard, while 50 and 90 lie further
    // apart than `largestDifference`.
    const L = /^[A-Z]/.test(entered_by) ? 90 : 50;
    return new ProductCompositionDetail({ entered_by, adjusted_lab: { L }, measured_colors });
  });

const toText = (colors: readonly ProductCompositionDetail[]) =>
  colors
    .map(({ entered_by, measured_colors }) => {
      const list = measured_colors.map(
        ({ model, created_at = '' }) => `${model}${new Date(created_at).getSeconds()}`,
      );
      return `${entered_by}=${list}`;
    })
    .join(' ');

/** What led a phone from each of these states to the next, as its file remembers it. */
function stepsThrough(...states: string[]): ColorStep[] {
  let steps: ColorStep[] = [];
  for (const [index, state] of states.slice(1).entries()) {
    const [before, after] = [toColors(states[index]), toColors(state)];
    // Stands in for a colour that isn't there yet, or no longer. `isBlankDetail` lets
    // `stepBetween` mark an added colour as a new place.
    const blank = (color: ProductCompositionDetail) =>
      Object.assign(color.copy(), { measured_colors: [], isBlankDetail: true });
    const keys = new Set([...after, ...before].map(({ key }) => key));
    for (const key of keys) {
      const [old, present] = [before, after].map((colors) => colors.find((color) => color.key === key));
      const known = after.some((color) => color.key === key) ? after : before;
      const any = old ?? present;
      if (any && toText(old ? [old] : []) !== toText(present ? [present] : []))
        steps = addStep(steps, stepBetween(known, old ?? blank(any), present ?? blank(any)));
    }
  }
  return readSteps(JSON.parse(JSON.stringify(steps)));
}

/** A version from the cloud, when it was uploaded, and when the phone asked for it. */
type Answer = [text: string, uploaded: number, asked: number];

/** The colours after each of these answers. */
function follow(steps: ColorStep[], ...answers: Answer[]): string[] {
  let left = steps;
  return answers.map(([text, uploaded, asked]) => {
    // Each answer is applied to the plain version from the cloud, not to the colours before; only
    // the steps carry over, with their sightings and losses.
    const applied = applySteps(toColors(text), timeOf(uploaded), left);
    left = withoutSettled(applied.steps, Date.parse(timeOf(asked)));
    return toText(applied.colors);
  });
}

// Each row has the phone's states, the cloud's version and the result. With two near colours of
// one instrument, x1 of red joins pink, which is equally dark and lacks instrument x. After that
// pink has x, so rot can't join it too and is inserted as a colour of its own.
it.each([
  ['a first measurement', ['', 'red=x1'], '', 'red=x1'],
  ['a colour that others have entered too', ['', 'red=x1'], 'rot=y2', 'rot=y2,x1'],
  ['a colour that is far from that of others', ['', 'red=x1'], 'White=y2', 'red=x1 White=y2'],
  ['a second colour beside a known one', ['red=x1', 'red=x1 rot=y2'], 'red=x1', 'red=x1 rot=y2'],
  ['two near colours of one instrument', ['', 'red=x1', 'red=x1 rot=x2'], 'pink=y3', 'rot=x2 pink=y3,x1'],
  ['a measurement that replaces one', ['red=x1,y1', 'red=x2,y1'], 'red=x1,y3', 'red=y3,x2'],
  ['a measurement that is older than that of a colleague', ['red=y1', 'red=y1,x2'], 'red=y1,x3', 'red=y1,x3'],
  ['a deleted measurement', ['red=x1,y1', 'red=y1'], 'red=x1,y1,z2', 'red=y1,z2'],
  ['a deleted colour, which a colleague has measured', ['red=x1', ''], 'red=x1,y2', 'red=y2'],
  ['a deleted colour', ['red=x1 White=y1', 'White=y1'], 'red=x1 White=y1', 'White=y1'],
  ['a measurement that other colours have too', ['red=x1 rot=x1', 'rot=x1'], 'red=x1 rot=x1', 'rot=x1'],
  [
    'a scan of a deleted colour like its neighbour',
    ['red=x1 rot=x1', 'red=x2 rot=x1'],
    'rot=x1',
    'red=x2 rot=x1',
  ],
  ['a known colour that a colleague has entered anew', ['red=x1', 'red=x2'], 'pink=y2', 'red=x2 pink=y2'],
  ['a measurement of a colour that others have deleted', ['red=x1', 'red=x1,y2'], '', 'red=y2'],
  ['what was taken back', ['', 'red=x1', ''], 'rot=y2', 'rot=y2'],
  [
    'a colour that was measured anew',
    ['red=x1 White=y1', 'White=y1', 'red=x2 White=y1'],
    'red=x1 White=y1,z1',
    'red=x2 White=y1,z1',
  ],
])('puts %s on top of what the cloud has', (_, states, cloud, expected) => {
  const applied = applySteps(toColors(cloud), timeOf(5), stepsThrough(...states));
  expect(toText(applied.colors)).toBe(expected);
  // Once that is in the cloud, nothing is left to do.
  const seen = applySteps(applied.colors, timeOf(6), applied.steps);
  // Applying the steps to their own result must change nothing, which gives each of them a
  // `seenAt`. One without it would still wait to go up.
  expect([seen.colors, seen.steps.filter(({ seenAt }) => !seenAt)]).toEqual([applied.colors, []]);
});

// The numbers are seconds, and a step seen at 10 settles once the cloud is asked at 100. Asked at
// 99 it is still remembered, so x1 returns even at 500; asked at 100 it is dropped, and the
// deletion stands. A loss clears `seenAt`, so a new sighting at 14 lasts until 104. Six losses are
// made good, the seventh is accepted.
it.each<[string, Answer[], string]>([
  [
    'goes up again when it was overtaken, however much later the phone hears of it',
    [
      ['red=x1', 10, 11],
      ['red=x1', 10, 99],
      ['red=y2', 500, 600],
    ],
    'red=y2,x1',
  ],
  [
    'goes when a colleague has deleted it after the phone has found it again',
    [
      ['red=x1', 10, 11],
      ['red=x1', 10, 100],
      ['red=y2', 101, 102],
    ],
    'red=y2',
  ],
  [
    'goes up again as long as the cloud never had it',
    [
      ['red=y2', 10, 50],
      ['red=y2,z3', 60, 100],
    ],
    'red=y2,z3,x1',
  ],
  [
    'counts as new in the cloud when it has gone up again',
    [
      ['red=x1', 10, 11],
      ['red=y2', 12, 13],
      ['red=y2,x1', 14, 103],
      ['red=y2', 104, 105],
    ],
    'red=y2,x1',
  ],
  [
    'goes when somebody deletes it again and again',
    [10, 12, 14, 16, 18, 20, 22].flatMap((second) => [
      ['red=x1', second, second],
      ['red=y2', second + 1, second + 1],
    ]),
    'red=y2',
  ],
])('a measurement %s', (_, answers, expected) => {
  expect(follow(stepsThrough('', 'red=x1'), ...answers).at(-1)).toBe(expected);
});

const day = 24 * 60 * 60;

// The first two rows delete a scan that no other colour has, so the step is final: it outlives
// more than six losses, here eight, and settles only 30 days after it was seen. In the last row
// rot has the same x1, so the deletion isn't final and settles after 90 seconds.
it.each<[string, string[], Answer[], string]>([
  [
    'a scan, however often a phone brings it back within a month',
    ['red=x1,y1', 'red=y1'],
    [1, 2, 3, 4, 5, 6, 7, 29].flatMap((days) => [
      ['red=y1', days * day, days * day],
      ['red=x1,y1', days * day + 1, days * day + 1],
    ]),
    'red=y1',
  ],
  [
    'a scan, which a phone brings back after more than a month',
    ['red=x1,y1', 'red=y1'],
    [
      ['red=y1', 10, 10],
      ['red=y1', 10, 31 * day],
      ['red=x1,y1', 31 * day, 31 * day],
    ],
    'red=x1,y1',
  ],
  [
    'a colour from a list, which somebody enters anew',
    ['red=x1 rot=x1', 'rot=x1'],
    [
      ['rot=x1', 10, 10],
      ['rot=x1', 10, 100],
      ['red=x1 rot=x1', 101, 101],
    ],
    'red=x1 rot=x1',
  ],
])('deletes %s', (_, states, answers, expected) => {
  expect(follow(stepsThrough(...states), ...answers).at(-1)).toBe(expected);
});

it('lets a colour be entered anew that a scan had replaced before it was deleted', () => {
  const before = toColors('red=x1 rot=x1');
  const [scan] = stepsThrough('rot=x1', 'red=x2 rot=x1');
  const after = applyStep(before, scan);
  expect(toText(after)).toBe('red=x2 rot=x1');
  const cleared = Object.assign(after[0].copy(), { measured_colors: [] });
  // The scan's step knew nothing of red's x1, which went only because x2 is later.
  // `withAllRemoved` adds x1 to what it removed, and as rot has x1 too, the step is no longer one
  // that removes scans. Once x2 is deleted, the removal of x1 remains and settles after 90
  // seconds, so red can return with x1.
  const steps = addStep([withAllRemoved(scan, before, after)], stepBetween(after, after[0], cleared));
  const answers: Answer[] = [
    ['rot=x1', 10, 10],
    ['rot=x1', 10, 100],
    ['red=x1 rot=x1', 101, 101],
  ];
  expect(follow(steps, ...answers).at(-1)).toBe('red=x1 rot=x1');
});

it("forgets a measurement that is deleted from a colleague's colour, whose standard it was", () => {
  const shown = toColors('red=x3 rot=y2,x1');
  const deletion = stepBetween(shown, shown[1], toColors('rot=y2')[0]);
  // `addStep` drops the step that added x1 to red, as nothing else is left in it. If it stayed, x1
  // would come back as a separate red, because rot already has a measurement by x, and the
  // deletion doesn't touch red, which it knows.
  expect(follow(addStep(stepsThrough('', 'red=x1'), deletion), ['rot=y2,x4', 10, 10])).toEqual(['rot=y2,x4']);
});

it('takes all for measured here where nobody remembers how it came about', () => {
  expect(follow(stepsFor(toColors('red=x1,y2 White=x3')), ['red=z4', 10, 10])).toEqual([
    'red=z4,x1,y2 White=x3',
  ]);
});

it('reads the numbers that a former version gave to colours of one time', () => {
  const at = '2026-01-05T09:00:00.000Z';
  const measured = { model: '11.0', batch: 'bx1-1' };
  const color = { entered_by: 'list', measured_colors: [measured] };
  const product = new LibraryProduct({ composition_details: [{ ...color, created_at: at }, color, color] });
  const keys = [`list ${at}`, 'list undefined', 'list undefined 1'];
  // Without instrument and time, an id begins with a space and holds the colour's key instead of
  // the time. `readSteps` must therefore translate the key inside the id too, or the third colour
  // would stay.
  const removed = ` ${keys[2]} 11.0 bx1-1`;
  const steps = readSteps([{ color: keys[2], removed: [removed], known: keys }]);
  const { colors } = applySteps(product.composition_details, at, steps);
  expect(colors).toEqual(product.composition_details.slice(0, 2));
});
