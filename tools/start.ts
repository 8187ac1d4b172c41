// `npm start`: the local services and the app in the browser, until Ctrl-C.
import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import type { Readable } from 'node:stream';
import { describeDoors } from '../services/describeDoors';
import { endWith } from '../services/StartFault';
import { readSettings } from '../services/settings';
import { startServices } from '../services/startServices';
import { watchWorkers } from './buildWorkers';
import { expoCli, expoEnvironment } from './lib/expo';
import { claimPort } from './lib/freePort';
import { ensureSampleLibraries } from './libraries/sampleLibraries';

const forPhones = process.argv.includes('--phone');

/** For phones it shows a code to scan, which it does only in a terminal of its own. */
const startExpo = (port: number, servicesUrl: string) =>
  spawn(process.execPath, [expoCli, 'start', '--port', String(port), forPhones ? '--lan' : '--localhost'], {
    stdio: ['inherit', forPhones ? 'inherit' : 'pipe', 'inherit'],
    env: {
      ...process.env,
      ...expoEnvironment,
      EXPO_PUBLIC_BENCH: '1',
      EXPO_PUBLIC_SERVICES_URL: servicesUrl,
    },
  });

/** Empty while nobody answers: the bundler has yet to start, or Ctrl-C has just ended it. */
const load = (address: string | URL) =>
  fetch(address)
    .then((answer) => answer.text())
    .catch(() => '');

/** Asks for the page and its code once, so that the first visitor needn't wait for the bundler. */
async function warmUp(appUrl: string): Promise<void> {
  const script = (await load(appUrl)).match(/<script src="([^"]+)"/)?.[1];
  if (script) {
    await load(new URL(script.replaceAll('&amp;', '&'), appUrl));
    return;
  }
  await new Promise((next) => setTimeout(next, 500));
  await warmUp(appUrl);
}

/** Expo is "Waiting on" the page's address long before the page answers, so that line comes later. */
function passOn(output: Readable, isAnswering: Promise<void>): void {
  createInterface({ input: output }).on('line', async (line) => {
    if (line.includes('Waiting on')) await isAnswering;
    console.log(line);
  });
}

async function main() {
  const appPort = await claimPort(8081);
  const appUrl = `http://localhost:${appPort}`;
  await ensureSampleLibraries();
  const stopWorkers = await watchWorkers();
  const services = await startServices({ appUrl, ...(forPhones && { host: '0.0.0.0' }) });
  const expo = startExpo(appPort, services.url);

  let stopping: Promise<unknown> | undefined;
  const stop = () => {
    expo.kill('SIGTERM');
    stopping ??= Promise.all([services.close(), stopWorkers()]);
    return stopping;
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => void stop());
  expo.on('exit', (code) => void stop().then(() => process.exit(code ?? 0)));

  const isAnswering = warmUp(appUrl);
  if (expo.stdout) passOn(expo.stdout, isAnswering);
  await isAnswering;
  if (stopping) return;
  // Port 0 leaves the choice to the system.
  const inUse = (wanted: number, port: number) =>
    wanted === 0 || port === wanted ? '' : `  (port ${wanted} is in use)`;
  console.log(`
  The app:       ${appUrl}${inUse(8081, appPort)}
  The services:  ${services.url}${inUse(readSettings().port, services.port)}
${describeDoors(services)}
  On a phone:    ${forPhones ? 'scan the code above with Expo Go' : 'npm start -- --phone, then scan the code with Expo Go'}
  Ctrl-C ends all of it.
`);
}

main().catch(endWith);
