import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { SearchBarCommands } from 'react-native-screens';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { runsInBrowser } from '@/platform/runsInBrowser';
import { textSearchEvents } from '@/search/textSearchEvents';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';

/** Only the headers of iPhones have a search bar of their own. */
const isInHeader = host.os === 'ios' && !runsInBrowser;

interface ListSearch {
  query: string;
  /** Stands above the list. */
  searchField: ReactNode;
  isSearching: boolean;
  closeSearch: () => void;
}

/** The text search of a list, opened and closed by the search icon of the header. */
export function useListSearch(): ListSearch {
  const [query, setQuery] = useState('');
  const [isOpen, setOpen] = useState(false);
  const navigation = useNavigation();
  const searchBar = useRef<SearchBarCommands>(null);

  useEffect(
    () =>
      textSearchEvents.subscribe(() => {
        // The event reaches the lists of hidden pages too.
        if (!navigation.isFocused()) return;
        setOpen((wasOpen) => !wasOpen);
        setQuery('');
      }),
    [navigation],
  );

  const closeSearch = () => {
    setOpen(false);
    setQuery('');
  };
  const onCancel = useEffectEvent(closeSearch);

  useEffect(() => {
    if (!isInHeader) return undefined;
    const headerSearchBarOptions = isOpen && {
      ref: searchBar,
      placeholder: strings.common.search_hint,
      hideWhenScrolling: false,
      autoFocus: true,
      onChangeText: (event: { nativeEvent: { text: string } }) => setQuery(event.nativeEvent.text),
      onCancelButtonPress: () => onCancel(),
    };
    navigation.setOptions({ headerSearchBarOptions: headerSearchBarOptions || undefined });
    // While the bar slides in, iOS may refuse the focus.
    const focusing = isOpen && setTimeout(() => searchBar.current?.focus(), 100);
    return () => clearTimeout(focusing || undefined);
  }, [isOpen, navigation]);

  const searchField = isOpen && !isInHeader && <TextSearchInput searchOnTextChange onSearch={setQuery} />;
  return { query, searchField, isSearching: isOpen, closeSearch };
}
