/*
 * Writes two kinds of account mail, one with a code to type and one with a link to open, and hands
 * them to the outbox. Both take a fresh secret from makeSecret, which replaces the one stored for
 * the same address and purpose, so a newer mail makes the older one useless.
 */
import { html } from '../server/html';
import { sendMail } from '../store/outbox';
import type { ServiceSet } from '../store/ServiceSet';
import { findAccount } from './accounts';
import { checkAttempts, countAttempt } from './attempts';
import { makeSecret } from './mailedSecrets';

const from = 'no-reply@example.com';

/** A password of somebody who may not read the mails of the address ends with the first code. */
function noticeOfPassword({ database }: ServiceSet, email: string) {
  const account = findAccount(database, email);
  // No notice without a password, or once the address is verified, since a code then leaves the
  // password as it is.
  if (!account?.passwordHash || account.profile.is_email_verified) return undefined;
  return html`<p>Signing in with it ends the account's password, as nobody has verified this address yet: choose a new
    one with "Forgot password?" in the app.</p>`;
}

export function mailCode(set: ServiceSet, email: string, purpose: 'sign in' | 'replace session'): void {
  // The check comes first: a sixth code within ten minutes throws before a secret is made, so the
  // fifth isn't replaced.
  checkAttempts(set.database, email, 'mailed code');
  countAttempt(set.database, email, 'mailed code');
  const code = makeSecret(set.database, email, purpose);
  sendMail(set.database, {
    from,
    to: email,
    subject: 'Your sign-in code',
    body: html`<p>Your code is <b>${code}</b>. It is valid for 10 minutes.</p>
      ${purpose === 'sign in' ? noticeOfPassword(set, email) : undefined}`.text,
    code,
  });
}

const links = {
  'verify address': {
    page: 'verify_email',
    title: 'Verify your email address',
    notice: 'Jobs that others share with you wait for it.',
  },
  'set password': {
    page: 'new_password',
    title: 'Choose a new password',
    notice: 'It signs the account out on all devices.',
  },
};

/** Mails a link to the page where its reader can do this. */
export function mailLink(set: ServiceSet, email: string, purpose: keyof typeof links): void {
  const { page, title, notice } = links[purpose];
  // Encodes the address: a "+" in it becomes "%2B", which would otherwise be read as a blank.
  const query = new URLSearchParams({ email, token: makeSecret(set.database, email, purpose) });
  const link = `${set.url}/cas/${page}?${query}`;
  sendMail(set.database, {
    from,
    to: email,
    subject: title,
    body: html`<p><a href="${link}">${title}</a></p><p>${notice}</p>`.text,
  });
}
