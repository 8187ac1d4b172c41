import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { textSearchEvents } from '@/search/textSearchEvents';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';
import { hasHeaderSearchBar, useHeaderSearchBar } from './useHeaderSearchBar';

interface ListSearch {
  /** Also the `key` of the list, so that it begins at the first match wherever it stood before. */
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
  useHeaderSearchBar({ isOpen, onChangeText: setQuery, onCancel: closeSearch });

  const searchField = isOpen && !hasHeaderSearchBar && (
    <TextSearchInput searchOnTextChange onSearch={setQuery} onClear={closeSearch} />
  );
  return { query, searchField, isSearching: isOpen, closeSearch };
}
