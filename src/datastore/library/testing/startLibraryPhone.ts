/*
 * Sets up a signed-in phone for library tests and hands back the loaded modules together with
 * helpers that work on them. The modules are loaded inside the callback given to startAccount,
 * then the account signs in and its library store is started. Measurements go through
 * LibraryDataStore as a user's change would, while query reads the database file directly, so a
 * test can compare what was stored with what sync made of it.
 */
import { startAccount } from '@/account/testing/startAccount';
import settings from '../../../../services/settings.server.json';

function load() {
  // Required and called ahead of the other modules, so that whatever they do while loading already
  // finds the test environment. Static imports at the top would run before it.
  const { provideTestEnvironment } =
    require('@/color/testing/provideTestEnvironment') as typeof import('@/color/testing/provideTestEnvironment');
  provideTestEnvironment();
  return {
    ...(require('@/app/alerts/Alerts') as typeof import('@/app/alerts/Alerts')),
    ...(require('@/app/state/store') as typeof import('@/app/state/store')),
    ...(require('../../sync/realtime/AWSPubSub') as typeof import('../../sync/realtime/AWSPubSub')),
    ...(require('@/color/ColorReading') as typeof import('@/color/ColorReading')),
    ...(require('@/platform/database') as typeof import('@/platform/database')),
    ...(require('@/search/quilletColor/recompute') as typeof import('@/search/quilletColor/recompute')),
    ...(require('@/color-science/Lab') as typeof import('@/color-science/Lab')),
    ...(require('../colorSteps') as typeof import('../colorSteps')),
    ...(require('../librarySync') as typeof import('../librarySync')),
    ...(require('../LibraryDataStore') as typeof import('../LibraryDataStore')),
    ...(require('../ProductCompositionDetail') as typeof import('../ProductCompositionDetail')),
    ...(require('../QPSyncMan') as typeof import('../QPSyncMan')),
  };
}

interface PhoneOptions<More> {
  servicesUrl: string;
  email: string;
  /** Serial of the instrument. */
  serial?: string;
  /**
   * Loads further modules after the usual ones; where names collide, its exports win.
   */
  loadMore?: () => More;
}

/** A phone on which somebody has signed in who digitises libraries. */
export async function startLibraryPhone<More = unknown>({
  servicesUrl,
  email,
  serial = 'sim-11.0',
  loadMore,
}: PhoneOptions<More>) {
  const app = startAccount({ servicesUrl, edition: 'quillet' }, () => ({
    ...load(),
    ...(loadMore?.() as More),
  }));
  const { cas, ColorReading, LibraryDataStore, ProductCompositionDetail, QPSyncMan } = app;
  const signIn = async (address: string) => {
    await cas.login({ email: address, password: settings.seedPassword });
    // Takes the same address as the login, since each account has a database file of its own.
    await LibraryDataStore.startAndInit(address);
  };
  await signIn(email);

  /** A grey that gives back so much of the light, from 0 to 1. */
  const scan = (reflectance: number) =>
    ColorReading.fromJSON(app.recompute({ serial, raw_colors: Array(32).fill(reflectance) }));
  /** Measures the first colour of a product. */
  const measure = async (id: string, reflectance: number) => {
    // The product must be stored already: for an unknown id the next line throws.
    const [product] = await LibraryDataStore.getProducts([id]);
    const colors = product.composition_details;
    const [color = ProductCompositionDetail.NewFromLab(new app.Lab(), email)] = colors;
    // The step is worked out from the difference between both, so the colour from the store has to
    // stay unmeasured.
    const measured = color.copy();
    measured.addMCFromColorReading(scan(reflectance), email);
    await LibraryDataStore.saveChange(product, app.stepBetween(colors, color, measured));
  };
  // After signing in as somebody else, pass that address: the default remains the first account's.
  const query = async (sql: string, address = email) => {
    const file = await app.database.open(`qp-${address}.db`);
    const { rows } = await file.run(sql);
    await file.close();
    return rows;
  };
  /** What waits for upload, by the ends of the ids. */
  const unsynced = async () =>
    (await query('SELECT dbid FROM Products WHERE is_synced = 0 ORDER BY dbid')).map(({ dbid }) =>
      Number(String(dbid).slice(-5)),
    );
  // Undefined if the product isn't stored or has no colour yet.
  const colorOf = async (id: string) =>
    (await LibraryDataStore.getProducts([id]))[0]?.composition_details[0]?.hex;
  const sync = () => QPSyncMan.Instance.startSync();
  return { ...app, signIn, scan, measure, query, unsynced, colorOf, sync };
}
