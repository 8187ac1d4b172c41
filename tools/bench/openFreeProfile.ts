import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';
import { chromium } from '@playwright/test';
import { WebSocket } from 'ws';
import { ensureChromium } from '../lib/chromium';
import { browserOptions, makeProfile, phoneSize, userOf } from './openProfile';

/** Gives the address under which it can be driven. */
function startBrowser(profile: string): Promise<string> {
  const options = [
    '--headless',
    '--no-startup-window',
    '--remote-debugging-port=0',
    `--user-data-dir=${profile}`,
  ];
  const browser = spawn(ensureChromium(), [...browserOptions, ...options], {
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  process.once('exit', () => browser.kill());
  return new Promise((resolve) => {
    createInterface(browser.stderr).on('line', (line) => {
      const address = /^DevTools listening on ws:\/\/([^/]+)/.exec(line)?.[1];
      if (address) resolve(address);
    });
  });
}

interface Target {
  type: string;
  webSocketDebuggerUrl: string;
}

/** Holds the one page of a browser by a DevTools session that watches nothing. */
async function holdPage(browserAddress: string) {
  const targets = (await (await fetch(`http://${browserAddress}/json`)).json()) as Target[];
  const socket = new WebSocket(targets.find(({ type }) => type === 'page')?.webSocketDebuggerUrl ?? '');
  await once(socket, 'open');
  const send = async (method: string, params: object) => {
    socket.send(JSON.stringify({ id: 1, method, params }));
    const [answer] = await once(socket, 'message');
    return JSON.parse(String(answer)).result;
  };
  const evaluate = async (work: () => number): Promise<number> =>
    (await send('Runtime.evaluate', { expression: `(${work})()` })).result.value;
  // Playwright takes the size that it gave the page along.
  await send('Emulation.setDeviceMetricsOverride', { ...phoneSize, deviceScaleFactor: 1, mobile: false });
  return { send, evaluate };
}

/**
 * Like `openProfile`, with a page that goes on when Playwright lets go of it. Playwright watches all requests, and a page
 * that takes in their answers then stands still twice as long.
 */
export async function openFreeProfile() {
  const address = await startBrowser(await makeProfile());
  const driver = await chromium.connectOverCDP(`http://${address}`);
  const page = await driver.contexts()[0].newPage();
  await page.setViewportSize(phoneSize);
  const user = await userOf(page);
  const letGo = async () => {
    await driver.close();
    return holdPage(address);
  };
  return { ...user, letGo };
}
