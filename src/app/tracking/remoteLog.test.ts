/*
 * Checks when remoteLog sends its batches and what a record looks like, with fake timers in place
 * of the clock.
 */
import { startApp } from '../testing/startApp';

interface LogBody {
  resourceLogs: { scopeLogs: { logRecords: object[] }[] }[];
}

it('sends logs in batches of 20, and the rest 30 seconds after its first record', () => {
  jest.useFakeTimers({ now: 1_700_000_000_123 });
  const { remoteLog, requests } = startApp();
  const batches = () =>
    requests.map(({ body }) => (body as unknown as LogBody).resourceLogs[0].scopeLogs[0].logRecords);
  // Records 20 and 40 each fill a batch. Record 41 starts a new timer, which sends the remaining
  // five exactly 30,000 ms later.
  for (let count = 1; count <= 45; count++) remoteLog('warn', `message ${count}`, { status: '500' });
  expect(batches().map(({ length }) => length)).toEqual([20, 20]);
  expect(batches()[0][0]).toEqual({
    timeUnixNano: '1700000000123000000',
    severityNumber: 13,
    severityText: 'WARN',
    body: { stringValue: 'message 1' },
    attributes: [{ key: 'status', value: { stringValue: '500' } }],
  });
  jest.advanceTimersByTime(29_999);
  expect(batches()).toHaveLength(2);
  jest.advanceTimersByTime(1);
  expect(batches()[2]).toHaveLength(5);
});
