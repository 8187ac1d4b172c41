import type { Page } from '@playwright/test';

declare global {
  var longestPause: number;
}

/** Lets a page know the longest that it stood still since it was opened, or since the last question. */
export const watchPauses = (page: Page) =>
  page.addInitScript(() => {
    let last = performance.now();
    globalThis.longestPause = 0;
    setInterval(() => {
      const now = performance.now();
      globalThis.longestPause = Math.max(globalThis.longestPause, now - last);
      last = now;
    });
  });

export const takeLongestPause = (page: Page) =>
  page.evaluate(() => {
    const { longestPause } = globalThis;
    globalThis.longestPause = 0;
    return longestPause;
  });

/** Makes the page as slow as on a cheap phone: a sixth of the speed. */
export async function slowDown(page: Page): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 6 });
}
