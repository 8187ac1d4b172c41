// `npm run services`: the local services alone, until Ctrl-C.
import { existsSync } from 'node:fs';
import { once } from '@/lib/once';
import { describeDoors } from './describeDoors';
import { endWith } from './StartFault';
import { readSettings } from './settings';
import { startServices } from './startServices';

async function main() {
  const services = await startServices();
  console.log(`The services run at ${services.url}\n${describeDoors(services)}`);
  const { port, appURL, appDir } = readSettings();
  if (!appURL && !existsSync(appDir)) console.log('  The app:       not built yet; npm run build makes it');
  if (port !== 0 && services.port !== port) {
    console.warn(
      `Port ${port} is taken, so the services listen on ${services.port}. An app or a proxy that looks for them on ${port} won't find them: end the other program, or name the new port to the proxy, and to apps on phones by EXPO_PUBLIC_SERVICES_URL during their build.`,
    );
  }
  // A signal may come twice, from the terminal and from npm, and the second must not cut this short.
  const end = once(() => services.close().then(() => process.exit()));
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, end);
  // A program that started them for itself learns their address, and leaves no server behind when it breaks off.
  process.send?.(services.url);
  process.once('disconnect', end);
}

main().catch(endWith);
