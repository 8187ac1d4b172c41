import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startServices } from '../services/startServices';
import { freePort, serveBrowserApp } from '../tools/lib/browserApp';

/** One server with fresh data and one copy of the app serve all tests of a run. */
export default async function globalSetup() {
  const dataDir = await mkdtemp(join(tmpdir(), 'companion-e2e-'));
  const port = await freePort(20_000 + Math.floor(Math.random() * 20_000));
  const services = await startServices({ port: 0, dataDir, appUrl: `http://localhost:${port}` });
  const app = await serveBrowserApp({ port, servicesUrl: services.url });
  process.env.APP_URL = app.url;
  process.env.SERVICES_URL = services.url;
  return async () => {
    await Promise.all([app.close(), services.close()]);
    await rm(dataDir, { recursive: true, force: true });
  };
}
