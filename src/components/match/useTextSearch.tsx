import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { storeActions } from '@/app/state/storeActions';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { useBackHandler } from '@/navigation/useBackHandler';
import { textSearchEvents } from '@/search/textSearchEvents';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';

const wildCard = '*';

/** The text search of the match page, which the search icons open and close. */
export function useTextSearch(onSearch: () => void) {
  const { textTerm, setTextTerm, setSearchWrapper } = useColorSearchContext();
  const [isOpen, setOpen] = useState(false);
  const isFocused = useIsFocused();
  /** Leaving the empty field closes it; the press on the icon that took the focus must not open it again. */
  const closedAt = useRef(0);

  function close() {
    closedAt.current = Date.now();
    setOpen(false);
  }

  function toggle() {
    if (!isOpen && Date.now() - closedAt.current < 300) return;
    SessionNavTracker.trackInteraction('ColorMatchScreen-TextSearch');
    setSearchWrapper(null);
    storeActions.setForceOnlineSearch(false);
    if (isOpen) close();
    else setOpen(true);
  }

  const onSearchIcon = useEffectEvent(() => {
    // The event reaches hidden pages too.
    if (isFocused) toggle();
  });
  useEffect(() => textSearchEvents.subscribe(() => onSearchIcon()), []);

  const forgetText = useEffectEvent(() => setTextTerm(null));
  useEffect(() => {
    if (!isOpen) forgetText();
  }, [isOpen]);

  useBackHandler(() => {
    if (!isOpen) return false;
    close();
    return true;
  });

  function search(term: string) {
    // The field reports its text again when it loses the focus.
    if (term === (textTerm ?? '')) return;
    onSearch();
    setTextTerm(term);
  }

  return {
    isOpen,
    close,
    searchField: isOpen && <TextSearchInput wildCard={wildCard} onSearch={search} onClear={close} />,
  };
}
