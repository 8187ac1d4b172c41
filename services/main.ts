// `npm run services`: the local services alone, until Ctrl-C.
import { startServices } from './startServices';

async function main() {
  const services = await startServices();
  console.log(`The services run at ${services.url}`);
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
    process.once(signal, () => void services.close().then(() => process.exit()));
  }
}

void main();
