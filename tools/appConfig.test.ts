/*
 * Starts the Expo CLI as a child process and checks the native settings that it reports as JSON.
 * Both tests go through `readConfig`, which runs a new process per call, so a test sees the config
 * for its own environment. One compares the iOS permission texts with the locale files, the other
 * the Android manifest for several service addresses.
 */
import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { translationResources } from '@/i18n/translationResources';
import { expoCli, expoEnvironment } from './lib/expo';

/** What the projects of both systems would be made of. */
async function readConfig(servicesUrl?: string) {
  // Node leaves out a variable whose value is undefined, so a call without an address also drops
  // one inherited from the shell.
  const env = { ...process.env, ...expoEnvironment, EXPO_PUBLIC_SERVICES_URL: servicesUrl };
  const args = [expoCli, 'config', '--type', 'introspect', '--json'];
  // Output beyond `maxBuffer`, here 32 MiB, would make the call reject.
  const { stdout } = await promisify(execFile)(process.execPath, args, { env, maxBuffer: 2 ** 25 });
  return JSON.parse(stdout);
}

it('iPhones are told in each of the app’s languages why it asks for something', async () => {
  const { ios, locales } = await readConfig();
  const reasons = Object.entries(ios.infoPlist).filter(([key]) => key.endsWith('UsageDescription'));
  const reasonsIn = (language: string) => JSON.parse(readFileSync(locales[language], 'utf8')).ios;
  for (const language of Object.keys(translationResources)) {
    // The language is part of the compared value so that a failure names it.
    expect([language, Object.keys(reasonsIn(language)).sort()]).toEqual([
      language,
      reasons.map(([key]) => key).sort(),
    ]);
  }
  // Other languages need the same keys; here the texts must match as well.
  expect(reasonsIn('en-US')).toEqual(Object.fromEntries(reasons));
});

it.each([
  [undefined, 'false'],
  ['https://colors.example.com', 'false'],
  ['http://192.168.0.2:4100', 'true'],
])('an android app for services at %s may use plain http: %s', async (servicesUrl, expected) => {
  const { manifest } = (await readConfig(servicesUrl))._internal.modResults.android.manifest;
  expect(manifest.application[0]).toMatchObject({
    $: { 'android:usesCleartextTraffic': expected, 'android:supportsRtl': 'false' },
    property: [
      { $: { 'android:name': expect.stringMatching(/RESTRICTED_RESIZABILITY$/), 'android:value': 'true' } },
    ],
  });
});
