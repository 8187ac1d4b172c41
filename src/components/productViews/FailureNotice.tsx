/*
 * Shows the words for an error with one button at most. The code of the search error picks the
 * button: another try when there is no code or no answer came, the library's download when that is
 * missing, and for other codes none.
 */
import { strings } from '@/i18n/strings';
import { searchErrorCodeOf } from '@/search/SearchError';
import { failureWords } from './failureWords';
import { Notice } from './Notice';
import { useLibraryOffer } from './useLibraryOffer';

interface FailureNoticeProps {
  error: unknown;
  onRetry: () => void;
}

/** Why there is nothing to see, and what helps. */
export function FailureNotice({ error, onRetry }: FailureNoticeProps) {
  const offerLibrary = useLibraryOffer(onRetry);
  const { buttons } = strings;
  const retry = { title: buttons.retry, onPress: onRetry };
  const download = { title: buttons.download, onPress: offerLibrary };
  const code = searchErrorCodeOf(error);
  const canRetry = code === undefined || code === 'no_answer';
  const button = canRetry ? retry : code === 'missing_library' ? download : undefined;
  return <Notice {...failureWords(error)} button={button} />;
}
