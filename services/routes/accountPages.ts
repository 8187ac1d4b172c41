/*
 * Serves the pages behind mailed links, one to verify an address and one to choose a new password.
 * Opening a page changes nothing: it shows a form that carries the email and token of the link in
 * hidden fields. The forms name no action, so the browser posts them back to the same path, where
 * the secret is redeemed and the account changed. Refusals are answered as pages too, because a
 * person reads them in a browser.
 */
import type { FastifyInstance } from 'fastify';
import { findAccount, saveAccount } from '../accounts/accounts';
import { redeemSecret } from '../accounts/mailedSecrets';
import { hashNewPassword } from '../accounts/passwords';
import { proveAddress } from '../accounts/proveAddress';
import { type Html, html, sendPage } from '../server/html';
import { asObject, asText } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';

const outdated = html`<p>This link has been used or is too old. Ask for a new one in the app.</p>`;

/** What a mailed link holds, for the form on its page. */
function linkFields(query: unknown): Html {
  const { email, token } = asObject(query);
  return html`<input type="hidden" name="email" value="${asText(email)}">
    <input type="hidden" name="token" value="${asText(token)}">`;
}

/** The pages that links in mails lead to. */
export async function accountPages(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const { database } = set;

  // Programs that check mails open their links too, so only a press on the page counts.
  server.get('/verify_email', async (request, reply) =>
    sendPage(
      reply,
      'Verify your email address',
      html`<p>Somebody signed up for an account with <b>${asText(asObject(request.query).email)}</b>.</p>
        <p>Was it you? Then verify your address.</p>
        <form method="post">${linkFields(request.query)}<button>Yes, verify my address</button></form>
        <p>If it wasn't you, close this page: a press would leave the account to whoever made it. You can take it
          over with "Forgot password?" in the app.</p>`,
    ),
  );

  server.post('/verify_email', async (request, reply) => {
    const { email, token } = asObject(request.body);
    const account = findAccount(database, asText(email));
    // Without an account no secret is touched. An unknown address and a secret that doesn't hold
    // get the same page, so the answer doesn't tell them apart.
    if (!account || !redeemSecret(database, account.email, 'verify address', asText(token))) {
      return sendPage(reply.code(400), 'Email address not verified', outdated);
    }
    account.profile.is_email_verified = true;
    account.awaitsVerification = false;
    saveAccount(database, account);
    return sendPage(reply, 'Email address verified', html`<p>Thank you. You can go back to the app.</p>`);
  });

  server.get('/new_password', async (request, reply) =>
    sendPage(
      reply,
      'Choose a new password',
      html`<form method="post">${linkFields(request.query)}
        <label>New password <input type="password" name="password" autocomplete="new-password" required></label>
        <label>Repeat it <input type="password" name="password_2" autocomplete="new-password" required></label>
        <button>Save</button>
      </form>`,
    ),
  );

  server.post('/new_password', async (request, reply) => {
    const { email, token, password, password_2 } = asObject(request.body);
    let passwordHash: string;
    try {
      // Hashed before the secret is redeemed, so that a typing mistake doesn't use up the link and
      // the person can go back and try again with it.
      passwordHash = await hashNewPassword(asText(password), asText(password_2));
    } catch (error) {
      // Only refusals become a page, with the status they bring; other errors are passed on to the
      // server.
      if (!(error instanceof ServiceError)) throw error;
      // No length is checked here, so this text has to follow the rule that hashNewPassword
      // applies.
      const advice = html`<p>It needs 6 characters or more, twice the same. Go back and try again.</p>`;
      return sendPage(reply.code(error.status), 'Password not saved', advice);
    }
    const account = findAccount(database, asText(email));
    if (!account || !redeemSecret(database, account.email, 'set password', asText(token))) {
      return sendPage(reply.code(400), 'Password not saved', outdated);
    }
    // The secret came by mail, so whoever redeems it can read mail at this address. That is why
    // the new password is handed over together with the proof of the address.
    proveAddress(database, account, passwordHash);
    return sendPage(reply, 'Password saved', html`<p>You can now sign in with it.</p>`);
  });
}
