/*
 * Tests how CurrentUser picks, merges, stores and forgets its data. startAccount supplies
 * CurrentUser with the stores and settings around it; profiles go in through updateProfile or as a
 * stored record that loadUser reads, and the checks look at both the object in memory and what was
 * stored. Some tests leave a promise waiting on purpose, to let sign-out and a new profile
 * overlap.
 */
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { startAccount } from './testing/startAccount';

// The first start compiles the whole layer.
jest.setTimeout(60_000);

/**
 * The id is ten times the package_id, so a test notices when one is used in place of the other.
 * Changes come last and override the defaults.
 */
const library = (package_id: number, changes: Partial<ProductSubscription> = {}): ProductSubscription => ({
  id: package_id * 10,
  package_id,
  package_name: `Package ${package_id}`,
  brand_name: 'Brand',
  ...changes,
});
const idsOf = (subscriptions: ProductSubscription[]) => subscriptions.map(({ package_id }) => package_id);

describe('packages', () => {
  const hidden = library(1478, { is_platform_default: true });
  // Deliberately out of order, with package 100 twice under the ids 1000 and 1. The lists expected
  // below hold it once and leave out 1478.
  const all = [
    hidden,
    library(100, { brand_name: 'beta' }),
    library(100, { id: 1 }),
    library(571, { brand_name: 'Gamma' }),
    library(2131, { brand_name: 'Alpha' }),
    library(2671, { brand_name: 'Omega' }),
  ];

  // The usual order is by brand without regard to case: Alpha 2131, beta 100, Gamma 571, Omega
  // 2671. With pelmont its own package 2671 moves to the front.
  it.each([
    ['quillet', 571, [2131, 100, 571, 2671]],
    ['colorZephor', 2131, [2131, 100, 571, 2671]],
    ['pelmont', 2671, [2671, 2131, 100, 571]],
    ['falcrest', 2131, [2131, 100, 571, 2671]],
  ])('%s replaces a hidden one by its own and offers the rest in order', async (edition, active, offered) => {
    const { CurrentUser } = startAccount({ edition });
    await CurrentUser.updateProfile({ subscriptions: all });
    expect(CurrentUser.active_subscription?.package_id).toBe(active);
    expect(idsOf(CurrentUser.sortedSubscriptions())).toEqual(offered);
  });

  it.each([
    ['takes the place of the old one', 765, 1773],
    ['leaves the one that the user has chosen', 571, 571],
  ])('the successor of one in mirvo %s', async (_, chosen, active) => {
    const { CurrentUser } = startAccount({ edition: 'mirvo' });
    const subscriptions = [765, 1773, 571].map((id) => library(id));
    // Set before the profile arrives, so that updateProfile has an earlier choice to replace or to
    // keep.
    CurrentUser.active_subscription = subscriptions.find(({ package_id }) => package_id === chosen);
    await CurrentUser.updateProfile({ subscriptions });
    expect(CurrentUser.active_subscription?.package_id).toBe(active);
    // 765 leaves the list in both cases, even when it was not the active one.
    expect(idsOf(CurrentUser.subscriptions)).toEqual([1773, 571]);
  });

  it('keep what the phone knows when the profile comes again', async () => {
    const { CurrentUser } = startAccount();
    const [first, second] = [library(1), library(2)];
    await CurrentUser.updateProfile({ subscriptions: [first, second] });
    CurrentUser.active_subscription = { ...first, has_inspirations: true };
    // The order is reversed, so merely taking the first subscription would fail. The new name must
    // arrive, while has_inspirations, which the profile lacks, must survive.
    await CurrentUser.updateProfile({ subscriptions: [second, { ...first, package_name: 'New name' }] });
    expect(CurrentUser.active_subscription).toMatchObject({
      package_name: 'New name',
      has_inspirations: true,
    });
    // An empty list doesn't take away the active package.
    await CurrentUser.updateProfile({ subscriptions: [] });
    expect(CurrentUser.active_subscription).toMatchObject({ package_id: 1 });
  });

  it('start without the filters of their last use, and can be swapped back', async () => {
    const { CurrentUser, keyValue } = startAccount();
    await CurrentUser.setActiveSubscription(library(1));
    // The keys begin with the id of the subscription, not its package_id: 10 belongs to library(1)
    // and 20 to library(2). Only the filters of the one being activated are dropped.
    for (const id of [10, 20]) await keyValue.set(`${id}-color_match_filterSet`, '{}');
    await CurrentUser.setActiveSubscription(library(2));
    expect(await keyValue.get('10-color_match_filterSet')).toBe('{}');
    expect(await keyValue.get('20-color_match_filterSet')).toBeNull();
    await CurrentUser.activateLastSubscription();
    expect(CurrentUser.active_subscription?.package_id).toBe(1);
  });
});

it('leaves nothing to the next account', async () => {
  const { CurrentUser, store, storeActions } = startAccount({}, () => ({
    ...(require('@/app/state/store') as typeof import('@/app/state/store')),
    ...(require('@/app/state/storeActions') as typeof import('@/app/state/storeActions')),
  }));
  storeActions.setSearchTextTerm('red');
  const user_features = [{ id: 'override_stars' }];
  await CurrentUser.updateProfile({ user: { email: 'a@b.c' }, user_features, subscriptions: [library(1)] });
  await CurrentUser.setActiveSubscription(library(2));
  await CurrentUser.clearAuth();
  // Package 1 was active before 2, so there would be something to go back to if sign-out had left
  // it behind.
  await CurrentUser.activateLastSubscription();
  expect([CurrentUser.showColorDifference, CurrentUser.hasSubscription()]).toEqual([false, false]);
  expect(store.getState().productSearch.textTerm).toBeNull();
});

it('lets a slow sign-out not touch the record of the next user', async () => {
  const { CurrentUser, keyValue } = startAccount();
  // Not awaited until the next user's profile is in, so the removal of the old record overlaps
  // with the writing of the new one.
  const signedOut = CurrentUser.clearAuth();
  await CurrentUser.updateProfile({ user: { email: 'next@example.com' }, session: { token: 'next' } });
  await signedOut;
  expect(await keyValue.get('current_user')).toContain('next@example.com');
});

it('stays signed out though a profile was still being merged', async () => {
  const { CurrentUser, keyValue } = startAccount();
  const user = { email: 'a@b.c' };
  await CurrentUser.updateProfile({ user, session: { token: 'token' }, subscriptions: [library(1)] });
  // The merge begins first and is awaited last. Whatever it still does after the sign-out must
  // bring back neither the user in memory nor the stored record.
  const merged = CurrentUser.updateProfile({ user, subscriptions: [library(2)] });
  await CurrentUser.clearAuth();
  await merged;
  expect([CurrentUser.user, await keyValue.get('current_user')]).toEqual([undefined, null]);
});

it('has a right until its end', () => {
  const { CurrentUser } = startAccount();
  const isActive = (options?: Record<string, unknown>) => {
    CurrentUser.user_features = [{ id: 'right', options }];
    return CurrentUser.hasUserFeatureAndisActive('right');
  };
  const ends = ['2999-01-01', '2001-01-01', 'soon'].map((expires_at) => ({ expires_at }));
  // In order: options without an end hold, an end in 2999 holds, one in 2001 is over, and "soon",
  // which is no date, gives no right. Neither does a feature without options.
  expect([{}, ...ends, undefined].map(isActive)).toEqual([true, true, false, false, false]);
});

describe('at the start', () => {
  // Shared by most tests of this group, and so are its stores. Each of them therefore writes its
  // own current_user before it calls loadUser.
  let app: ReturnType<typeof startAccount>;
  beforeAll(() => {
    app = startAccount();
  });

  const record = { platform: { id: 'p' }, user: { email: 'a@b.c' }, subscriptions: [library(1), library(2)] };

  // A session_token in the record wins, an empty one gives way to session.token, and with neither
  // the token in the secure store stays.
  it.each([
    ['an earlier version', { session_token: 'newer', session: { token: 'older' } }, 'newer'],
    ['a version before that', { session_token: '', session: { token: 'older' } }, 'older'],
    ['this version', {}, 'sealed'],
  ])('finds the token of %s and keeps it sealed', async (_, tokens, token) => {
    const { cas, CurrentUser, keyValue, secure } = app;
    await secure.set('session_token', 'sealed');
    await keyValue.set('current_user', JSON.stringify({ ...record, ...tokens }));
    await cas.loadUser();
    expect(CurrentUser).toMatchObject({ session_token: token, isAuthed: true });
    expect(await secure.get('session_token')).toBe(token);
    // The token may remain only in the secure store, so loading also has to rewrite a record that
    // held it in plain text.
    expect(await keyValue.get('current_user')).not.toContain(token);
  });

  // The first two can't be used as stored, so the first subscription of the record, package 1,
  // takes their place. The third stays, although it isn't the first.
  it.each([
    ['a package without an id', { active_subscription: { package_id: 2 } }, 1],
    ['a hidden package', { active_subscription: library(1478) }, 1],
    ['the package in use', { active_subscription: library(2) }, 2],
  ])('restores %s', async (_, stored, active) => {
    const { cas, CurrentUser, keyValue } = app;
    await keyValue.set('current_user', JSON.stringify({ ...record, ...stored }));
    await cas.loadUser();
    expect(CurrentUser.active_subscription?.package_id).toBe(active);
  });

  it('takes over no damaged feature of a package', async () => {
    const { cas, CurrentUser, keyValue } = app;
    // One is a list with an empty entry, the other no list at all. Looking for a right must answer
    // false for both instead of throwing.
    for (const features of [[null], 'text']) {
      const damaged = { ...library(1), features };
      await keyValue.set('current_user', JSON.stringify({ ...record, active_subscription: damaged }));
      await cas.loadUser();
      expect(CurrentUser.hasUserFeatureAndisActive('right')).toBe(false);
    }
  });

  it('survives a damaged record', async () => {
    // Starts an account of its own, because the shared one has already loaded a user and the check
    // below expects none.
    const { cas, CurrentUser, keyValue } = startAccount();
    await keyValue.set('current_user', '{"user":');
    expect((await cas.loadUser()).isAuthed).toBe(false);
    expect(CurrentUser.user).toBeUndefined();
  });
});

it('talks to another environment from the next request on', async () => {
  const { config, SettingsManager, settings } = startAccount({ edition: 'horvane' });
  await SettingsManager.setServiceURLS(settings.stagingServiceUrls);
  expect(config.server.me).toBe(`${settings.stagingServiceUrls.auth_service}/me`);
  // In this edition the two ids differ: requests carry that of colorZephor, while analytics keeps
  // horvane's own.
  expect([config.platform_id, config.analytics_platform_id]).toEqual([
    settings.platformIds.colorZephor,
    settings.platformIds.horvane,
  ]);
});
