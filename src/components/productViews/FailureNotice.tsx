import { useState } from 'react';
import { useIsOffline } from '@/app/hooks/useIsOffline';
import { strings } from '@/i18n/strings';
import { searchErrorCodeOf } from '@/search/SearchError';
import { Notice } from './Notice';
import { useLibraryOffer } from './useLibraryOffer';

interface FailureNoticeProps {
  error: unknown;
  onRetry: () => void;
}

function wordsFor(error: unknown, isOffline: boolean): { title: string; text?: string } {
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
    default:
      return isOffline
        ? { title: errors.no_network_title, text: errors.no_network_text }
        : { title: errors.general_error_title, text: errors.general_error_text };
  }
}

/** Why there is nothing to see, and what helps. */
export function FailureNotice({ error, onRetry }: FailureNoticeProps) {
  const isOffline = useIsOffline();
  const [wasOffline, setWasOffline] = useState(false);
  if (isOffline && !wasOffline) setWasOffline(true);
  const offerLibrary = useLibraryOffer(onRetry);
  // Otherwise the notice would change its words at once.
  if (isOffline === undefined) return null;
  const { buttons } = strings;
  const retry = { title: buttons.retry, onPress: onRetry };
  const download = { title: buttons.download, onPress: offerLibrary };
  const code = searchErrorCodeOf(error);
  const canRetry = code === undefined || code === 'no_answer';
  const button = canRetry ? retry : code === 'missing_library' ? download : undefined;
  // A network that has come back doesn't change what the search has failed for.
  return <Notice {...wordsFor(error, isOffline || wasOffline)} button={button} />;
}
