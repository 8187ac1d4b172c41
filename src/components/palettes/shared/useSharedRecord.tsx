/*
 * Turns the fetching of a shared record into either an answer or something to show in its place.
 * useOutcome runs the fetch and supplies the retry. A failure that refusalOf recognises counts as
 * a missing record and leads to an alert that closes the page, while other failures give a notice
 * with a retry button.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import { refusalOf } from '@/datastore/sync/appData/refusals';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useOutcome } from '@/search/hooks/useOutcome';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';

interface SharedRecord<Answer> {
  answer?: Answer;
  /** Stands on the page until the answer has come. */
  placeholder: ReactNode;
}

/** What lies behind a link. When there is nothing the page closes again. */
export function useSharedRecord<Answer>(
  id: string | undefined,
  fetch: (id: string) => Promise<Answer>,
): SharedRecord<Answer> {
  const navigation = useNavigation();
  const { outcome, retry } = useOutcome(id ?? '', () => fetch(id ?? ''));
  // Ends up as false or as the cause of the error. An error without a cause, such as a failed
  // network request, is therefore not taken for a refusal.
  const failure = outcome.state === 'failed' && outcome.error instanceof Error && outcome.error.cause;
  const isMissing = refusalOf(failure) !== undefined;

  const onMissing = useEffectEvent(() => {
    const close = () => goBackIfInFront(navigation);
    const ok = { text: strings.buttons.ok, onPress: close };
    // Waits for an alert that is already open, instead of competing with it. The button and a
    // dismissal both close the page.
    AlertManager.showAlertInTurn('Not Found', 'That item could not be found.', [ok], { onDismiss: close });
  });
  // Depends on isMissing alone, so further renders do not repeat the alert.
  useEffect(() => {
    if (isMissing) onMissing();
  }, [isMissing]);

  if (outcome.state === 'found') return { answer: outcome.results, placeholder: null };
  // A missing record keeps the loading view under the alert, because a retry button would be of no
  // use there.
  if (outcome.state === 'searching' || isMissing) return { placeholder: <PageLoadingView /> };
  return {
    placeholder: (
      <OuterWrapper style={styles.centred}>
        <FailureNotice error={outcome.error} onRetry={retry} />
      </OuterWrapper>
    ),
  };
}

const styles = StyleSheet.create({ centred: { justifyContent: 'center' } });
