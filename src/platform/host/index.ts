/*
 * Builds the one `host` object from the settings the platform reports and fills the gaps with
 * defaults. `setHost` changes that same object in place, so modules that have imported it see the
 * new values.
 */
import build from '../../../services/settings.development.json';
import { readHostSettings } from './readHostSettings';
import type { Host } from './types';

const platformIds: Record<string, string | undefined> = build.platformIds;

export const knownEditions = Object.keys(platformIds);

function complete(settings: Partial<Host>): Host {
  // A key present with the value undefined would otherwise overwrite its default in the spread
  // below.
  const known = Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== undefined));
  const { edition = 'quillet' } = settings;
  const os = settings.os === 'ios' ? 'ios' : 'android';
  return {
    osVersion: os === 'ios' ? '18.0' : '34',
    appVersion: '5.0.0',
    platformId: platformIds[edition] ?? `dev-${edition}`,
    packageName: `com.example.${edition.toLowerCase()}`,
    china: false,
    emulator: false,
    ...known,
    edition,
    os,
  };
}

export const host: Host = complete(readHostSettings());

/** Tests run as another host; everything they left out is at its default again. */
export function setHost(settings: Partial<Host>): void {
  // Optional settings such as `lang` have no default to overwrite them, so they must be deleted
  // first.
  for (const key of Object.keys(host) as (keyof Host)[]) delete host[key];
  Object.assign(host, complete(settings));
}
