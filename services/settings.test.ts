/*
 * Checks how environment variables decide the services' address and whether the test interface is
 * open. A chosen address closes it unless a variable opens it explicitly.
 */
import { chosenUrl, readSettings } from './settings';

const shell = process.env;
afterEach(() => {
  process.env = shell;
});

it.each([
  ['no choice', {}, undefined, true],
  ['an address', { SERVICES_PUBLIC_URL: 'https://a.example/colors/' }, 'https://a.example/colors', false],
  [
    'an address without a proxy',
    { SERVICES_PUBLIC_URL: 'http://a.local:4100', SERVICES_TEST_INTERFACE: 'true' },
    'http://a.local:4100',
    true,
  ],
])('names the services, and lets their machine read mails, by %s', (_, chosen, url, areMailsOpen) => {
  // A copy, so `shell` stays unchanged for `afterEach`.
  process.env = { ...shell, ...chosen };
  expect([chosenUrl(), readSettings().testInterface]).toEqual([url, areMailsOpen]);
});
