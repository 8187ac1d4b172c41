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

/** The address that whoever runs the services has chosen for them, such as that of a proxy. */
export const chosenUrl = (): string | undefined =>
  process.env.SERVICES_PUBLIC_URL?.replace(/\/+$/, '') || undefined;

/** The development settings; environment variables override single values. */
export function readSettings(): ServiceSettings {
  // Behind a proxy all visitors seem to sit at this machine, which may read everybody's mails.
  const defaults = {
    ...developmentSettings,
    testInterface: developmentSettings.testInterface && !chosenUrl(),
  };
  return Object.fromEntries(
    Object.entries(defaults).map(([name, value]) => [name, overridden(name, value)]),
  ) as ServiceSettings;
}
