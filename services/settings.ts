import shared from './settings.development.json';
import own from './settings.server.json';

/** What the app's build knows too, and what is the server's alone. */
export const developmentSettings = { ...shared, ...own };

export type ServiceSettings = typeof developmentSettings;

/** `dataDir` is read from SERVICES_DATA_DIR, `appURL` from SERVICES_APP_URL. */
const variableOf = (name: string) => `SERVICES_${name.replace(/[A-Z]+/g, '_$&').toUpperCase()}`;

function overridden(name: string, value: unknown): unknown {
  const text = process.env[variableOf(name)];
  if (text === undefined || typeof value === 'object') return value;
  return typeof value === 'string' ? text : JSON.parse(text);
}

/** The development settings; environment variables override single values. */
export const readSettings = (): ServiceSettings =>
  Object.fromEntries(
    Object.entries(developmentSettings).map(([name, value]) => [name, overridden(name, value)]),
  ) as ServiceSettings;
