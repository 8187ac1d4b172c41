/*
 * Drives the tracker in an app from startApp and judges it by the requests that the app records,
 * not by calls to mocks. Most tests act, then let sentEvents flush the analytics client and unpack
 * the batches into events. Uploads of instruments are looked up among the same requests by their
 * address. Each test starts an app of its own and expects exact lists, so one extra event fails
 * it.
 */
import type { ColorReading } from '@/color/ColorReading';
import { startApp } from '../testing/startApp';
import { ConnectionEventType } from './eventTypes';

type Event = { event: string; properties: Record<string, unknown> };

/**
 * Carries just what scanEvents and colorReadingSummary read. toLab feeds the check for repeated
 * scans, labColor the properties of the event, and both give the same hex.
 */
const reading = (hex: string) =>
  ({
    toLab: () => ({ hex: () => hex }),
    labColor: () => ({ hex: () => hex, L: 1, a: 2, b: 3 }),
  }) as unknown as ColorReading;

/**
 * An immediate runs after the promise callbacks that are already queued, so work that the tracker
 * started without awaiting gets its turn first.
 */
const settled = () => new Promise(setImmediate);

/** What has reached the analytics service. */
async function sentEvents({ appTracker, requests }: ReturnType<typeof startApp>): Promise<Event[]> {
  // The order matters: an event that is captured after the flush would be missing from the
  // batches.
  await settled();
  await appTracker.flushPostHog();
  return requests.filter(({ url }) => url.endsWith('/batch')).flatMap(({ body }) => body.batch as Event[]);
}

// Four reports give three scans. The second comes 499 ms after the first with the same hex and is
// dropped. The third has the same time but another hex and counts. The fourth comes exactly 500 ms
// after the third, which is no longer within the window, so it counts too.
it('counts a scan that two screens report once, and details only those of newer instruments', async () => {
  const app = startApp();
  const { appTracker, keyValue, storeActions } = app;
  const clock = jest.spyOn(Date, 'now');
  const scanAt = (ms: number, hex: string, deviceType: string) => {
    clock.mockReturnValue(1_000_000 + ms);
    storeActions.setLastConnectedDevice({ peripheral_id: 'p', serial: '0042', deviceModel: deviceType });
    appTracker.colorScanned(reading(hex));
  };
  scanAt(0, '#111111', 'color_zephor_3');
  scanAt(499, '#111111', 'color_zephor_3');
  scanAt(499, '#222222', 'color_zephor_3');
  // The device type is not among the reported ones, so this scan raises total_scans to 3 but adds
  // no ColorReadingCaptured.
  scanAt(999, '#222222', 'color_zephor_2');
  // The real clock has to be back before the events are collected and later tests run.
  clock.mockRestore();
  expect((await sentEvents(app)).map(({ event }) => event)).toEqual([
    'FirstSuccessfulScanOfSession',
    'ColorReadingCaptured',
    'ColorReadingCaptured',
  ]);
  expect(JSON.parse((await keyValue.get('review_data')) ?? '')).toMatchObject({ total_scans: 3 });
});

// Of the four sign-ins, the first has an anonymous address and the third repeats the second, which
// leaves one $set for each of the two people.
it('names a person once, and never an account that the app made by itself', async () => {
  const app = startApp({ os: 'ios' });
  const { appTracker, CurrentUser } = app;
  for (const email of ['kwuser1@anon.example.com', 'a@example.com', 'a@example.com', 'b@example.com']) {
    CurrentUser.user = { email };
    appTracker.setUser(CurrentUser);
  }
  const people = (await sentEvents(app)).map(({ properties }) => properties.$set);
  expect(people).toMatchObject([{ email: 'a@example.com' }, { email: 'b@example.com' }]);
});

// Each pair says whether the event is an account creation and whether it was sent under the old
// address. The creation after the sign-out must not carry that address, while an earlier event
// must.
it('takes who comes after a sign-out for somebody else', async () => {
  const app = startApp();
  const { appTracker, CurrentUser, requests } = app;
  CurrentUser.user = { email: 'a@example.com' };
  appTracker.setUser(CurrentUser);
  appTracker.setUser(undefined);
  appTracker.newAcct();
  await sentEvents(app);
  const ids = requests
    .flatMap(({ body }) => (body.batch as { event: string; distinct_id: string }[] | undefined) ?? [])
    .map(({ event, distinct_id }) => [event.includes('AccountCreated'), distinct_id === 'a@example.com']);
  expect(ids).toContainEqual([false, true]);
  expect(ids).toContainEqual([true, false]);
});

// Only a successful outcome together with an account that is not anonymous leads to an upload; the
// other two rows each break one of these conditions.
it.each([
  ['success', 'someone@example.com', 1],
  ['failed', 'someone@example.com', 0],
  ['success', 'kwuser1@anon.example.com', 0],
])('after a connection that ended as %s of %s uploads %i instruments', async (outcome, email, uploads) => {
  const app = startApp();
  const { appTracker, CurrentUser, requests } = app;
  CurrentUser.user = { email };
  const device = { deviceModel: 'color_zephor_3', model: '16.2', serial: '0042', battery_voltage: 3.9 };
  appTracker.trackConnectionEvent(ConnectionEventType.ConnectionAttemptCompleted, device, { outcome });
  // Then what was sent before has arrived too.
  await CurrentUser.fetchHelper.post('/last', {});
  await sentEvents(app);
  const sent = requests.filter(({ url }) => url.endsWith('/cas/api/users/_colorSensors'));
  expect(sent).toHaveLength(uploads);
  // The upload uses the names of colorimeterSummary: deviceModel arrives as deviceType, and
  // battery_voltage as deviceBatteryVolts.
  if (uploads) expect(sent[0].body).toMatchObject({ deviceType: 'color_zephor_3', deviceBatteryVolts: 3.9 });
});

// The first message is a known one, so exceptionFilter drops its report. The empty rest proves
// that it was not merely sent later.
it('reports exceptions unless everybody knows them', async () => {
  const app = startApp();
  app.appTracker.captureException(new Error('Network request failed'));
  app.appTracker.captureException(new Error('Undefined is no function'));
  const [{ properties }, ...others] = await sentEvents(app);
  expect(properties.$exception_list).toMatchObject([{ value: 'Undefined is no function' }]);
  expect(others).toEqual([]);
});

// Three tab presses count as match 2 and saved 1. Of the four screen reports, the second Match
// directly repeats the first and does not count, hence Match 2 and Detail 1.
it('sums up where the user went, once for each stay in the app', async () => {
  const app = startApp();
  const { SessionNavTracker, phoneState } = app;
  SessionNavTracker.init();
  for (const name of ['match', 'saved', 'match']) SessionNavTracker.trackTabPress(name);
  for (const name of ['Match', 'Match', 'Detail', 'Match']) SessionNavTracker.trackScreen(name);
  // The second move to the background ends a stay without navigation, and no second summary is
  // expected for it.
  for (const appState of ['background', 'active', 'background'] as const) {
    phoneState.set({ appState });
    await settled();
  }
  const [{ event, properties }, ...others] = await sentEvents(app);
  expect(event).toBe('SessionNavSummary');
  expect(properties).toMatchObject({
    tab_match: '2',
    screen_Detail: '1',
    tabSummary: 'match:2, saved:1',
    screenSummary: 'Match:2, Detail:1',
    totalTabPresses: 3,
    distinctScreensVisited: 2,
    totalInteractions: 0,
  });
  expect(others).toEqual([]);
});

// Both states send an event, but under different names, and just the saved one has $set. Questions
// without an answer arrive there as empty texts.
it('adds the answers of the survey to the person only when the account has them', async () => {
  const app = startApp();
  const submission = {
    onboarding_survey_version: '1',
    onboarding_survey_at: '2026-01-01T00:00:00.000Z',
    onboarding_survey_skipped: false,
    onboarding_survey_submission_id: 'id',
    industry: 'other',
    industry_other: 'Boats',
  };
  for (const status of ['pending', 'saved'] as const) {
    app.appTracker.trackOnboardingSurvey({ submission, status, attempt: 1 });
  }
  const [pending, saved] = await sentEvents(app);
  expect([pending.event, saved.event]).toEqual(['OnboardingSurvey', 'OnboardingSurveySave']);
  expect(pending.properties.$set).toBeUndefined();
  expect(saved.properties.$set).toEqual({
    industry: 'other',
    industry_other: 'Boats',
    use_case: '',
    use_case_other: '',
  });
});
