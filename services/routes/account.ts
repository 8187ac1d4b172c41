/*
 * Registers the account routes of the app on a Fastify server: signing in and up, reading and
 * changing the profile, signing out, deletion, and a few routes that send mail or keep events. A
 * hook checks the API token ahead of the handlers, and requireAccount then turns the Session-Token
 * header into an account where a route needs one. The ways to sign in meet in answerSignIn, which
 * opens a session and returns its token with the profile. Hashing and checking passwords is
 * awaited, so other requests can run in between, and the order of lookups around those awaits
 * matters. Refusals are thrown as ServiceError.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { mailCode, mailLink } from '../accounts/accountMails';
import {
  type Account,
  asEmail,
  findAccount,
  newAccount,
  type Profile,
  saveAccount,
} from '../accounts/accounts';
import { checkAttempts, countAttempt } from '../accounts/attempts';
import { deleteAccount } from '../accounts/deleteAccount';
import { hashNewPassword, isPassword } from '../accounts/passwords';
import { describePlatform, profileAnswer } from '../accounts/profileAnswer';
import { endOtherSessions, endSession, findSession } from '../accounts/sessions';
import {
  checkPassword,
  checkReplacementCode,
  checkSessionLimit,
  checkSignInCode,
  signIn,
} from '../accounts/signIn';
import { megabyte } from '../server/createServer';
import { asFlag, asObject, asText, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { keepEvent } from '../store/events';
import { sendMail, splitAddresses } from '../store/outbox';
import type { ServiceSet } from '../store/ServiceSet';
import { headerOf, requireApiToken, requireSession, signedInEmail } from './guards';

/** Generated addresses of people who use the app without signing up; no mail reaches them. */
const isAnonymous = (email: string, domains: readonly string[]) =>
  email.startsWith('kwuser') && domains.some((domain) => email.endsWith(`@${domain}`));

export async function accountRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const { database, settings } = set;
  const senders = Object.values(settings.mailSenders);
  // An onRequest hook runs before the body is parsed, so this check has only the address and the
  // headers to go by.
  server.addHook('onRequest', requireApiToken(set));

  // A device_uuid in the body goes before the Device header, which counts only when the body gives
  // none.
  const placeOf = (request: FastifyRequest, email: string) => ({
    email,
    platformId: headerOf(request, 'CASP'),
    device: optional(asObject(request.body).device_uuid, asText) ?? headerOf(request, 'Device'),
  });

  const answerProfile = (request: FastifyRequest, account: Account) =>
    profileAnswer(set, account, headerOf(request, 'CASP'));

  // Looks at no password or code itself, so callers must have checked them first: whatever account
  // comes in gets a session.
  const answerSignIn = (request: FastifyRequest, account: Account) => {
    const token = signIn(set, placeOf(request, account.email));
    return { ...answerProfile(request, account), session: { token } };
  };

  /** The other services leave out why a session has ended; the app then asks here. */
  const requireAccount = (request: FastifyRequest): Account => {
    // Comes before requireSession, so that an ended session with a recorded reason is answered
    // with that reason. One without a reason goes on to requireSession.
    const session = findSession(database, headerOf(request, 'Session-Token'));
    if (session?.state === 'ended' && session.reason) {
      throw new ServiceError('qi-unauthorized-session', { invalidation_reason: session.reason });
    }
    // A session whose account can't be found is answered like a missing session.
    const account = findAccount(database, requireSession(set, request));
    if (!account) throw new ServiceError('qi-unauthorized-session');
    return account;
  };

  const readCredentials = (request: FastifyRequest) => {
    const { u, p, kwtoken } = asObject(request.body);
    return { email: asEmail(u), password: asText(p), legacyToken: optional(kwtoken, asText) };
  };

  server.post('/api/auth', async (request) =>
    answerSignIn(request, await checkPassword(set, readCredentials(request))),
  );

  // The app asks whether the next route exists: 404 would mean that it doesn't.
  server.get('/api/session_login', async () => {
    throw new ServiceError('qi-method-not-allowed');
  });

  server.post('/api/session_login', async (request) => {
    const account = await checkPassword(set, readCredentials(request));
    // Stands between the two other steps for a reason: only somebody who knows the password learns
    // of the limit, and a refused sign-in opens no session.
    checkSessionLimit(set, placeOf(request, account.email));
    return answerSignIn(request, account);
  });

  server.post('/api/session_login/verify', async (request) => {
    const { email, code } = asObject(request.body);
    return answerSignIn(request, checkReplacementCode(set, asEmail(email), asText(code)));
  });

  server.post('/api/login_code', async (request) => {
    // No account is looked up here, because an address without one may sign in too; the verify
    // route then reports it in is_new_account.
    mailCode(set, asEmail(asObject(request.body).email), 'sign in');
    return {};
  });

  server.post('/api/login_code/verify', async (request) => {
    const { email, code } = asObject(request.body);
    const { account, isNew } = checkSignInCode(set, asEmail(email), asText(code));
    return { ...answerSignIn(request, account), is_new_account: isNew };
  });

  server.post('/api/account', async (request) => {
    const body = asObject(request.body);
    const email = asEmail(body.email);
    // Asks for exactly one @ with something on both sides and no blanks: "a@b" passes, "a@b@c" and
    // "a b@c" don't.
    if (!/^[^\s@]+@[^\s@]+$/.test(email)) throw new ServiceError('qi-bad-request');
    const account = newAccount(email, { nickname: optional(body.nickname, asText) ?? '' });
    account.passwordHash = await hashNewPassword(asText(body.password), asText(body.password_2));
    // Looked up after the hash is ready, not before. Nothing is awaited from here to saveAccount,
    // so two sign-ups for one address at the same time can't both find it free.
    if (findAccount(database, email)) throw new ServiceError('qi-account-exists');
    saveAccount(database, account);
    if (!isAnonymous(email, settings.anonymousDomains)) mailLink(set, email, 'verify address');
    return answerSignIn(request, account);
  });

  server.post('/api/forgot_password', async (request) => {
    const email = asEmail(asObject(request.body).email);
    // Attempts count for unknown addresses as well, and the answer is the same empty object, so it
    // doesn't tell whether an account exists.
    checkAttempts(database, email, 'reset mail');
    countAttempt(database, email, 'reset mail');
    if (findAccount(database, email)) mailLink(set, email, 'set password');
    return {};
  });

  server.get('/platform', async (request) => describePlatform(set, headerOf(request, 'CASP')));

  server.get('/me', async (request) => answerProfile(request, requireAccount(request)));

  server.post('/me', async (request) => {
    const { email, passwordHash } = requireAccount(request);
    const body = asObject(request.body);
    // The app may send the address along unchanged or leave it out. This route can't change it, so
    // a different one is refused.
    if ((optional(body.email, asEmail) ?? email) !== email) throw new ServiceError('qi-bad-request');
    // Whether an address is verified, and who is an administrator, isn't for the app to say.
    const given: Partial<Profile> = {
      nickname: optional(body.nickname, asText),
      company: optional(body.company, asText),
      occupation: optional(body.occupation, asText),
      marketing_opt_out: optional(body.marketing_opt_out, asFlag),
      extras: optional(body.extras, asObject),
    };
    // Stays undefined unless a new password was asked for and the old one was right. Nothing is
    // saved until then, so a refused password also leaves the nickname and the other fields as
    // they were.
    let newHash: string | undefined;
    if (optional(body.password, asText)) {
      // A missing old_password is checked as an empty text.
      const isRight = await isPassword(optional(body.old_password, asText) ?? '', passwordHash);
      if (!isRight) throw new ServiceError('qi-password-mismatch');
      newHash = await hashNewPassword(asText(body.password), asText(body.password_2));
    }
    // Read again because other requests may have run during the awaits. Merging into the account
    // from the start could undo what they saved, and a session ended meanwhile must not change
    // anything.
    const account = requireAccount(request);
    // Fields that weren't sent are undefined and must go, or the spread below would overwrite
    // stored values with them. With only a nickname sent, company and extras stay; a false or an
    // empty text is a real change and is kept.
    const changes = Object.entries(given).filter(([, value]) => value !== undefined);
    account.profile = { ...account.profile, ...Object.fromEntries(changes) };
    if (newHash) {
      account.passwordHash = newHash;
      // The legacy token and the other sessions go together with the old password. The session of
      // this request is passed on as the one to spare, so the app stays signed in.
      account.legacyToken = null;
      endOtherSessions(database, email, headerOf(request, 'Session-Token'));
    }
    saveAccount(database, account);
    return answerProfile(request, account);
  });

  server.post('/me/logout', async (request) => {
    // Called only for its checks: without a valid session the request is refused before anything
    // is ended.
    requireAccount(request);
    endSession(database, headerOf(request, 'Session-Token'));
    return {};
  });

  server.post('/me/_delete', async (request) => {
    const { email, passwordHash } = requireAccount(request);
    // A session alone isn't enough to delete an account; the password is asked for once more.
    const isRight = await isPassword(asText(asObject(request.body).password), passwordHash);
    if (!isRight) throw new ServiceError('qi-password-mismatch');
    // Its owner may have taken the account from a stranger meanwhile.
    requireAccount(request);
    deleteAccount(set, email);
    return {};
  });

  server.post('/me/_create_verification_email', async (request) => {
    mailLink(set, requireAccount(request).email, 'verify address');
    return {};
  });

  // As an onRequest hook this turns away people without a session before a body of up to 2
  // megabytes is read.
  const requireUser = async (request: FastifyRequest) => void requireAccount(request);
  server.post('/api/_noti', { bodyLimit: 2 * megabyte, onRequest: requireUser }, async (request) => {
    const body = asObject(request.body);
    const to = asText(body.to);
    if (splitAddresses(to).length === 0) throw new ServiceError('qi-bad-request');
    const from = asEmail(body.from);
    // The senders come from the settings as they are written, while the address from the body has
    // passed asEmail. They must be written in the form that asEmail gives to match.
    if (!senders.includes(from)) throw new ServiceError('qi-forbidden');
    sendMail(database, {
      from,
      to,
      bcc: optional(body.bcc, asText),
      subject: asText(body.subject),
      body: asText(body.body),
    });
    return {};
  });

  for (const [path, kind] of [
    ['/admin/_waitlist', 'waitlist'],
    ['/api/users/_colorSensors', 'instrument'],
  ]) {
    server.post(path, async (request) => {
      // The account stands after the spread, so a field of the same name in the body can't replace
      // it.
      keepEvent(database, kind, { ...asObject(request.body), account: signedInEmail(set, request) });
      return {};
    });
  }
}
