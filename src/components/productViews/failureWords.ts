/*
 * Turns an error into a title and an optional text for display. Codes that belong to searches are
 * worded here, and what is left goes to the general wording for requests.
 */
import { requestFailureWords } from '@/app/alerts/requestFailureWords';
import { strings } from '@/i18n/strings';
import { searchErrorCodeOf } from '@/search/SearchError';

/** What pages say of a failure, the same on all of them. */
export function failureWords(error: unknown): { title: string; text?: string } {
  const { errors } = strings;
  switch (searchErrorCodeOf(error)) {
    case 'missing_library':
      return { title: errors.library_missing_title, text: errors.library_missing_text };
    case 'unfit_instrument':
      return {
        title: errors.device_incompatible_with_package_title,
        text: errors.device_incompatible_with_package_text,
      };
    case 'short_text':
      return { title: errors.search_text_too_short };
    // Also takes errors without a search code, so callers may pass whatever they caught.
    default:
      return requestFailureWords(error);
  }
}
