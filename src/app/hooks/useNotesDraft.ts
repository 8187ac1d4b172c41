import { useEffect, useEffectEvent, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { createRequests } from '@/app/waits/createRequests';
import { useAppStateChange } from './useAppStateChange';

type DraftState = 'stored' | 'typed' | 'storing' | 'failed';

const autosaveMs = 300;

/** Notes while they are written. Changed ones are stored after a pause in typing, and at the latest when their card or the app closes. */
export function useNotesDraft(stored: string, save: (notes: string) => Promise<void>) {
  const [text, setText] = useState(stored);
  const [state, setState] = useState<DraftState>('stored');
  const [writes] = useState(createRequests);
  const [shownBefore, setShownBefore] = useState(stored);
  /** What was stored before, until a newer text has been read: a reading that ends late still brings it. */
  const [typedOver, setTypedOver] = useState<readonly string[]>([]);
  if (stored !== shownBefore) {
    setShownBefore(stored);
    if (!typedOver.includes(stored)) {
      setTypedOver([]);
      // Another phone may have changed them.
      if (state === 'stored') setText(stored);
    }
  }

  function store() {
    if (state === 'stored' || state === 'storing') return;
    const isLatest = writes.start();
    const end = (result: DraftState) => {
      if (isLatest()) setState((now) => (now === 'storing' ? result : now));
    };
    setState('storing');
    save(text).then(
      () => end('stored'),
      () => {
        end('failed');
        Alerts.NotSaved.show();
      },
    );
  }
  const storeNow = useEffectEvent(store);
  useEffect(() => () => storeNow(), []);
  useAppStateChange((_, next) => {
    if (next !== 'active') store();
  });
  const isTyping = state === 'typed';
  // biome-ignore lint/correctness/useExhaustiveDependencies: each keystroke starts the pause again
  useEffect(() => {
    // What could not be stored waits for the next letter, or for the end of its card.
    if (!isTyping) return;
    const pause = setTimeout(() => storeNow(), autosaveMs);
    return () => clearTimeout(pause);
  }, [text, isTyping]);

  return {
    text,
    type(notes: string) {
      if (state !== 'typed') setTypedOver([...typedOver, text]);
      setText(notes);
      setState('typed');
    },
    store,
    /** For a record that is being deleted. */
    drop: () => setState('stored'),
  };
}
