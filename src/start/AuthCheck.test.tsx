import { act, render, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { joinAccount } from '@/account/testing/joinAccount';
import { setColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { analyticsClient } from '@/app/tracking/trackEvent';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { AWSPubSub } from '@/datastore/sync/realtime/AWSPubSub';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { navigationService } from '@/navigation/navigationService';
import type { RouteParams } from '@/navigation/RouteParams';
import { files } from '@/platform/files';
import { provideQuilletColor } from '@/platform/nativeModules';
import { themeManager } from '@/theme/themeManager';
import { AuthCheck } from './AuthCheck';
import { useMenuEntries } from './menu/useMenuEntries';

const library = {
  addListener: () => ({ remove() {} }),
  start: jest.fn(),
  isDownloadRequired: jest.fn(),
};
provideQuilletColor(() => library as never);
joinApp();
provideTestEnvironment();
joinAccount();

const paints = { id: 1, package_id: 2131, package_name: 'Paints' };
const popularPaints = { id: 4, package_id: 2133, package_name: 'Popular Paints' };
const pelmont = { id: 2, package_id: 2671, package_name: 'Pelmont' };
const lost = { id: 3, package_id: 3, package_name: 'Lost' };

/** Names of the routes that the app was led to. */
let routes: string[];
/** What the latest of them got. */
let params: RouteParams['DownloadProducts'];

beforeEach(() => {
  routes = [];
  jest.spyOn(SyncManager.Instance, 'scheduleSync').mockReturnValue();
  jest.spyOn(AWSPubSub, 'init').mockResolvedValue();
  // These stand for whoever waits for a page to open, such as the start of the less urgent
  // services.
  const listeners = new Set<() => void>();
  navigationService.setTopLevelNavigator({
    dispatch({ payload = {} }) {
      // Each move overwrites this, also with undefined when it brings no params.
      params = Reflect.get(payload, 'params');
      // Collects the route names in the payload, nested ones included, but none that begins with
      // Home: `{"name":"Main"}` adds `Main`.
      routes.push(...(JSON.stringify(payload).match(/(?<="name":")(?!Home)\w+/g) ?? []));
      // Goes through a copy, so a listener that is added during the round waits for the next move.
      for (const listener of [...listeners]) listener();
    },
    isReady: () => true,
    // The latest route counts as the only open page. Before the first move that is
    // AuthCheckScreen, which means that the app hasn't started yet.
    getRootState: () =>
      ({ routes: [{ state: { routes: [{ name: routes.at(-1) ?? 'AuthCheckScreen' }] } }] }) as never,
    addListener(_, listener) {
      listeners.add(listener as () => void);
      return () => listeners.delete(listener as () => void);
    },
  });
  // The library's mocks outlive a test, so calls and answers of the previous one are cleared here.
  library.start.mockReset().mockResolvedValue({ has_inspirations: false });
  library.isDownloadRequired.mockReset().mockResolvedValue({ should_update: false });
  // Makes a new response for each call, since a body can be read only once.
  globalThis.fetch = async () => new Response('{"count":10}');
  // CurrentUser is shared by all tests, so what one of them changes is set again here.
  Object.assign(CurrentUser, {
    user: { email: 'a@example.com' },
    session: { token: 'token' },
    subscriptions: [lost, paints, popularPaints, pelmont],
    active_subscription: paints,
    hasCompletedGettingStarted: true,
  });
});

// Also puts back the edition flags that tests replace on `themeManager`.
afterEach(() => jest.restoreAllMocks());
afterAll(async () => {
  // A timer that is left running would outlast the tests.
  SyncManager.Instance.clearSyncIntervalTimer();
  await analyticsClient.flush();
});

const open = () =>
  render(
    <Provider store={store}>
      <AuthCheck />
    </Provider>,
  );

it('leads a new user through the first pages to the main tabs', async () => {
  jest.replaceProperty(themeManager, 'isColorZephor', true);
  await open();
  await waitFor(() => expect(routes).toEqual(['BrandSelectionScreen']));
  // An empty choice is a choice too: the next start no longer asks for brands.
  await setColorZephorSelectedBrands([]);
  CurrentUser.hasCompletedGettingStarted = false;
  await open();
  await waitFor(() => expect(routes).toEqual(['BrandSelectionScreen', 'Onboarding']));
  CurrentUser.hasCompletedGettingStarted = true;
  await open();
  await waitFor(() => expect(routes).toEqual(['BrandSelectionScreen', 'Onboarding', 'Main']));
});

it('offers a library above the main page, as often as the app starts, and starts it anew once it has come', async () => {
  jest.replaceProperty(themeManager, 'isBrantix', false);
  CurrentUser.hasCompletedGettingStarted = false;
  library.isDownloadRequired.mockResolvedValue({ should_update: true });
  // Two starts wait for the end of the introduction, and only the latest asks.
  await open();
  await waitFor(() => expect(routes).toEqual(['Onboarding']));
  await open();
  await waitFor(() => expect(routes).toEqual(['Onboarding', 'Onboarding']));
  // Stands for the end of the introduction. Both starts are still mounted, yet one
  // DownloadProducts is expected.
  await act(async () => navigationService.resetNavTo('Main'));
  await waitFor(() => expect(routes.slice(2)).toEqual(['Main', 'DownloadProducts']));
  expect(params?.subscriptionForDownload).toBe(CurrentUser.active_subscription);

  // Forgets the calls of the two starts, so that the check below sees only the one after the
  // download.
  library.start.mockClear();
  // Taken before the next move, which overwrites `params`. The callback has to work even when the
  // user has already left the download page.
  const complete = params?.onProductDownloadComplete;
  await act(async () => navigationService.resetNavTo('Main'));
  complete?.();
  await waitFor(() => expect(library.start).toHaveBeenCalled());
  // The new start of the library leads to no other page.
  expect(routes.slice(2)).toEqual(['Main', 'DownloadProducts', 'Main']);
});

it('lets the side menu know that the library has inspirations', async () => {
  jest.replaceProperty(themeManager, 'isBrantix', false);
  library.start.mockResolvedValue({ has_inspirations: true });
  const { result } = await renderHook(useMenuEntries, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const menuRoutes = () => result.current.map(({ routeName }) => routeName);
  // The entry is missing until the library has started and told of its inspirations.
  expect(menuRoutes()).not.toContain('Dudurur');
  await open();
  await waitFor(() => expect(menuRoutes()).toContain('Dudurur'));
});

it.each([
  ['paints', false, [lost, pelmont, paints], 2131],
  ['the first package without paints', false, [pelmont], 2671],
  ['the package of the Pelmont edition', true, [paints, pelmont], 2671],
])('puts %s in the place of a lost package', async (_, isPelmont, subscriptions, expected) => {
  jest.replaceProperty(themeManager, 'isPelmont', isPelmont);
  // No list in the table has a subscription with id 4, so the active one can't be found in it.
  Object.assign(CurrentUser, { subscriptions, active_subscription: { ...lost, id: 4 } });
  await open();
  await waitFor(() => expect(routes).toContain('Main'));
  // Only the last call counts, because AuthCheck starts the library again when the id of the
  // package changes.
  expect(library.start).toHaveBeenLastCalledWith(expect.objectContaining({ package_id: expected }));
});

it('leads to the login when the library does not start', async () => {
  library.start.mockRejectedValue(new Error('refused'));
  await open();
  await waitFor(() => expect(routes).toEqual(['LoginStack']));
});

it('leaves a user alone who has signed out before the library failed', async () => {
  // The promise below hands over its `reject`, so the test can let the start fail later.
  let fail = (_: Error) => {};
  library.start.mockReturnValue(new Promise((_, reject) => (fail = reject)));
  await open();
  await waitFor(() => expect(library.start).toHaveBeenCalled());
  CurrentUser.session = undefined;
  // Signing out ends the effect that waits for the library and leads to the login once.
  await act(() => storeActions.resetStoreForLogout());
  expect(routes).toEqual(['LoginStack']);
  await act(async () => fail(new Error('refused')));
  // The late failure belongs to an outdated start, so it must not add a second LoginStack.
  expect(routes).toEqual(['LoginStack']);
});

it("opens the account's database, and closes it when the sign-in is lost", async () => {
  const isReady = jest.fn();
  // Listens before the render, so that the event can't be missed.
  const end = DataStore.eventEmitter.on('db_ready', isReady);
  await open();
  await waitFor(() => expect(isReady).toHaveBeenCalled());
  end();
  // The file carries the account's email in its name, which keeps the data of accounts apart.
  expect(await files.list(files.documents)).toContain('appdata-a@example.com_app_content.db');

  CurrentUser.session = undefined;
  await act(() => storeActions.resetStoreForLogout());
  // Closing comes after the sync has been cancelled, so it has to be waited for.
  await waitFor(() => expect(DataStore.db).toBeNull());
});
