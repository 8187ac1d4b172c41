import { html } from '../server/html';
import { sendMail } from '../store/outbox';
import type { ServiceSet } from '../store/ServiceSet';
import { checkAttempts, countAttempt } from './attempts';
import { makeSecret } from './mailedSecrets';

const from = 'no-reply@example.com';

const linkTo = ({ url }: ServiceSet, page: string, email: string, token: string) =>
  `${url}/cas/${page}?${new URLSearchParams({ email, token })}`;

export function mailCode(set: ServiceSet, email: string, purpose: 'sign in' | 'replace session'): void {
  checkAttempts(set.database, email, 'mailed code');
  countAttempt(set.database, email, 'mailed code');
  const code = makeSecret(set.database, email, purpose);
  sendMail(set.database, {
    from,
    to: email,
    subject: 'Your sign-in code',
    body: html`<p>Your code is <b>${code}</b>. It is valid for 10 minutes.</p>`.text,
    code,
  });
}

export function mailVerificationLink(set: ServiceSet, email: string): void {
  const link = linkTo(set, 'verify_email', email, makeSecret(set.database, email, 'verify address'));
  sendMail(set.database, {
    from,
    to: email,
    subject: 'Verify your email address',
    body: html`<p><a href="${link}">Verify your email address</a></p>`.text,
  });
}

export function mailPasswordLink(set: ServiceSet, email: string): void {
  const link = linkTo(set, 'new_password', email, makeSecret(set.database, email, 'set password'));
  sendMail(set.database, {
    from,
    to: email,
    subject: 'Choose a new password',
    body: html`<p><a href="${link}">Choose a new password</a></p>`.text,
  });
}
