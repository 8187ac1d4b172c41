/*
 * Runs the balancing step repeatedly over fixed line widths and checks at which box width it comes
 * to rest.
 */
import { nextBalance, startBalance } from './balanceText';

const defaults = { minLastLineRatio: 0.33, maxIterations: 10, widthStep: 20, minWidth: 175 };

function settle(widths: number[], options = {}) {
  let balance = startBalance;
  for (let pass = 0; pass < 50; pass++) {
    // The widths never react to the narrower box, so a short last line stays short and only the
    // limits end the narrowing.
    const lines = widths.map((width) => ({ width, text: '' }));
    balance = nextBalance(balance, lines, { ...defaults, ...options });
  }
  return balance.maxWidth;
}

// With three steps 300 becomes 280, 260, 240. Without that limit 180 would lead to 160, which is
// raised to 175.
it.each([
  ['one line stays', [300], {}, undefined],
  ['a long last line stays', [300, 100], {}, undefined],
  ['ends at the smallest width', [300, 20], {}, 175],
  ['ends after the allowed steps', [300, 20], { maxIterations: 3 }, 240],
  ['ratio 0 never narrows', [300, 1], { minLastLineRatio: 0 }, undefined],
  ['a box that is narrow already stays', [170, 10], {}, undefined],
])('%s', (_, widths, options, maxWidth) => expect(settle(widths, options)).toBe(maxWidth));
