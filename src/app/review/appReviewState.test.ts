/*
 * Checks the stored review record: that updates made at the same time are all counted, that an
 * unreadable record is replaced instead of stopping the app, and when has_reviewed holds back
 * another prompt. Each test begins without a record, in app version 5.2.0, and looks at the JSON
 * in the key-value store or at what fetchAppReviewState derives from it.
 */
import { host, setHost } from '@/platform/host';
import { keyValue } from '@/platform/keyValue';
import { fetchAppReviewState } from './appReviewState';
import { updateAppReviewState } from './updateAppReviewState';

const day = 24 * 60 * 60 * 1000;
const stored = async () => JSON.parse((await keyValue.get('review_data')) ?? 'null');

beforeEach(async () => {
  setHost({ appVersion: '5.2.0' });
  await keyValue.remove('review_data');
});

it('counts updates that come at once', async () => {
  await Promise.all([
    updateAppReviewState.incrementAppLaunches(),
    updateAppReviewState.incrementScans(),
    updateAppReviewState.incrementScans(),
    updateAppReviewState.incrementProductViews(),
  ]);
  // A missing record starts app_launches at 1, so one increment gives 2; the other counters start
  // from 0.
  expect(await stored()).toEqual({ app_launches: 2, total_scans: 2, total_product_views: 1 });
});

it('goes on after a record that nobody can read', async () => {
  await keyValue.set('review_data', '{"app_laun');
  await updateAppReviewState.recordNpsPrompt({ score: 9, action: 'review' });
  expect(await stored()).toMatchObject({
    app_launches: 1,
    last_nps_score: 9,
    last_nps_action: 'review',
    last_nps_app_version: host.appVersion,
  });
});

// The limit is 90 days within one major version: 89 days after a prompt in 5.0.0 still counts for
// 5.2.0, while 91 days or a prompt in 4.9 does not.
it.each([
  ['89 days ago', { last_nps_prompt_at: Date.now() - 89 * day, last_nps_app_version: '5.0.0' }, true],
  ['91 days ago', { last_nps_prompt_at: Date.now() - 91 * day, last_nps_app_version: '5.0.0' }, false],
  ['in an older main version', { last_nps_prompt_at: Date.now() - day, last_nps_app_version: '4.9' }, false],
  ['in an unknown version', { last_nps_prompt_at: Date.now() - day }, true],
  ['by a version that kept no time', { has_reviewed: true }, true],
  ['never', { app_launches: 0 }, false],
])('knows whether to ask again: asked %s', async (_, record, has_reviewed) => {
  await keyValue.set('review_data', JSON.stringify(record));
  expect(await fetchAppReviewState()).toMatchObject({ app_launches: 1, has_reviewed });
});
