/*
 * Lets tests look into the services and change them without going through the app. One group of
 * routes works on a single set of services, with its mails, events, documents, accounts and
 * packages; the other on what the whole server shares: request log, switches, broker and reset.
 * Handlers check their input with the same converters as the real routes and then call the stores
 * directly. Most of the changes answer with an empty object.
 */
import type { FastifyInstance } from 'fastify';
import { asEmail, findAccount, newAccount, type Profile, saveAccount } from '../accounts/accounts';
import { hashPassword } from '../accounts/passwords';
import { endSessions } from '../accounts/sessions';
import { setOwnPackages } from '../accounts/subscriptions';
import { makePackage } from '../libraries/findLibrary';
import { parseProducts } from '../libraries/parseProducts';
import { addSeeds } from '../seed/addSeeds';
import { html, sendPage } from '../server/html';
import { asCount, asFlag, asList, asNumber, asObject, asQueryCount, asText, optional } from '../server/input';
import type { RequestLog } from '../server/requestLog';
import { ServiceError } from '../server/ServiceError';
import type { SwitchedAnswer, Switches } from '../server/switches';
import { listDocuments } from '../store/documents';
import { listEvents } from '../store/events';
import { findMail, listMails } from '../store/outbox';
import type { ServiceSet } from '../store/ServiceSet';
import { removeAllFiles } from '../store/uploads';
import type { Broker } from './broker';

/** The body of a mail comes from requests, so it may show pictures and links and nothing else. */
const mailPolicy =
  "sandbox allow-popups allow-popups-to-escape-sandbox; default-src 'none'; img-src *; style-src 'unsafe-inline'";

/** What tests see and change of one set of services. */
export async function setTestRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const { database } = set;

  server.get('/mails', async (request) => listMails(database, optional(asObject(request.query).to, asText)));

  server.get<{ Params: { id: string } }>('/mails/:id', async (request, reply) => {
    const mail = findMail(database, Number(request.params.id));
    if (!mail) throw new ServiceError('qi-not-found');
    const content = html`<p>To ${mail.to}</p><hr>${{ text: mail.body }}`;
    return sendPage(reply, mail.subject, content, mailPolicy);
  });

  server.get('/events', async (request) =>
    listEvents(database, optional(asObject(request.query).kind, asText)),
  );

  // Unlike `/events`, these two give the bare records, without the entry around each of them.
  for (const [path, kind] of [
    ['/tickets', 'ticket'],
    ['/measurements', 'measurement'],
  ]) {
    server.get(path, async () => listEvents(database, kind).map(({ record }) => record));
  }

  server.get<{ Params: { collection: string } }>('/store/:collection', async (request) =>
    listDocuments(database, request.params.collection, optional(asObject(request.query).account, asText)),
  );

  // Creates an account or changes the one that exists. Fields that the body leaves out keep their
  // value, so a test names just what it cares about.
  server.post<{ Params: { email: string } }>('/accounts/:email', async (request) => {
    const body = asObject(request.body);
    const email = asEmail(request.params.email);
    const password = optional(body.password, asText);
    // Hashing is the one step here that waits, so it comes before the account is read. From
    // `findAccount` to `saveAccount` nothing else can run, and no change by another request is
    // overwritten.
    const passwordHash = password === undefined ? undefined : await hashPassword(password);
    // An empty list isn't the same as none: it counts as given, so it takes all own packages away
    // and the platform's too, while leaving the field out changes neither.
    const packages = optional(body.packages, asList)?.map(asCount);

    // An unknown address gets a new account with its email already verified, so tests can go on
    // without the mail.
    const account = findAccount(database, email) ?? newAccount(email, { is_email_verified: true });
    const profile = optional(body.user, asObject) as Partial<Profile> | undefined;
    // Merged field by field at the top level: `{ a: 1 }` changes `a` and keeps the others, but a
    // nested object replaces the old one whole.
    account.profile = { ...account.profile, ...profile };
    account.passwordHash = passwordHash ?? account.passwordHash;
    account.features = optional(body.user_features, asList) ?? account.features;
    account.cloudAccess = optional(body.quillet_cloud_access, asText) ?? account.cloudAccess;
    // `??` falls back only if the field is missing, so an explicit false does switch the waiting
    // off.
    account.awaitsVerification =
      optional(body.waiting_for_verification, asFlag) ?? account.awaitsVerification;
    // Whoever names packages wants these and no others.
    account.hasPlatformPackages = packages ? false : account.hasPlatformPackages;
    saveAccount(database, account);
    // Comes after saving, so that a new address has its account by the time it gets packages.
    if (packages) setOwnPackages(set, email, packages);
    return {};
  });

  server.post<{ Params: { id: string } }>('/packages/:id', async (request) => {
    const body = asObject(request.body);
    // Numbers in a path or a query arrive as text, hence `asQueryCount` here and `asCount` for
    // those in a JSON body.
    const packageId = asQueryCount(request.params.id);
    await makePackage(set, packageId, asText(body.package_name), parseProducts(body));
    return {};
  });

  server.post('/sessions/end', async (request) => {
    const { email, reason } = asObject(request.body);
    endSessions(database, asEmail(email), optional(reason, asText));
    return {};
  });
}

/** What tests see and change of the whole server. */
export async function serverTestRoutes(
  server: FastifyInstance,
  {
    sets,
    log,
    switches,
    broker,
  }: { sets: ServiceSet[]; log: RequestLog; switches: Switches; broker: Broker },
) {
  server.get('/log', async (request) => {
    // Filters that are left out reach the log as undefined.
    const { after, service, method, path, limit } = asObject(request.query);
    return log.list({
      after: optional(after, asQueryCount),
      service: optional(service, asText),
      method: optional(method, asText),
      path: optional(path, asText),
      limit: optional(limit, asQueryCount),
    });
  });

  server.delete('/log', async () => {
    log.clear();
    return {};
  });

  server.get('/switches', async () => switches.list());

  server.post('/switches', async (request) => {
    const { method, path, record, times, then } = asObject(request.body);
    // The method is put in capitals, so "get" works as well as "GET". Of `then` only its being an
    // object is checked; the cast vouches for the rest, so a misspelled field isn't refused here.
    // The id in the answer is what the log shows at requests that this switch changed.
    const id = switches.add({
      method: asText(method).toUpperCase(),
      path: asText(path),
      record: optional(record, asText),
      times: optional(times, asCount) ?? 1,
      // biome-ignore lint/suspicious/noThenProperty: read as "when this, then that"; nobody awaits it.
      then: asObject(then) as SwitchedAnswer,
    });
    return { id };
  });

  server.delete('/switches', async () => {
    switches.clear();
    return {};
  });

  server.delete<{ Params: { id: string } }>('/switches/:id', async (request) => {
    switches.remove(Number(request.params.id));
    return {};
  });

  server.post('/broker', async (request) => {
    // `down` may be a fraction: 2.5 reaches the broker as 2500.
    broker.pause(asNumber(asObject(request.body).down) * 1000);
    return {};
  });

  // Brings every set back to its seeds, one after the other. Sessions end with it, so tests have
  // to sign in again afterwards. If seeding fails, log and switches stay as they were, since they
  // are emptied last.
  server.post('/reset', async () => {
    for (const set of sets) {
      removeAllFiles(set);
      await addSeeds(set, { startAnew: true });
    }
    log.clear();
    switches.clear();
    return {};
  });
}
