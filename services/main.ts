// `npm run services`: the local services alone, until Ctrl-C.
import { startServices } from './startServices';

async function main() {
  const services = await startServices();
  console.log(`The services run at ${services.url}`);
  const end = () => void services.close().then(() => process.exit());
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.once(signal, end);
  // A test run that breaks off leaves no server behind.
  process.once('disconnect', end);
}

void main();
