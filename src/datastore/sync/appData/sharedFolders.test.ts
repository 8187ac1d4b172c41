/*
 * Reads shared folders and colours from a faked service and checks what is left of a stranger's
 * data: pictures, overlong or damaged texts, and an error status. Each test calls `answerWith`
 * before it fetches, which replaces the global fetch and starts a new list of requests.
 */
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { sharedFolders } from './sharedFolders';

provideTestEnvironment();

let asked: string[];
const answerWith = (answer: object, status = 200) => {
  asked = [];
  globalThis.fetch = async (url, init) => {
    asked.push(`${url} ${JSON.stringify(init?.headers)}`);
    return new Response(JSON.stringify(answer), { status });
  };
};

const picture = { url: 'https://example.com/a.jpg', localFileName: '/data/secrets.db' };

it('takes no file name from a shared picture, and lets no link lead elsewhere', async () => {
  answerWith({ palette: { name: 'Wall', paletteItems: [{ image: picture }, { notes: 'none' }] } });
  const { palette } = await sharedFolders.fetchSharedPalette('../me?x=1');
  expect(palette.name).toBe('Wall');
  expect(palette.paletteItems?.map(({ image }) => image)).toEqual([{ url: picture.url }, null]);
  // The id is escaped, so `../me?x=1` stays one segment of the path, and the closing `undefined`
  // shows that no headers were passed.
  expect(asked[0]).toMatch(/\/v1\/sharedPalette\/\.\.%2Fme%3Fx%3D1 undefined$/);

  answerWith({ item: { name: 'Door', image: picture } });
  const { item } = await sharedFolders.fetchSharedItem('abc');
  expect([item.itemName, item.localImagePath()]).toEqual(['Door', null]);
});

it('reads what a stranger may have damaged', async () => {
  const filters = [{ k: 'Brand', v: { no: 'text' } }, null, { k: 'Year', v: 2020 }];
  const extra_data = { client_name: { no: 'text' }, job_name: 'Hall' };
  answerWith({ item: { name: 'x'.repeat(2_000_000), extra_data, product: { uuid: 'p', filters } } });
  const { item } = await sharedFolders.fetchSharedItem('abc');
  // The name of two million characters is cut to 200, as its key ends in `name`. The object in
  // `client_name` is dropped, since `extra_data` keeps only texts.
  expect([item.itemName.length, item.clientName, item.jobName]).toEqual([200, '', 'Hall']);
  // Of three filters the null one is gone, the object has become undefined and the number 2020 a
  // text.
  expect(item._product?.filters?.map(({ v }) => v)).toEqual([undefined, '2020']);
});

it('fails for an unknown link', async () => {
  answerWith({ message: 'qi-not-found' }, 404);
  await expect(sharedFolders.fetchSharedPalette('gone')).rejects.toThrow('error loading shared palette');
});
