import { settings } from '@/platform/settings';

/** Shortens the generated address of an anonymous account to the part that tells it from others. */
export function readableEmail(email: string): string {
  const domain = settings.anonymousDomains.find((anonymous) => email.endsWith(`@${anonymous}`));
  return domain && email.startsWith('kwuser+') ? email.slice('kwuser+'.length, -`@${domain}`.length) : email;
}
