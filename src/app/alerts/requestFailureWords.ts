import { strings } from '@/i18n/strings';
import { isUnanswered } from '@/platform/fetch/requestError';

/** Only a network that is missing or too weak is something that the user can mend. */
export function requestFailureWords(error: unknown): { title: string; text: string } {
  const { errors } = strings;
  return isUnanswered(error)
    ? { title: errors.no_network_title, text: errors.no_network_text }
    : { title: errors.general_error_title, text: errors.general_error_text };
}
