/*
 * Fetches a record when the id changes and returns the bare answer. A failure of any kind shows an
 * alert, and closing that goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';

/** What lies behind a link. Nothing until it has come; without it the page closes again. */
export function useSharedRecord<Answer>(
  id: string | undefined,
  fetch: (id: string) => Promise<Answer>,
): Answer | undefined {
  const navigation = useNavigation();
  // The id is kept with the answer, so after a change from 'one' to 'two' the old answer is hidden
  // at once, even before the effect has run.
  const [found, setFound] = useState<{ id?: string; answer: Answer }>();
  const load = useEffectEvent(() => fetch(id ?? ''));
  const onMissing = useEffectEvent(() => {
    const close = () => goBackIfInFront(navigation);
    const ok = { text: strings.buttons.ok, onPress: close };
    AlertManager.showAlert('Not Found', 'That item could not be found.', [ok], { onDismiss: close });
  });
  useEffect(() => {
    let isCurrent = true;
    load().then(
      (answer) => isCurrent && setFound({ id, answer }),
      () => isCurrent && onMissing(),
    );
    return () => {
      isCurrent = false;
    };
  }, [id]);
  return found && found.id === id ? found.answer : undefined;
}
