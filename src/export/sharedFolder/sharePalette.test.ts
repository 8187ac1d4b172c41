/*
 * Runs the sharing of a folder against a test server and checks both ends: what the app posted and
 * what it handed to the share sheet. `start` opens an app for one edition, logs in and returns it
 * with two helpers, of which `share` runs `sharePalette` and gives back the link found in the call
 * log. `sent` reads the posted documents from the server's own log. The tests use one server and
 * count its requests, so they need that log to be empty when a test begins.
 */
import { startAccount } from '@/account/testing/startAccount';
import type { Host } from '@/platform/host/types';
import type { SharedLink } from '@/platform/share/types';
import { appHeaders, get, post } from '../../../services/testing/client';
import { servicesForTests } from '../../../services/testing/servicesForTests';

const services = servicesForTests();

/**
 * The modules are required inside the function, so that they load when it is called and
 * `provideTestEnvironment` has run before the records and the sharing code are asked for. The
 * `typeof import` casts give them types without loading anything.
 */
const load = () => {
  const { provideTestEnvironment } =
    require('@/color/testing/provideTestEnvironment') as typeof import('@/color/testing/provideTestEnvironment');
  provideTestEnvironment();
  return {
    ...(require('@/datastore/records/Palette') as typeof import('@/datastore/records/Palette')),
    ...(require('@/datastore/records/PaletteItem') as typeof import('@/datastore/records/PaletteItem')),
    ...(require('@/platform/bench/callLog') as typeof import('@/platform/bench/callLog')),
    ...(require('@/platform/files') as typeof import('@/platform/files')),
    ...(require('../testing/records') as typeof import('../testing/records')),
    ...(require('./shareablePaletteItems') as typeof import('./shareablePaletteItems')),
    ...(require('./sharePalette') as typeof import('./sharePalette')),
  };
};

async function start(host: Partial<Host>) {
  const app = startAccount({ servicesUrl: services.url, ...host }, load);
  await app.cas.login({ email: 'owner@example.com', password: 'development-1' });
  const itemOf = (index: number, vendor: string) =>
    app.PaletteItem.fromProduct({
      product: app.greyProduct([0.2], { Name: `${vendor} ${index}`, Vendor: vendor }),
    });
  // Resolves to the newest link in the call log, or to undefined when none has been shared yet.
  // The two callbacks have to come once each and in this order even when sharing fails, as
  // `sharePalette` catches its errors itself.
  const share = async (items: InstanceType<typeof app.PaletteItem>[]) => {
    const events: string[] = [];
    const note = (event: string) => () => void events.push(event);
    const folder = new app.Palette({ uuid: 'f1', name: 'Kitchen' }).withItems(items);
    await app.sharePalette(folder, note('start'), note('finish'), 'D65', 'TEN_DEGREE');
    expect(events).toEqual(['start', 'finish']);
    // The link may carry fewer items than the folder, but the folder itself has to keep what it
    // had.
    expect(folder.paletteItems).toHaveLength(items.length);
    const link = app.callLog.entries().findLast(({ module, name }) => module === 'share' && name === 'link');
    return link?.data as SharedLink | undefined;
  };
  return { ...app, itemOf, share };
}

interface Sent {
  path: string;
  body: {
    palette: {
      extra_data?: Record<string, string>;
      openInAppLink?: string;
      paletteItems: Record<string, unknown>[];
    };
  };
}

/**
 * Login and picture uploads are posts as well; their paths lack "share", so the filter leaves the
 * documents of shared folders.
 */
const sent = async (): Promise<Sent[]> =>
  ((await get(`${services.url}/_test/log?method=POST`)).json as Sent[]).filter(({ path }) =>
    /share/i.test(path),
  );

it('gives a folder one short link, with no more Corvane colors than allowed', async () => {
  const { itemOf, greyScan, PaletteItem, share } = await start({ edition: 'quillet' });
  const scan = PaletteItem.fromScan({ scan: greyScan(0.2, 's1') });
  // One more than the limit of 25. With the scan 27 items go in, and 26 have to come out: 25
  // products and the scan, which doesn't count.
  const corvane = Array.from({ length: 26 }, (_, index) => itemOf(index, 'Corvane'));
  const link = await share([...corvane, scan]);

  const [request, ...more] = await sent();
  // A single request shows that `createLink` took its short way, which posts one document and
  // makes no link into the app.
  expect(more).toEqual([]);
  expect(request.path).toBe('/appdata/v1/sharedPalettes/_create');
  expect(request.body.palette.paletteItems).toHaveLength(26);
  expect(link?.url).toMatch(new RegExp(`^${services.url}/shared/[\\w-]+$`));
  expect(link?.message).toBe(`\n${link?.url}`);
  expect((await get(link?.url ?? '')).status).toBe(200);
});

it('gives other editions a page that leads into the app', async () => {
  const { itemOf, greyScan, PaletteItem, share } = await start({ edition: 'kelvor' });
  const link = await share([PaletteItem.fromScan({ scan: greyScan(0.2, 's1') }), itemOf(1, 'Acme')]);

  // The order is fixed: the document for the app is posted first, because the page contains a link
  // made from its id.
  const [inApp, page] = (await sent()).map(({ body }) => body.palette);
  expect(inApp.extra_data?.openInAppDomain).toBeTruthy();
  // A linear 0.2 is 1.055 × 0.2^(1/2.4) − 0.055 ≈ 0.4845 in sRGB; times 255 that is about 123.6,
  // rounded 124, or 7c in hex.
  expect(inApp.paletteItems[0]).toMatchObject({ hex: '#7c7c7c', spectrumReading: { model: '11.0' } });
  expect(page.openInAppLink).toMatch(
    new RegExp(`^https://${inApp.extra_data?.openInAppDomain}/share\\?a=kelvor&t=sp&i=[\\w-]+$`),
  );
  expect(page.extra_data?.csvData.split('\n')).toHaveLength(3);
  expect(page.paletteItems).toMatchObject([
    { chromaReading: { hex: '#7c7c7c' }, extra_data: { scanData: { model: '11.0' } } },
    { extra_data: { productData: { uuid: 'p1' } } },
  ]);
  expect(link?.url).toMatch(new RegExp(`^${services.url}/dudurur/share/[\\w-]+$`));
});

it('shares on staging where the session holds', async () => {
  const app = await start({ edition: 'quillet' });
  await app.SettingsManager.setServiceURLS(app.settings.stagingServiceUrls);
  // `start` has logged in already, but before the addresses changed, so the account logs in again
  // at the new ones.
  await app.cas.login({ email: 'owner@example.com', password: 'development-1' });
  const link = await app.share([app.itemOf(1, 'Acme')]);
  expect(link?.url).toMatch(new RegExp(`^${services.url}/staging/shared/`));
});

it('shares no folder whose pictures it fails to upload, and leaves out what only another phone has', async () => {
  const { openDialogs, files, PaletteItem, share } = await start({ edition: 'quillet' });
  await files.writeText(`${files.pictures}/a.jpg`, 'picture');
  // Only `a.jpg` has been written to the disk. The other item points to a file that isn't here,
  // like a picture taken on another phone.
  const [there, gone] = ['a.jpg', 'gone.jpg'].map((name) =>
    PaletteItem.fromLocalImage({ uri: `${files.pictures}/${name}` }),
  );
  // With nothing else in the folder, leaving the picture out would make an empty page, so sharing
  // fails and no link is handed over.
  expect(await share([gone])).toBeUndefined();
  const then = { status: 503 };
  const path = '/appdata/v1/images/_upload';
  // Makes an upload fail. Nothing below resets the switch, and the last share needs the same path
  // to work again, so it has to be used up by then.
  await post(`${services.url}/_test/switches`, appHeaders(), { method: 'POST', path, then });
  expect(await share([there, gone])).toBeUndefined();
  // Uploads come before the first document is made, so a failed one leaves no half-shared folder
  // on the server.
  expect(await sent()).toEqual([]);
  expect(openDialogs.snapshot()[0]).toMatchObject({ title: 'Error' });

  await share([there, gone]);
  const [{ body }] = await sent();
  // `toMatchObject` compares the length of arrays too, so this also proves that the missing
  // picture was left out.
  expect(body.palette.paletteItems).toMatchObject([
    { image: { url: expect.stringContaining(services.url) } },
  ]);
});

it('shows of scans only those on a Pelmont picture that can be mixed', async () => {
  const { greyScan, imageShareablePaletteItems, itemOf, PaletteItem } = await start({ edition: 'pelmont' });
  const scan = PaletteItem.fromScan({ scan: greyScan(0.2, 's1') });
  const product = itemOf(1, 'Acme');
  // The product passes because the rule for this edition concerns scans alone; the plain scan is
  // dropped as it is no formulation scan.
  expect(imageShareablePaletteItems([scan, product])).toEqual([product]);
});
