import development from './settings.development.json';

export type ServiceSettings = typeof development;

/** `dataDir` is read from SERVICES_DATA_DIR, `appURL` from SERVICES_APP_URL. */
const variableOf = (name: string) => `SERVICES_${name.replace(/[A-Z]+/g, '_$&').toUpperCase()}`;

function overridden(name: string, value: unknown): unknown {
  const text = process.env[variableOf(name)];
  if (text === undefined || typeof value === 'object') return value;
  return typeof value === 'string' ? text : JSON.parse(text);
}

/** The development settings, which the app's build reads too. Environment variables override single values. */
export const readSettings = (): ServiceSettings =>
  Object.fromEntries(
    Object.entries(development).map(([name, value]) => [name, overridden(name, value)]),
  ) as ServiceSettings;
