// `npm start`: the local services and the app in the browser, until Ctrl-C.
import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';
import settings from '../services/settings.development.json';
import { startServices } from '../services/startServices';
import { watchWorkers } from './buildWorkers.mjs';
import { freePort } from './lib/browserApp';
import { expoCli, expoEnvironment } from './lib/expo';
import { ensureSampleLibraries } from './libraries/sampleLibraries';

const forPhones = process.argv.includes('--phone');
const networkAddress = Object.values(networkInterfaces())
  .flat()
  .find((address) => address?.family === 'IPv4' && !address.internal)?.address;
const hostName = forPhones ? (networkAddress ?? 'localhost') : 'localhost';

const appPort = await freePort(8081);
if (appPort !== 8081) console.log(`Port 8081 is in use; the app takes ${appPort}.`);
const appUrl = `http://localhost:${appPort}`;

await ensureSampleLibraries();
const stopWorkers = await watchWorkers();
const services = await startServices({
  port: settings.port,
  host: forPhones ? '0.0.0.0' : settings.host,
  publicUrlHost: hostName,
  appUrl,
});
if (!services.url.endsWith(`:${settings.port}`)) {
  console.log(`Port ${settings.port} is in use; the services run at ${services.url}.`);
}

const expo = spawn(
  process.execPath,
  [expoCli, 'start', '--port', String(appPort), forPhones ? '--lan' : '--localhost'],
  {
    stdio: 'inherit',
    env: {
      ...process.env,
      ...expoEnvironment,
      EXPO_PUBLIC_BENCH: '1',
      EXPO_PUBLIC_SERVICES_URL: services.url,
    },
  },
);

let stopping = false;
async function stop() {
  if (stopping) return;
  stopping = true;
  expo.kill('SIGTERM');
  await Promise.all([services.close(), stopWorkers()]);
}
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => void stop());
expo.on('exit', () => void stop().then(() => process.exit()));

/** Asks for the page and its code once, so that the first visitor needn't wait for the bundler. */
async function warmUp(): Promise<void> {
  const page = await fetch(appUrl).then(
    (answer) => answer.text(),
    () => undefined,
  );
  const script = page?.match(/<script src="([^"]+)"/)?.[1];
  if (script) await (await fetch(new URL(script.replaceAll('&amp;', '&'), appUrl))).text();
  else if (!stopping) {
    await new Promise((next) => setTimeout(next, 500));
    await warmUp();
  }
}
await warmUp();
if (!stopping) {
  console.log(`
  The app:       ${appUrl}
  The services:  ${services.url}
  On a phone:    ${forPhones ? 'scan the code above with Expo Go' : 'npm start -- --phone, then scan the code with Expo Go'}
  Ctrl-C ends all of it.
`);
}
