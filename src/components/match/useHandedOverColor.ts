import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { loadColor } from '@/app/state/applyPendingSearch';
import type { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { storeActions } from '@/app/state/storeActions';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { useNavigationParam } from '@/navigation/useNavigationParam';

/** Takes over the colour and the tab that another page names in the route, once for each visit. */
export function useHandedOverColor(closeTextSearch: () => void): void {
  const searchWrapper = useNavigationParam<ColorWrapper>('searchWrapper');
  const searchTab = useNavigationParam<SearchResultTabKeys>('searchTab');
  const taken = useRef<{ searchWrapper?: ColorWrapper; searchTab?: SearchResultTabKeys }>({});

  const takeOver = useEffectEvent(() => {
    if (searchTab && searchTab !== taken.current.searchTab) storeActions.setActiveSearchTab(searchTab);
    if (searchWrapper && searchWrapper !== taken.current.searchWrapper) {
      closeTextSearch();
      loadColor(searchWrapper);
    }
    taken.current = { searchWrapper, searchTab };
  });
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new colour counts on a page that is in front, too.
    useCallback(() => {
      takeOver();
      return () => {
        taken.current = {};
      };
    }, [searchWrapper, searchTab]),
  );
}
