import { developmentSettings as settings } from '../settings';
import { get } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

it.each([
  ['/share?a=1&t=jobs&i=x%20y&next=https%3A%2F%2Felsewhere.example', '/?a=1&t=jobs&i=x+y'],
  ['/?t=jobs&i=1&e=a%2Bb%40example.com', '/?t=jobs&i=1&e=a%2Bb%40example.com'],
])('opens the app for %s', async (link, expected) => {
  const { status, headers } = await get(services.url + link);
  expect([status, headers.location]).toEqual([302, settings.appURL + expected]);
});

it.each(['/shared/abc', '/dudurur/share/abc'])('shows the folder behind %s', async (path) => {
  const page = (await get(services.url + path)).bytes.toString();
  expect(page).toContain('House in Lake Street');
  expect(page).toMatch(/#[0-9a-f]{6}.*Front Door/);
});
