import { isEmailAddress } from '@/account/isEmailAddress';
import { strings } from '@/i18n/strings';

export interface SignUpFields {
  email: string;
  password: string;
  /** The password once more. */
  password_2: string;
  hasAgreed: boolean;
  /** An account without a password, entered by a mailed code. */
  useEmailCode: boolean;
}

/** Tells the first thing to correct before an account can be made. */
export function findMistake(fields: SignUpFields): string | undefined {
  const { email, password, password_2, hasAgreed, useEmailCode } = fields;
  const texts = strings.user_profile;
  if (!isEmailAddress(email)) return texts.invalid_email;
  if (!useEmailCode && password.length < 6) return texts.invalid_password_length;
  if (!useEmailCode && password !== password_2) return texts.mismatched_passwords;
  return hasAgreed ? undefined : texts.agree_to_privacy_policy_error;
}
