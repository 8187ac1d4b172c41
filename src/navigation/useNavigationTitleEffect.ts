import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useNavigationParam } from './useNavigationParam';

/** Keeps the title in the header of the page. */
export function useNavigationTitleEffect(title: string | undefined): void {
  const navigation = useNavigation();
  const shown = useNavigationParam('title');
  useEffect(() => {
    if (shown !== title) navigation.setParams({ title });
  }, [navigation, shown, title]);
}
