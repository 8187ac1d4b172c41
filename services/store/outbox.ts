/*
 * Stores mails in a table in place of sending them, and reads them back in the order they were
 * written, either all, those of one recipient, or a single one by id.
 */
import { normalizeEmail } from '../accounts/accounts';
import type { ServiceDatabase } from './openDatabase';

export interface Mail {
  from: string;
  /** Several are joined by ",". */
  to: string;
  bcc?: string | null;
  subject: string;
  /** HTML */
  body: string;
  /** The code that the mail brings. */
  code?: string | null;
}

interface MailRow extends Mail {
  id: number;
  at: number;
}

/** Nothing is sent; people and tests read the mails here. */
export const sendMail = (database: ServiceDatabase, { from, to, bcc, subject, body, code }: Mail) =>
  database.run(
    'INSERT INTO mails (at, sender, recipients, bcc, subject, body, code) VALUES (?, ?, ?, ?, ?, ?, ?)',
    Date.now(),
    from,
    to,
    bcc ?? null,
    subject,
    body,
    code ?? null,
  );

/**
 * The quotes are needed, as "from" and "to" are words of SQL.
 */
const columns = 'id, at, sender AS "from", recipients AS "to", bcc, subject, body, code';
const withDate = (row: MailRow) => ({ ...row, at: new Date(row.at).toISOString() });

/**
 * Recipients are one joined text, so the choice is made here, address by address, and not in SQL.
 */
export const listMails = (database: ServiceDatabase, recipient?: string) =>
  database
    .all<MailRow>(`SELECT ${columns} FROM mails ORDER BY id`)
    .filter(({ to }) => !recipient || splitAddresses(to).includes(normalizeEmail(recipient)))
    .map(withDate);

/**
 * Gives `at` in ms, unlike listMails, and undefined for an unknown id.
 */
export const findMail = (database: ServiceDatabase, id: number) =>
  database.get<MailRow>(`SELECT ${columns} FROM mails WHERE id = ?`, id);

/**
 * Pieces without "@" drop out, such as the empty one after a closing comma.
 */
export const splitAddresses = (addresses: string) =>
  addresses
    .split(',')
    .map(normalizeEmail)
    .filter((address) => address.includes('@'));
