/*
 * Lists the category packages by their display name, narrows them by the search text and activates
 * the one pressed. The rows are worked out anew on each render from the user and the text, so
 * there is no second list to keep in step.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { NothingFound } from '@/components/productViews/SearchStatus';
import { navigationService } from '@/navigation/navigationService';
import { themeProvider } from '@/theme/themeManager';
import { inAppScrollView } from '@/ui/AppScrollView';
import { ValueRow } from '../FilterKeyDetailScreen';
import { SearchBar } from '../SearchBar';
import { activatePackage, categoryPackages, displayName } from './categoryPackages';

/** The platform's packages as a list that can be searched. */
export function CategoryDetailScreen() {
  const user = useCurrentUser();
  const [searchText, setSearchText] = useState('');
  // Both sides are put in lower case, so "PAINT" finds "Paint"; the text may stand anywhere in the
  // name.
  const packages = categoryPackages(user).filter((subscription) =>
    displayName(subscription).toLowerCase().includes(searchText.toLowerCase()),
  );
  // The search bar is the list's header, so it stays when nothing matches and the empty view
  // appears below it. The active package is marked by its id; without an active subscription there
  // is none to compare with. A press hands over the return to the auth check as a callback for
  // activatePackage to run.
  return (
    <FlatList
      data={packages}
      keyExtractor={({ package_id }) => String(package_id)}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      renderScrollComponent={inAppScrollView}
      style={{ backgroundColor: themeProvider.colors.primary.background }}
      ListHeaderComponent={<SearchBar searchText={searchText} onChangeText={setSearchText} />}
      ListEmptyComponent={NothingFound}
      renderItem={({ item }) => (
        <ValueRow
          text={displayName(item)}
          isSelected={item.package_id === user.active_subscription?.package_id}
          onPress={() => activatePackage(item, navigationService.resetToAuthCheckScreen)}
        />
      )}
    />
  );
}
