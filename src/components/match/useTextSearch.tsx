import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { storeActions } from '@/app/state/storeActions';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { useBackHandler } from '@/navigation/useBackHandler';
import { hasHeaderSearchBar, useHeaderSearchBar } from '@/navigation/useHeaderSearchBar';
import { textSearchEvents } from '@/search/textSearchEvents';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';
import { hasFloatingTabBar } from './floatingTabs';

const wildCard = '*';
const pressMs = 300;

/** The text search of the match page, which the search icons open and close. */
export function useTextSearch() {
  const { textTerm, setTextTerm, setSearchWrapper } = useColorSearchContext();
  const [isOpen, setOpen] = useState(false);
  const isFocused = useIsFocused();
  const typed = useRef('');
  const searchedAt = useRef(Number.NEGATIVE_INFINITY);

  const close = () => setOpen(false);

  /** Pressing the icon searches for what was typed. In the browser the field has done so when it lost the focus. */
  function searchForTyped(): boolean {
    const term = typed.current.trim();
    if (term) search(term + wildCard);
    return performance.now() - searchedAt.current < pressMs;
  }

  function toggle() {
    if (isOpen && searchForTyped()) return;
    SessionNavTracker.trackInteraction('ColorMatchScreen-TextSearch');
    setSearchWrapper(null);
    storeActions.setForceOnlineSearch(false);
    typed.current = '';
    setOpen(!isOpen);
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
    searchedAt.current = performance.now();
    setTextTerm(term);
  }

  useHeaderSearchBar({
    isOpen,
    bringsHeader: hasFloatingTabBar,
    onChangeText: (text) => search(text.trim() && text.trim() + wildCard),
    onCancel: close,
  });
  const statusBarHeight = useSafeAreaInsets().top;
  const headerHeight = useHeaderOverPage();

  return {
    isOpen,
    close,
    searchField: isOpen && !hasHeaderSearchBar && (
      <View style={{ width: '100%', paddingTop: hasFloatingTabBar ? statusBarHeight : headerHeight }}>
        <TextSearchInput
          wildCard={wildCard}
          onChangeText={(text) => {
            typed.current = text;
          }}
          onSearch={search}
          onClear={close}
        />
      </View>
    ),
  };
}
