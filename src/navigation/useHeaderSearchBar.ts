import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { SearchBarCommands } from 'react-native-screens';
import { strings } from '@/i18n/strings';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { themeProvider } from '@/theme/themeManager';

/** Only the headers of iPhones have a search bar of their own. Elsewhere a field stands above the list. */
export const hasHeaderSearchBar = host.os === 'ios' && !runsInBrowser;

interface HeaderSearchBar {
  isOpen: boolean;
  onChangeText: (text: string) => void;
  onCancel: () => void;
  /** The page has no header but for the search. */
  bringsHeader?: boolean;
}

/** Puts the text search into the header, where that has a search bar. */
export function useHeaderSearchBar({ isOpen, bringsHeader = false, ...listeners }: HeaderSearchBar): void {
  const navigation = useNavigation();
  const searchBar = useRef<SearchBarCommands>(null);
  const onChangeText = useEffectEvent(listeners.onChangeText);
  const onCancel = useEffectEvent(listeners.onCancel);

  useEffect(() => {
    if (!hasHeaderSearchBar) return undefined;
    const { content, contentSubtle } = themeProvider.colors.primary;
    const headerSearchBarOptions = isOpen && {
      ref: searchBar,
      placeholder: strings.common.search_hint,
      hideWhenScrolling: false,
      autoFocus: true,
      textColor: content,
      tintColor: content,
      hintTextColor: contentSubtle,
      onChangeText: (event: { nativeEvent: { text: string } }) => onChangeText(event.nativeEvent.text),
      onCancelButtonPress: () => onCancel(),
    };
    navigation.setOptions({
      headerSearchBarOptions: headerSearchBarOptions || undefined,
      ...(bringsHeader && { headerShown: isOpen }),
    });
    // While the bar slides in, iOS may refuse the focus.
    const focusing = isOpen && setTimeout(() => searchBar.current?.focus(), 100);
    return () => clearTimeout(focusing || undefined);
  }, [isOpen, bringsHeader, navigation]);
}
