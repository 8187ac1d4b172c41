import type { IncomingMessage, Server } from 'node:http';
import { Aedes, type Client } from 'aedes';
import { createWebSocketStream, type WebSocket, WebSocketServer } from 'ws';
import { findSession } from '../accounts/sessions';
import { isMember } from '../colorLibrary/groups';
import type { RequestLog } from '../server/requestLog';
import type { ServiceDatabase } from '../store/openDatabase';
import type { ServiceSet } from '../store/ServiceSet';

const path = '/mqtt';

export interface Broker {
  /** A notice of the services themselves, to everybody who listens to the topic. */
  publish(topic: string, notice: object): void;
  /** Closes all connections and takes none for so long. */
  pause(ms: number): void;
  close(): Promise<void>;
}

/** The token stands in the user name, as one of its parameters. */
const tokenOf = (userName = '') => new URLSearchParams(userName.replace(/^\?/, '')).get('x-cas-token') ?? '';

const canSubscribe = (email: string, topic: string) =>
  topic === `appdata/${email}/palettes/#` || topic === `quilletCloud/${email}/productGroups/#`;

/** Members of a product group tell each other of their changes. */
function canPublish(database: ServiceDatabase, email: string, topic: string): boolean {
  if (topic === `appdata/${email}/palettes/`) return true;
  const [, recipient, group] = /^quilletCloud\/([^/]+)\/productGroups\/([^/]+)$/.exec(topic) ?? [];
  return group !== undefined && [email, recipient].every((member) => isMember(database, group, member));
}

/** Tells the devices of an account that there is something new. Messages also go back to their sender. */
export async function startBroker(
  server: Server,
  { set, log }: { set: ServiceSet; log: RequestLog },
): Promise<Broker> {
  const tokens = new WeakMap<Client, string>();
  const emailOf = (client: Client | null): string | undefined => {
    const session = findSession(set.database, (client && tokens.get(client)) ?? '');
    return session?.state === 'live' ? session.email : undefined;
  };
  const note = (method: string, topic: string, account: string | undefined, isAllowed: boolean) =>
    log.add({
      service: 'broker',
      set: 'production',
      method,
      path: topic,
      account,
      status: isAllowed ? 200 : 403,
    });

  const broker = await Aedes.createBroker({
    authenticate(client, userName, _password, done) {
      tokens.set(client, tokenOf(userName));
      const email = emailOf(client);
      // A client of the same id pushes out the one before, so nobody may take the id of another account.
      const isAllowed = email !== undefined && client.id.startsWith(`${email}-`);
      note('CONNECT', path, email, isAllowed);
      if (isAllowed) done(null, true);
      else done(Object.assign(new Error('Not authorized'), { returnCode: 5 }), null);
    },
    authorizeSubscribe(client, subscription, done) {
      const email = emailOf(client);
      const isAllowed = email !== undefined && canSubscribe(email, subscription.topic);
      note('SUBSCRIBE', subscription.topic, email, isAllowed);
      done(null, isAllowed ? { ...subscription, qos: 0 } : null);
    },
    authorizePublish(client, packet, done) {
      const email = emailOf(client);
      const isAllowed = email !== undefined && canPublish(set.database, email, packet.topic);
      log.keepBody(note('PUBLISH', packet.topic, email, isAllowed), String(packet.payload));
      packet.retain = false;
      done(isAllowed ? null : new Error('Not authorized'));
    },
    authorizeForward: (client, packet) => (emailOf(client) ? packet : null),
  });

  const sockets = new WebSocketServer({
    noServer: true,
    handleProtocols: (protocols) => (protocols.has('mqtt') ? 'mqtt' : false),
  });
  let pausedUntil = 0;
  server.on('upgrade', (request: IncomingMessage, socket, head) => {
    if (request.url?.split('?')[0] !== path || Date.now() < pausedUntil) {
      socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, (webSocket: WebSocket) => {
      const stream = createWebSocketStream(webSocket);
      // Lost connections end the client; there is nobody to tell.
      stream.on('error', () => {});
      broker.handle(stream, request);
    });
  });

  const disconnectAll = () => {
    for (const socket of sockets.clients) socket.terminate();
  };
  return {
    publish(topic, notice) {
      const payload = JSON.stringify(notice);
      log.keepBody(note('PUBLISH', topic, undefined, true), payload);
      broker.publish({ cmd: 'publish', topic, payload, qos: 0, retain: false, dup: false }, () => {});
    },
    pause(ms) {
      pausedUntil = Date.now() + ms;
      disconnectAll();
    },
    close() {
      disconnectAll();
      return new Promise((closed) => broker.close(() => closed()));
    },
  };
}
