import { strings } from '@/i18n/strings';
import { isUnanswered } from '@/platform/requestError';
import { searchErrorCodeOf } from '@/search/SearchError';

/** What pages say of a failure, the same on all of them. */
export function failureWords(error: unknown): { title: string; text?: string } {
  const { errors } = strings;
  if (isUnanswered(error)) return { title: errors.no_network_title, text: errors.no_network_text };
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
    default:
      return { title: errors.general_error_title, text: errors.general_error_text };
  }
}
