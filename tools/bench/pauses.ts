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

/**
 * How long a page works on what is begun, all that follows within the given time included. Whatever else the machine does
 * doesn't count.
 */
export async function workMs(page: Page, begin: () => Promise<void>, withinMs: number): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const workedSec = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
  };
  const before = await workedSec();
  await begin();
  await page.waitForTimeout(withinMs);
  const ms = 1000 * ((await workedSec()) - before);
  await devTools.detach();
  return ms;
}

interface DevTools {
  send(method: 'Emulation.setCPUThrottlingRate', options: { rate: number }): Promise<unknown>;
}

/** Makes a page as slow as on a cheap phone, a sixth of the speed, for as long as the session lasts. */
export const slowDown = (devTools: DevTools) => devTools.send('Emulation.setCPUThrottlingRate', { rate: 6 });
