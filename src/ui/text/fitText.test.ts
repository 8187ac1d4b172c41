/*
 * Feeds `nextFit` with made-up layouts in place of a real text. `settle` plays the part of the
 * screen: each answer's font size and box width go into the next layout, until the fit rests. The
 * bottom-heavy cases need just one pass, since the line break is decided at once.
 */
import { type FitOptions, nextFit, startFit } from './fitText';

const defaults: FitOptions = {
  maxLines: 2,
  minFontSize: 10,
  fontSizeStep: 1,
  balance: true,
  minLastLineRatio: 0.33,
  maxWidthReduction: 60,
  bottomHeavy: false,
};

const lines = (...widths: number[]) => widths.map((width) => ({ width, text: '' }));

/**
 * Gives the line widths for a font size and a box, whose width is undefined until the first
 * narrowing.
 */
type Layout = (fontSize: number, maxWidth?: number) => number[];

/** Lays out again until nothing changes any more. */
function settle(layout: Layout, options = {}) {
  let fit = startFit(14);
  // More passes than the 20 after which `nextFit` gives up, so the result is final.
  for (let pass = 0; pass < 50; pass++) {
    fit = nextFit(fit, lines(...layout(fit.fontSize, fit.maxWidth)), { ...defaults, ...options });
  }
  return fit;
}

// Four narrowings take 200 to 185, 170, 155 and 140; 125 would exceed the reduction of 60. Twenty
// passes of 0.1 take 14 to 12.
it.each<[name: string, Layout, options: Partial<FitOptions>, fontSize: number, maxWidth: number | undefined]>(
  [
    ['keeps a text that fits at once', () => [100], {}, 14, undefined],
    ['shrinks until it fits', (size) => (size > 11 ? [90, 90, 80] : [90, 80]), {}, 11, undefined],
    ['stops above the smallest size', () => [90, 90, 80], { minFontSize: 12.5 }, 13, undefined],
    ['gives up after 20 passes', () => [90, 90, 80], { fontSizeStep: 0.1 }, 12, undefined],
    ['narrows four times at most', () => [200, 10], {}, 14, 140],
    ['narrows no more than needed', (_, box = 200) => (box > 180 ? [200, 20] : [170, 60]), {}, 14, 170],
    ['leaves the last line when told to', () => [200, 10], { balance: false }, 14, undefined],
  ],
)('%s', (_, layout, options, fontSize, maxWidth) => {
  const fit = settle(layout, options);
  // Repeated steps of 0.1 leave a rounding error.
  expect(fit.fontSize).toBeCloseTo(fontSize);
  expect(fit.maxWidth).toBe(maxWidth);
});

it('shrinks again when a narrowed box gets too many lines', () => {
  // At 14 the box of 185 yields three lines, one too many, so the size drops to 13, where two
  // lines fit again.
  const fit = settle((size, box) => (box && size > 13 ? [185, 180, 20] : [200, 20]));
  expect(fit.fontSize).toBe(13);
});

describe('bottom-heavy text', () => {
  const text = 'Colors matching here always';
  const layout = (first: string, widths: [number, number]) => [
    { text: `${first} `, width: widths[0] },
    { text: text.slice(first.length + 1), width: widths[1] },
  ];

  // In the first case 'Colors matching' (15 letters) outweighs 'here always' (11), so one more
  // word moves down.
  it.each([
    ['moves words down', 'Colors matching here', [200, 60], 'Colors\nmatching here always'],
    ['leaves a second line that is wide enough', 'Colors matching', [90, 90], undefined],
    ['leaves a single word above', 'Colors', [90, 80], undefined],
  ] as const)('%s', (_, first, widths, replacement) => {
    const fit = nextFit(startFit(14), layout(first, [...widths]), { ...defaults, text, bottomHeavy: true });
    expect(fit).toMatchObject({ isBalanced: true, fontSize: 14 });
    expect(fit.replacement).toBe(replacement);
  });
});
