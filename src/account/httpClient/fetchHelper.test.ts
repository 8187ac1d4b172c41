import { cloudNow } from '@/platform/fetch/cloudTime';
import { fetchHelper } from './fetchHelper';

const { post } = fetchHelper({ clearAuth: async () => {} });
const minuteMs = 60_000;
const dayMs = 24 * 60 * minuteMs;

beforeEach(() => void jest.useFakeTimers({ now: Date.parse('2026-01-01T12:00:00Z') }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** An answer from a clock that is a day ahead. Its body takes a minute to come. */
function slowAnswer(status: number, body: string): Response {
  const headers = { Date: new Date(cloudNow() + dayMs).toUTCString() };
  const text = async () => {
    jest.setSystemTime(Date.now() + minuteMs);
    return body;
  };
  return Object.assign(new Response(body, { status, headers }), { text });
}

const clockError = () => cloudNow() - Date.now();

it.each([
  ['a log-in page', 200, '<html></html>', 0],
  ['an empty answer', 200, '', 0],
  ['a list', 200, '[]', 0],
  ['a refusal', 403, '{"message":"blocked"}', 0],
  ['an answer of the services', 200, '{}', dayMs],
])('sets the time by the services alone: %s', async (_, status, body, expected) => {
  const before = clockError();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(slowAnswer(status, body));
  await post('https://services.example').catch(() => {});
  expect(clockError() - before).toBe(expected);
});
