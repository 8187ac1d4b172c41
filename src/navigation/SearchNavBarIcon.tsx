import { strings } from '@/i18n/strings';
import { textSearchEvents } from '@/search/textSearchEvents';
import { NavIconButton } from '@/ui/header/NavIconButton';
import { useNavigationParam } from './useNavigationParam';

/** Opens and closes the text search of the list in front. A screen hides it by its parameter "hideSearchIcon". */
export function SearchNavBarIcon() {
  if (useNavigationParam('hideSearchIcon')) return null;
  return (
    <NavIconButton
      ionicon="search"
      accessibilityLabel={strings.common.search}
      onPress={() => textSearchEvents.emit()}
    />
  );
}
