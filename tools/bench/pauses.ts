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

/** What both a page of Playwright and one that it has let go of can do. */
interface Evaluating {
  evaluate(work: () => number): Promise<number>;
}

export const takeLongestPause = (page: Evaluating) =>
  page.evaluate(() => {
    const { longestPause } = globalThis;
    globalThis.longestPause = 0;
    return longestPause;
  });

interface DevTools {
  send(method: 'Emulation.setCPUThrottlingRate', options: { rate: number }): Promise<unknown>;
}

/** Makes a page as slow as on a cheap phone, a sixth of the speed, for as long as the session lasts. */
export const slowDown = (devTools: DevTools) => devTools.send('Emulation.setCPUThrottlingRate', { rate: 6 });
