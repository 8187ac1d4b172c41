import type { PasswordForm } from '@/account/profile';
import { strings } from '@/i18n/strings';

/** Tells the first thing to correct before the service is asked. */
export function findPasswordMistake({
  old_password,
  password,
  password_2,
}: PasswordForm): string | undefined {
  const { invalid_password_length, mismatched_passwords } = strings.user_profile;
  if (!old_password) return invalid_password_length;
  if (password !== password_2) return mismatched_passwords;
  return password.length < 6 ? invalid_password_length : undefined;
}
