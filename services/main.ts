// `npm run services`: the local services alone, until Ctrl-C.
import { describeDoors } from './describeDoors';
import { endWith } from './StartFault';
import { readSettings } from './settings';
import { startServices } from './startServices';

async function main() {
  const services = await startServices();
  console.log(`The services run at ${services.url}\n${describeDoors(services.url)}`);
  const { port, publicURL } = readSettings();
  if (port !== 0 && new URL(services.url).port !== String(port)) {
    console.warn(
      `Port ${port} is taken. An app that was built for ${publicURL} won't find these services: end the other program, or build with EXPO_PUBLIC_SERVICES_URL=${services.url}.`,
    );
  }
  const end = () => void services.close().then(() => process.exit());
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.once(signal, end);
  // A program that started them for itself learns their address, and leaves no server behind when it breaks off.
  process.send?.(services.url);
  process.once('disconnect', end);
}

main().catch(endWith);
