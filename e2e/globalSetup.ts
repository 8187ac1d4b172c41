import { startBrowserApp } from '../tools/lib/startBrowserApp';

/** One server with fresh data and one copy of the app serve all tests of a run. */
export default async function globalSetup() {
  const { appUrl, servicesUrl, close } = await startBrowserApp();
  process.env.APP_URL = appUrl;
  process.env.SERVICES_URL = servicesUrl;
  return close;
}
