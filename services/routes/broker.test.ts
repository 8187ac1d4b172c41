/** @jest-environment-options {"customExportConditions": ["node"]} */
import { connectAsync, type MqttClient } from 'mqtt';
import { appHeaders, get, post, signedIn } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

const email = 'owner@example.com';
const topic = `appdata/${email}/palettes/`;

let services: TestServices;
const clients: MqttClient[] = [];

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(async () => {
  for (const client of clients) await client.endAsync(true);
  await services.close();
});

async function connect(name: string, device: string, clientId = `${name}-${device}`) {
  const { 'Session-Token': token } = await signedIn(services.url, name, { device });
  const client = await connectAsync(`${services.url.replace('http', 'ws')}/mqtt`, {
    clientId,
    username: `?x-amz-customauthorizer-name=qllt-iot-auth-lambda&x-cas-token=${token}`,
    reconnectPeriod: 0,
  });
  clients.push(client);
  return client;
}

const nextMessage = (client: MqttClient) =>
  new Promise<string>((resolve) => {
    client.once('message', (_topic, message) => resolve(message.toString()));
  });

it('tells the other devices of an account, and nobody else', async () => {
  const [first, second] = [await connect(email, 'a'), await connect(email, 'b')];
  await second.subscribeAsync(`${topic}#`);
  const received = nextMessage(second);
  await first.publishAsync(topic, '{"msg":"sync"}');
  expect(await received).toBe('{"msg":"sync"}');

  const stranger = await connect('member@example.com', 'c');
  await expect(stranger.subscribeAsync(`${topic}#`)).rejects.toThrow();
  const log = (await get(`${services.url}/_test/log?service=broker&path=${topic}*`)).json;
  expect(log.map(({ method, status }: { method: string; status: number }) => [method, status])).toEqual([
    ['SUBSCRIBE', 200],
    ['PUBLISH', 200],
    ['SUBSCRIBE', 403],
  ]);
});

it('lets nobody in as a device of another account', async () => {
  await expect(connect('member@example.com', 'd', `${email}-a`)).rejects.toThrow('Not authorized');
});

it('knows no address that stands for those of all', async () => {
  const { status } = await post(`${services.url}/cas/api/login_code`, appHeaders(), { email: ' + ' });
  expect(status).toBe(400);
});

it('has nothing more to say to a session that has ended', async () => {
  const [name, ownTopic] = ['invitee@example.com', 'appdata/invitee@example.com/palettes/'];
  const ended = await connect(name, 'e');
  await ended.subscribeAsync(`${ownTopic}#`);
  const heard = jest.fn();
  ended.on('message', heard);
  await post(`${services.url}/_test/sessions/end`, appHeaders(), { email: name });
  await expect(ended.subscribeAsync(`${ownTopic}#`)).rejects.toThrow();

  const live = await connect(name, 'f');
  await live.subscribeAsync(`${ownTopic}#`);
  const received = nextMessage(live);
  await live.publishAsync(ownTopic, '{"msg":"sync"}');
  await received;
  expect(heard).not.toHaveBeenCalled();
});
