/*
 * Checks the navigation service and its neighbours by the actions that reach a fake navigator; no
 * page is drawn. Each test calls start, which loads fresh modules for one edition and hands them
 * the navigator. A test then alters the open pages or the readiness and reports it through change
 * or becomeReady, since waiting work learns of it from the listeners. goTo and resetTo build the
 * actions to compare with.
 */
import type { NavigationAction } from '@react-navigation/native';
import { settings } from '@/platform/settings';

/**
 * Requires at the time of the call, so that inside isolateModules it gets that registry's copies.
 * Imports at the top would share one CurrentUser and one store between tests.
 */
const load = () => ({
  ...(require('@/account/CurrentUser') as typeof import('@/account/CurrentUser')),
  ...(require('@/app/state/store') as typeof import('@/app/state/store')),
  ...(require('@/platform/dialogs/openDialogs') as typeof import('@/platform/dialogs/openDialogs')),
  ...(require('./actions/loadIntoCompare') as typeof import('./actions/loadIntoCompare')),
  ...(require('./actions/mainTab') as typeof import('./actions/mainTab')),
  ...(require('./navigationService') as typeof import('./navigationService')),
});

beforeAll(() => jest.useFakeTimers());

/** The navigation of an edition with a navigator that keeps what it is told. */
function start(edition = 'quillet', openRoutes = ['Main']) {
  // Assigned inside the callback, which isolateModules runs at once, so it is set before it is
  // read below.
  let app!: ReturnType<typeof load>;
  jest.isolateModules(() => {
    // The edition comes first, because modules loaded afterwards may read it while they are being
    // evaluated.
    (require('@/platform/host') as typeof import('@/platform/host')).setHost({ edition });
    (require('@/i18n/translate') as typeof import('@/i18n/translate')).initTranslations();
    (require('@/app/testing/joinApp') as typeof import('@/app/testing/joinApp')).joinApp();
    (
      require('@/account/testing/joinAccount') as typeof import('@/account/testing/joinAccount')
    ).joinAccount();
    app = load();
  });

  const actions: NavigationAction[] = [];
  const listeners = new Set<() => void>();
  const navigator = {
    ready: true,
    isReady: () => navigator.ready,
    dispatch: (action: NavigationAction) => void actions.push(action),
    // Built anew on each call, so a test that changes its openRoutes array in place changes the
    // open pages. The key of the inner state is the target that resetTo expects.
    getRootState: () => ({
      index: 0,
      routes: [{ name: 'Home', state: { key: 'stack', routes: openRoutes.map((name) => ({ name })) } }],
    }),
    // The event's name is ignored: change calls every listener, whatever it was added for.
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    becomeReady() {
      navigator.ready = true;
      navigator.change();
    },
    change() {
      // Goes through a copy, so listeners may remove themselves meanwhile, and one added during
      // the round waits for the next change.
      for (const listener of [...listeners]) listener();
    },
  };
  app.navigationService.setTopLevelNavigator(navigator as never);
  return { ...app, actions, navigator };
}

/**
 * Without parameters navigate sends an empty object, which is why the default here is {} and not
 * undefined.
 */
const goTo = (name: string, params: object = {}) =>
  expect.objectContaining({ type: 'NAVIGATE', payload: expect.objectContaining({ name, params }) });
/** In the stack of all pages. An open side menu goes, too. */
const resetTo = (...routes: object[]) => [
  { type: 'RESET', target: 'stack', payload: { key: 'stack', index: routes.length - 1, routes } },
  { type: 'CLOSE_DRAWER' },
];

it('keeps what comes before the navigator is ready, in its order', () => {
  const { navigationService, navigator, actions } = start();
  navigator.ready = false;
  navigationService.navigate({ routeName: 'Help' });
  navigationService.resetToLogin(true);
  expect(actions).toEqual([]);
  navigator.becomeReady();
  // The second call must add nothing: what has waited is sent once.
  navigator.becomeReady();
  expect(actions).toEqual([goTo('Help'), ...resetTo({ name: 'LoginStack' }, { name: 'RootContactSupport' })]);
});

it('leads to a page within another one each time, though the caller keeps its parameters', () => {
  const { navigationService, actions } = start();
  const params = { screen: 'compare', params: { screen: 'QualityControl' } } as const;
  navigationService.navigate({ routeName: 'Main', params });
  navigationService.navigate({ routeName: 'Main', params });
  expect(actions).toEqual([goTo('Main', params), goTo('Main', params)]);
  // React Navigation knows again what it has followed.
  const [first, second] = actions.map(({ payload }) => (payload as { params: typeof params }).params);
  // Equal content would pass toEqual even for one shared object, so identity is compared, on both
  // levels that copyParams copies.
  expect([first === second, first.params === second.params]).toEqual([false, false]);
});

describe('a link', () => {
  it('opens what was shared', async () => {
    const { navigationService, actions } = start();
    // The identifier stays encoded on its way to the page: a%2Fb doesn't become a/b. The unknown
    // kind in the next link adds no action.
    await navigationService.handleAppLinkURL('app://x/?t=sp&i=a%2Fb');
    await navigationService.handleAppLinkURL('app://x/?t=zz&i=1');
    const params = { screen: 'SharedPreview', params: { paletteID: 'a%2Fb' } };
    expect(actions).toEqual([goTo('SharedPalettePreview', params)]);
  });

  it('waits for the end of the start and of a download; the last one counts', async () => {
    const openRoutes = ['AuthCheckScreen'];
    const { navigationService, navigator, actions } = start('quillet', openRoutes);
    await navigationService.handleAppLinkURL('app://x/?t=si&i=1');
    await navigationService.handleAppLinkURL('app://x/?t=sp&i=1');
    // A link that names nothing returns before it is remembered as the latest, so the shared
    // palette before it still counts.
    await navigationService.handleAppLinkURL('app://x/');
    // Both names are among the pages before the start, so canKeepPages refuses them and the link
    // goes on waiting.
    for (const route of ['DownloadProducts', 'AuthCheckScreen']) {
      openRoutes[0] = route;
      navigator.change();
    }
    expect(actions).toEqual([]);
    openRoutes[0] = 'Main';
    navigator.change();
    navigator.change();
    expect(actions).toEqual([goTo('SharedPalettePreview', expect.anything())]);
  });

  // The last column is the number of actions. The second and third rows each change one value of
  // the first, the package or the domain of the address, and either is enough to end the waiting.
  it.each([
    ['waits while somebody who has signed in chooses a package', 'eva@example.com', { id: 1 }, 0],
    ['opens above the sign-in for an account without any', 'eva@example.com', undefined, 1],
    ['opens above the sign-in for a guest', `kwuser1@${settings.anonymousDomains[0]}`, { id: 1 }, 1],
  ])('%s', async (_, email, active_subscription, times) => {
    const { navigationService, actions, CurrentUser } = start('quillet', ['LoginStack']);
    Object.assign(CurrentUser, { user: { email }, session: { token: 'token' }, active_subscription });
    await navigationService.handleAppLinkURL('app://x/?t=sp&i=1');
    expect(actions).toHaveLength(times);
  });

  it('to a job asks for the account that was invited', async () => {
    const { navigationService, actions, CurrentUser, openDialogs } = start('quillet', ['Main', 'Settings']);
    Object.assign(CurrentUser, { user: { email: 'eva@example.com' }, session: { token: 'token' } });
    // The invited address differs by one letter from the one signed in, so a dialog opens and no
    // page does.
    await navigationService.handleAppLinkURL('app://x/?t=jobs&i=7&e=eve%40example.com');
    expect([actions, openDialogs.snapshot()]).toEqual([[], [expect.anything()]]);

    // The page above the tabs would hide the job.
    await navigationService.handleAppLinkURL('app://x/?t=jobs&i=7&e=eva%40example.com');
    const params = {
      screen: 'compare',
      params: {
        screen: 'QualityControl',
        params: { screen: 'Jobs', params: { redirect: 'PublishedJobDetail', jobUUID: '7' } },
      },
    };
    // With Settings above the tabs the stack is replaced; with Main alone, as in the next test, a
    // plain navigation to Home is enough.
    expect(actions).toEqual(resetTo({ name: 'Main', params }));
  });

  it('to a job waits until the invited one has signed in; the last one counts', async () => {
    const openRoutes = ['LoginStack'];
    const { navigationService, navigator, actions, CurrentUser, openDialogs } = start('quillet', openRoutes);
    await navigationService.handleAppLinkURL('app://x/?t=jobs&i=6&e=eva%40example.com');
    await navigationService.handleAppLinkURL('app://x/?t=jobs&i=7&e=eva%40example.com');
    // Nobody had a session when the links came, so no dialog was shown. Onboarding then still
    // holds the job back, because openJob also asks for Main among the pages.
    Object.assign(CurrentUser, { user: { email: 'eva@example.com' }, session: { token: 'token' } });
    openRoutes[0] = 'Onboarding';
    navigator.change();
    expect([actions, openDialogs.snapshot()]).toEqual([[], []]);
    openRoutes[0] = 'Main';
    navigator.change();
    // A single action for two links: the older one is dropped when its turn comes, as it is no
    // longer the latest.
    expect(actions).toEqual([goTo('Home', expect.anything())]);
  });
});

const pdf = { resource: 'https://quillet.example.com/a.pdf', resourceType: 'url' };
const terms = settings.links.chineseTermsOfUse;

// The columns are the address, the answer of openURL and the actions. True with no action means
// that the address was handed to the phone. The tab between two dots counts as a step up because
// browsers drop it, leaving "..".
it.each([
  ['a PDF of its own in the app', pdf.resource, true, [goTo('PDF', pdf)]],
  ['a PDF of the services’ pages too', terms, true, [goTo('PDF', { resource: terms, resourceType: 'url' })]],
  ['a PDF of strangers outside', 'https://quillet.example.com.elsewhere.example/a.pdf', true, []],
  ['a PDF that somebody uploaded outside', `${settings.filesUrl}/uploads/a.pdf`, true, []],
  ['the same by way of the pages', `${settings.links.privacyPolicy}/../../files/a.pdf`, true, []],
  ['and with a tab in the step up', terms.replace('terms', '.\t./files/a'), true, []],
  ['a web page outside', 'https://example.com/pdf', true, []],
  ['nothing that no app of the phone takes', 'unheard-of:1', false, []],
])('opens %s', async (_, url, isTaken, expected) => {
  const { navigationService, actions } = start();
  expect([await navigationService.openURL(url), actions]).toEqual([isTaken, expected]);
});

describe('a comparison for the compare page', () => {
  const toSignIn = expect.objectContaining({ payload: expect.objectContaining({ name: 'LoginStack' }) });

  it.each([
    ['from the tabs', ['Main'], [goTo('Home', expect.anything())]],
    ['from a page above them', ['Main', 'ScanHistory'], resetTo(expect.anything())],
    ['from somebody without a sign-in', ['LoginStack', 'SharedItemPreview'], [toSignIn]],
  ])('waits in the store when it comes %s', (_, openRoutes, expected) => {
    const { loadInspectionIntoCompare, store, actions } = start('pelmont', openRoutes);
    const inspection = { uuid: 'u' } as never;
    loadInspectionIntoCompare(undefined, inspection);
    // The comparison is kept in all three cases, even when the user is sent to the sign-in first.
    expect(store.getState().compare.pendingCompare).toMatchObject({ inspection });
    expect(actions).toEqual(expected);
  });
});

describe('after signing in', () => {
  const packages = (...ids: number[]) =>
    ids.map((package_id) => ({ id: package_id, package_id, package_name: String(package_id) })) as never;

  // Index 1 puts the question on top, with LoginWelcome beneath it as the page to close to.
  const askWith = (question: string) => {
    const routes = [{ name: 'LoginWelcome' }, { name: question }];
    return resetTo({ name: 'LoginStack', state: { index: 1, routes } });
  };

  // The last two columns are the page that follows and the package then active. Pelmont takes 2671
  // although two are owned, while quillet with two has to ask.
  it.each([
    ['the only package of this edition is taken', 'mirvo', [765], 'AuthCheckScreen', 765],
    ['several packages leave the choice', 'quillet', [571, 1963], 'SelectSubscription', undefined],
    ['the edition has a package of its own', 'pelmont', [571, 2671], 'AuthCheckScreen', 2671],
    ['the start screen goes on', 'colorZephor', [2131, 2133], 'AuthCheckScreen', undefined],
  ])('%s', async (_, edition, ids, route, active) => {
    const { navigationService, CurrentUser, actions } = start(edition);
    CurrentUser.subscriptions = packages(...ids);
    await navigationService.proceedAfterAuth(CurrentUser);
    // proceedAfterAuth doesn't wait for startWith when a package is chosen without asking, so the
    // reset may come after it has resolved. Advancing the fake clock lets it finish.
    await jest.advanceTimersByTimeAsync(20);
    expect(CurrentUser.active_subscription?.package_id).toBe(active);
    expect(actions).toEqual(route === 'SelectSubscription' ? askWith(route) : resetTo({ name: route }));
  });

  it('new users of Color Zephor are asked about themselves', async () => {
    const { navigationService, CurrentUser, actions } = start('colorZephor');
    // No packages are needed here: the flag for a new account decides before they are looked at.
    await navigationService.proceedAfterAuth(CurrentUser, true);
    expect(actions).toEqual(askWith('PersonalizationSurvey'));
  });
});
