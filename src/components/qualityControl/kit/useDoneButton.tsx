import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { dataStoreEventEmitter } from '@/datastore/events';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import { NavTextButton } from '@/ui/header/NavTextButton';
import type { Draft } from './DraftField';

/**
 * "Done" in the header while texts are typed: it stores them and ends typing. `otherwise` stands there at other times;
 * give the same function each time.
 */
export function useDoneButton(drafts: readonly Draft[], otherwise: (() => ReactNode) | undefined) {
  const navigation = useNavigation();
  const [isEditing, setEditing] = useState(false);
  function endEditing() {
    for (const draft of drafts) draft.store();
    setEditing(false);
  }
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) setEditing(false);
  }, [isFocused]);

  // What was typed goes up when it is complete.
  useEffect(() => (isEditing ? () => dataStoreEventEmitter.emit('qc_changed', []) : undefined), [isEditing]);

  const press = useEffectEvent(() => {
    endEditing();
    keyboard.dismiss();
  });
  useLayoutEffect(() => {
    const showInHeader = (headerRight?: () => ReactNode) => navigation.setOptions({ headerRight });
    showInHeader(
      isEditing
        ? () => <NavTextButton right title={strings.buttons.done} onPress={() => press()} />
        : otherwise,
    );
    // Another part of the run brings other notes.
    return () => showInHeader(otherwise);
  }, [navigation, isEditing, otherwise]);
  return { startEditing: () => setEditing(true), endEditing };
}
