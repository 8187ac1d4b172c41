/*
 * Runs Expo's command line to export the app for the given platforms into a folder.
 */
import { runScript } from './runScript';

/** Expo's command line, without network and usage reports. */
export const expoEnvironment = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
export const expoCli = 'node_modules/expo/bin/cli';

export function exportApp(
  platforms: string[],
  folder: string,
  environment: Record<string, string> = {},
  options: string[] = [],
) {
  const targets = platforms.flatMap((platform) => ['--platform', platform]);
  // Later entries win, so a caller's `environment` can override the defaults, `CI` included.
  return runScript(expoCli, ['export', ...targets, '--output-dir', folder, ...options], {
    ...expoEnvironment,
    CI: '1',
    ...environment,
  });
}
