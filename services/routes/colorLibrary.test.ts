/** @jest-environment-options {"customExportConditions": ["node"]} */
import { connectAsync } from 'mqtt';
import { appHeaders, get, post, signedIn } from '../testing/client';
import { send } from '../testing/send';
import { startTestServices, type TestServices } from '../testing/startTestServices';

const [owner, member, invitee] = ['owner', 'member', 'invitee'].map((name) => `${name}@example.com`);

let services: TestServices;
const headers: Record<string, Record<string, string>> = {};

beforeAll(async () => {
  services = await startTestServices();
  for (const email of [owner, member, invitee]) headers[email] = await signedIn(services.url, email);
});
afterAll(() => services.close());

const ask = (email: string, path: string) => get(`${services.url}/qp/${path}`, headers[email]);
const update = (email: string, product: string, body: object) =>
  post(`${services.url}/qp/products/${product}/_update`, headers[email], body);
const page = (more: Record<string, string>) =>
  `products?${new URLSearchParams({ sort: 'updated_at:asc', ...more })}`;
const test = (path: string, body: object) =>
  post(`${services.url}/_test/library/${path}`, appHeaders(), body);
const idsOf = ({ json }: { json: { docs: { dbid: string }[] } }) => json.docs.map(({ dbid }) => dbid);

it('tells the other members of a changed product by the time of its group', async () => {
  const before = (await ask(owner, 'productGroups/test-library')).json;
  const composition_details = [{ hex: '#b45b62', measured_colors: [{ raw_data: { any: [0.1, null] } }] }];
  expect((await update(owner, 'test-library-00001', { composition_details })).json).toEqual({});

  const after = (await ask(member, 'productGroups/test-library')).json;
  const changed = await ask(member, page({ cuuid: 'test-library', updated_after: before.updated_at }));
  expect(changed.json).toMatchObject({
    count: 1,
    docs: [{ dbid: 'test-library-00001', updated_at: after.updated_at, composition_details }],
  });
  const later = await ask(member, page({ cuuid: 'test-library', updated_after: after.updated_at }));
  expect(later.json).toEqual({ count: 0, docs: [] });
});

it('shows groups to their owner, their other members and nobody else', async () => {
  const groupsOf = async (email: string, part: string) =>
    idsOf(
      await ask(email, `productGroups?from=0&permission_filter=${part}&size=1000000&sort=updated_at%3Aasc`),
    );
  const all = ['empty-library', 'large-library', 'medium-library', 'test-library'];
  expect((await groupsOf(owner, 'is_owner')).sort()).toEqual(all);
  expect((await groupsOf(member, 'is_contributor')).sort()).toEqual(all);
  const others = [await groupsOf(owner, 'is_contributor'), await groupsOf(member, 'is_owner')];
  expect(others).toEqual([[], []]);

  const answers = [
    await ask(invitee, 'productGroups/test-library'),
    await ask(owner, 'productGroups/unknown'),
    await ask(invitee, page({ cuuid: 'test-library' })),
    await update(invitee, 'test-library-00001', { composition_details: [] }),
  ];
  expect(answers.map(({ status }) => status)).toEqual([404, 404, 403, 403]);
});

it('waits for a proven address before it shows a group to a new member', async () => {
  const email = 'invited@example.com';
  await test('groups', { name: 'Shared', owner, members: [email], products: 0 });
  const form = { email, nickname: '', password: 'stranger 1', password_2: 'stranger 1' };
  const { json } = await post(`${services.url}/cas/api/account`, appHeaders(), form);
  headers[email] = { ...appHeaders(), 'Session-Token': json.session.token };
  const groups = async () => idsOf(await ask(email, 'productGroups?permission_filter=is_contributor')).length;
  expect(await groups()).toBe(0);
  await post(`${services.url}/_test/accounts/${email}`, appHeaders(), { user: { is_email_verified: true } });
  expect(await groups()).toBe(1);
});

it('gives out pages up to the end and empty ones behind it', async () => {
  const answers = [];
  for (const from of ['0', '2000', '2500']) {
    answers.push((await ask(owner, page({ cuuid: 'medium-library', from, size: '1000' }))).json);
  }
  expect(answers.map(({ count, docs }) => [count, docs.length])).toEqual([
    [2500, 1000],
    [2500, 500],
    [2500, 0],
  ]);
});

it('replaces the colors of a product and nothing else', async () => {
  const answer = await update(owner, 'test-library-00001', { composition_details: [], name: 'New' });
  expect(answer.status).toBe(400);
});

describe('a group that is made', () => {
  const groupOf = async (dbid: string) => (await ask(owner, `productGroups/${dbid}`)).json;

  it('grows and shrinks without giving an id twice', async () => {
    const { dbid } = (await test('groups', { name: 'A', owner, members: [], products: 3 })).json;
    await test(`groups/${dbid}`, { products: 1 });
    const { product_count, deleted_product_ids } = await groupOf(dbid);
    expect([product_count, deleted_product_ids.length]).toEqual([1, 2]);
    await test(`groups/${dbid}`, { products: 4 });
    const ids = idsOf(await ask(owner, page({ cuuid: dbid })));
    expect(new Set([...ids, ...deleted_product_ids]).size).toBe(6);
    await send('DELETE', `${services.url}/_test/library/products/${ids[0]}`);
    expect(await groupOf(dbid)).toMatchObject({ product_count: 3 });
  });

  it('is announced to its members, who alone may send notices of it', async () => {
    const connect = (email: string) =>
      connectAsync(`${services.url.replace('http', 'ws')}/mqtt`, {
        clientId: `${email}-phone`,
        username: `?x-cas-token=${headers[email]['Session-Token']}`,
        reconnectPeriod: 0,
      });
    const [listener, stranger] = [await connect(member), await connect(invitee)];
    await listener.subscribeAsync(`quilletCloud/${member}/productGroups/#`);
    const notices: string[] = [];
    listener.on('message', (topic, message) => notices.push(`${topic} ${message}`));

    const { dbid } = (await test('groups', { name: 'B', owner, members: [member], products: 0 })).json;
    const topic = `quilletCloud/${member}/productGroups/${dbid}`;
    await stranger.publishAsync(topic, 'from a stranger').catch(() => {});
    await send('DELETE', `${services.url}/_test/library/groups/${dbid}`);
    while (notices.length < 2) await new Promise((next) => listener.once('message', next));
    expect(notices).toEqual(
      ['create', 'delete'].map((action) => {
        const quilletCloud = { action, id: dbid, type: 'product-group' };
        return `${topic} ${JSON.stringify({ source_device_uuid: 'server', quilletCloud })}`;
      }),
    );
    await Promise.all([listener.endAsync(true), stranger.endAsync(true)]);
  });
});
