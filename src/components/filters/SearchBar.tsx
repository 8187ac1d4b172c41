/*
 * Sets up the shared text input for searching filters; the owner keeps the text, which goes in as
 * the initial value and comes back through onSearch.
 */
import { strings } from '@/i18n/strings';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';

interface SearchBarProps {
  searchText: string;
  onChangeText: (text: string) => void;
}

/** Searches the values of filters while the user types. */
export const SearchBar = ({ searchText, onChangeText }: SearchBarProps) => (
  <TextSearchInput
    searchOnTextChange
    autoFocus={false}
    placeholder={strings.common.search_filters_hint}
    initialValue={searchText}
    onSearch={onChangeText}
  />
);
