import { useEffect, useEffectEvent, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';

/** Notes while they are written. Only changed ones are stored: at the latest when their card closes. */
export function useNotesDraft(stored: string, save: (notes: string) => Promise<void>) {
  const [text, setText] = useState(stored);
  const [isChanged, setChanged] = useState(false);
  const [shownBefore, setShownBefore] = useState(stored);
  if (stored !== shownBefore) {
    setShownBefore(stored);
    // Another phone may have changed them.
    if (!isChanged) setText(stored);
  }

  function store() {
    if (!isChanged) return;
    setChanged(false);
    save(text).catch(Alerts.GeneralError.show);
  }
  const storeAtEnd = useEffectEvent(store);
  useEffect(() => () => storeAtEnd(), []);

  return {
    text,
    isChanged,
    type(notes: string) {
      setText(notes);
      setChanged(true);
    },
    store,
    /** For a record that is being deleted. */
    drop: () => setChanged(false),
  };
}
