/*
 * Checks which tabs tabRoutesOf gives, and in what order, for an edition, a color and a user.
 * runAs puts an edition in place on the shared theme objects, and the table runs through editions
 * with a plain color, one with a curve and an Orvik product. Two more tests cover a user without
 * an account and the page without tabs.
 */
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { labScan } from '@/color/testing/labScan';
import { editions } from '@/theme/editions/editions';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { tabRoutesOf } from './tabRoutesOf';

/**
 * Made of Lab values without a curve, so it gets no Viz tab even where curves may be shown.
 */
const plain = labScan({ L: 60, a: 30, b: 40 });
const withCurve = ColorReading.fromJSON(colorZephor3Scan).asWrapper();
const orvik = Product.fromJSON({ product_attributes: [{ k: 'vendor', v: 'Orvik' }] }).asWrapper();

const user = { hasInspirations: true, isAuthed: true };
/**
 * Names the edition that turns on each flag. The others, such as mirvo, leave all three off and
 * differ here only by their options.
 */
const flags = { isBrantix: 'quillet', isColorZephor: 'colorZephor', isPelmont: 'pelmont' } as const;

function runAs(edition: keyof typeof editions) {
  jest.replaceProperty(themeProvider, 'options', editions[edition]().options);
  for (const [flag, id] of Object.entries(flags)) {
    // Flags of other editions are set to false as well, so at most one is on, whatever held
    // before.
    jest.replaceProperty(themeManager, flag as keyof typeof flags, id === edition);
  }
}

// Without this the replaced options and flags would leak into the next test.
afterEach(() => jest.restoreAllMocks());

it.each([
  ['quillet', 'plain', { standardWrapper: plain }, 'ProductDetails CoordinatingColorsColorZephor'],
  ['quillet', 'curve', { standardWrapper: withCurve }, 'ProductDetails Viz CoordinatingColorsColorZephor'],
  [
    'quillet',
    'matched with a curve',
    { standardWrapper: plain, sampleWrapper: withCurve },
    'ProductDetails Viz CoordinatingColorsColorZephor',
  ],
  ['colorZephor', 'orvik', { standardWrapper: orvik }, 'Actions CoordinatingColorsOrvik Dudurur'],
  ['pelmont', 'plain', { standardWrapper: plain }, 'ProductDetails CoordinatingColorsPelmont'],
  ['quilletColor', 'plain', { standardWrapper: plain }, 'ProductDetails CoordinatingColorsDefault'],
  ['mirvo', 'plain', { standardWrapper: plain }, 'ProductDetails CoordinatingColorsCombos'],
  ['kelvor', 'plain', { standardWrapper: plain }, 'ProductDetails'],
  ['kestrin', 'plain', { standardWrapper: plain }, 'ProductDetails'],
  ['kestrin', 'orvik', { standardWrapper: orvik }, 'ProductDetails CoordinatingColorsOrvik'],
  ['norvette', 'curve', { standardWrapper: withCurve }, 'ProductDetails Viz'],
] as const)('in the edition %s a color (%s) has its tabs', (edition, _, colors, expected) => {
  runAs(edition);
  // Curves are allowed in all editions but colorZephor, so elsewhere Viz depends on the color.
  const hardware = { shouldShowCurves: edition !== 'colorZephor', targetBatch: null };
  const routes = tabRoutesOf({ ...colors, ...hardware, ...user });
  expect(routes.map(({ key }) => key).join(' ')).toBe(expected);
});

it("offers nothing that goes with a color of a stranger's folder before the sign-in", () => {
  runAs('quilletColor');
  const hardware = { shouldShowCurves: true, targetBatch: null };
  // isAuthed has to follow the spread, as user sets it to true.
  const routes = tabRoutesOf({ standardWrapper: plain, ...hardware, ...user, isAuthed: false });
  expect(routes.map(({ key }) => key)).toEqual(['ProductDetails']);
});

it('has no tabs where the details are the page', () => {
  // The table gives this edition a Viz tab for the same color; only shouldShowCurves differs here.
  runAs('norvette');
  expect(
    tabRoutesOf({
      standardWrapper: withCurve,
      targetBatch: null,
      shouldShowCurves: false,
      ...user,
    }),
  ).toEqual([]);
});
