/*
 * Reads and changes the signed-in user's profile through one service address: GET fetches it, POST
 * writes it. The session is noted before a request goes out, and the result is taken over only if
 * that session is still current afterwards. Extras are merged here before they are sent, then kept
 * in CurrentUser and saved.
 */
import type { JsonRecord } from '@/lib/json';
import { CurrentUser } from './CurrentUser';
import { config } from './config';
import { currentSession, type Session } from './currentSession';
import { parseProfileAnswer } from './ProfileAnswer';

export interface ProfileChanges {
  email?: string;
  occupation?: string;
  company?: string;
  nickname?: string;
  marketing_opt_out?: boolean;
  extras?: JsonRecord;
}

export interface PasswordForm {
  old_password: string;
  password: string;
  password_2: string;
}

/** An answer that comes after a sign-out belongs to nobody here any more. */
async function requestProfile(method: 'GET' | 'POST', body?: object) {
  // Taken before the request: taken after it, this could be the next user's session, and the check
  // below would pass.
  const session = currentSession();
  const answer = parseProfileAnswer(await CurrentUser.fetchHelper.request(method, config.server.me, body));
  return session.isCurrent() ? CurrentUser.updateProfile(answer) : CurrentUser;
}

/** The service replaces the stored extras by the ones it gets. */
const withExtras = (extras?: JsonRecord): JsonRecord => ({ ...CurrentUser.user?.extras, ...extras });

async function keepExtras(extras: JsonRecord, session: Session): Promise<void> {
  // The user is looked up again here, since a sign-out can happen while the request runs.
  if (!CurrentUser.user || !session.isCurrent()) return;
  CurrentUser.user = { ...CurrentUser.user, extras };
  await CurrentUser.save();
}

export const fetchProfile = () => requestProfile('GET');

/** Empty texts keep what the profile has. */
export async function updateProfile(changes: ProfileChanges): Promise<void> {
  const { user } = CurrentUser;
  const session = currentSession();
  // With stored extras a = 1, b = 2 and the change b = 3, the service gets a = 1, b = 3. Sending
  // the change alone would lose a.
  const extras = withExtras(changes.extras);
  await requestProfile('POST', {
    email: changes.email,
    is_system_admin: user?.is_system_admin ?? false,
    is_email_verified: user?.is_email_verified ?? false,
    occupation: changes.occupation || user?.occupation || '',
    company: changes.company || user?.company || '',
    nickname: changes.nickname || user?.nickname || '',
    marketing_opt_out: changes.marketing_opt_out || user?.marketing_opt_out || false,
    extras,
  });
  // Comes after the answer has been taken over, so that the extras just sent have the last word.
  await keepExtras(extras, session);
}

export async function saveUserExtras(changes: JsonRecord): Promise<void> {
  const { user } = CurrentUser;
  const session = currentSession();
  if (!user) throw new Error('saveUserExtras requires a logged-in user');
  const extras = withExtras(changes);
  // The other fields repeat what the profile has, and the answer is not read: only the extras
  // change here.
  await CurrentUser.fetchHelper.post(config.server.me, {
    email: user.email,
    is_system_admin: user.is_system_admin ?? false,
    is_email_verified: user.is_email_verified ?? false,
    marketing_opt_out: user.marketing_opt_out ?? false,
    occupation: user.occupation ?? '',
    company: user.company ?? '',
    nickname: user.nickname ?? '',
    extras,
  });
  await keepExtras(extras, session);
}

export async function updatePassword(form: PasswordForm): Promise<void> {
  await requestProfile('POST', { ...form, ...CurrentUser.user });
}
